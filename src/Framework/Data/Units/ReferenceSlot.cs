namespace Varnok;

/// <summary>A plain slot.</summary>
public class ReferenceSlot : Reference
{
    public ReferenceSlot() { }

    public ReferenceSlot(JsonMap? dictionary) => Deserealize(dictionary);
}
