namespace Varnok;

/// <summary>Something for a resource, bought through the player's record of it.</summary>
public class ReferenceAction : ReferenceActionBase
{
    public ReferencePriceResource price = new();

    /// <summary>The resource price. Buttons for advertisements don't see it: they ask the base.</summary>
    public new ReferencePriceResource Price => price;
}

/// <summary>What is exchanged for resources.</summary>
public class ReferenceActions() : ReferenceTable<ReferenceAction>(ReferenceType.Actions);
