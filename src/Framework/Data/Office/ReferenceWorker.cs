namespace Varnok;

/// <summary>Somebody who works in a department. No game uses it.</summary>
public class ReferenceWorker : Reference;
