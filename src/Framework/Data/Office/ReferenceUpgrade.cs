namespace Varnok;

/// <summary>What improves a department.</summary>
public class ReferenceUpgrade : Reference
{
    public Settings settings = new();
}

/// <summary>The upgrades of a department.</summary>
public class ReferenceUpgrades() : ReferenceTable<ReferenceUpgrade>(ReferenceType.Department);
