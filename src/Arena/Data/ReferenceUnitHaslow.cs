using Varnok.Engine;

namespace Varnok;

/// <summary>A look of the leader and his people.</summary>
public class ReferenceUnitHaslow : ReferenceObjectHaslow
{
    /// <summary>The body in matches, and a finer one for the shop.</summary>
    [NotSaved]
    public Engine.Model? mesh;

    [NotSaved]
    public Engine.Model? meshHQ;

    /// <summary>The body of the statue that stands for the look as a gift.</summary>
    [NotSaved]
    public Engine.Model? meshNA;

    /// <summary>What the body wears: names of the model's optional parts.</summary>
    [NotSaved]
    public string parts = "";

    /// <summary>Its colours, below those of a team.</summary>
    [NotSaved]
    public Palette? material;

    /// <summary>The look of people who belong to nobody.</summary>
    public bool isNeutral;

    public ReferenceUnitHaslow() => type = ReferenceType.Units;
}

/// <summary>The looks.</summary>
public class ReferenceUnitsHaslow() : ReferenceTable<ReferenceUnitHaslow>(ReferenceType.Units);
