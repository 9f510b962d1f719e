namespace Varnok;

/// <summary>A part of the game that opens once the player has had a ship of some level.</summary>
public class ReferenceFeature : Reference
{
    public RequirementUnitLevel? requirement;
}

/// <summary>The parts of the game that open one by one.</summary>
public class ReferenceFeatures() : ReferenceTable<ReferenceFeature>(ReferenceType.Features);
