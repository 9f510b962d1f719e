namespace Varnok;

/// <summary>Somebody who works for the player.</summary>
public class DataWorker : Data;
