namespace Varnok;

/// <summary>A switch of the player's.</summary>
public class ReferenceBool : ReferenceValue<bool>
{
    public ReferenceBool() : base(false) { }

    public ReferenceBool(JsonMap? dictionary) : this() => Deserealize(dictionary);
}
