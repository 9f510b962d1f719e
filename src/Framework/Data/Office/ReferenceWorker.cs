namespace Varnok;

/// <summary>Somebody who works in a department.</summary>
public class ReferenceWorker : Reference
{
    public ReferenceWorker() { }

    public ReferenceWorker(JsonMap? dictionary) => Deserealize(dictionary);
}
