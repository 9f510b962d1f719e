namespace Varnok;

/// <summary>Somebody who works for the player. No game uses it.</summary>
public class DataWorker : Data<ReferenceWorker>;
