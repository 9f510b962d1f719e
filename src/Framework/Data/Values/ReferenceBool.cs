namespace Varnok;

/// <summary>A switch of the player's.</summary>
public class ReferenceBool : ReferenceValue<bool>
{
    public ReferenceBool() : base(false) { }

    public ReferenceBool(JsonMap? dictionary) : this() => Deserealize(dictionary);
}

/// <summary>The player's switches.</summary>
public class ReferenceBools() : ReferenceTable<ReferenceBool>(ReferenceType.Bools);
