namespace Varnok;

/// <summary>Somebody who works in a department.</summary>
public class ReferenceWorker : Reference;
