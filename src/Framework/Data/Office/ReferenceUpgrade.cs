namespace Varnok;

/// <summary>What improves a department. No game uses it.</summary>
public class ReferenceUpgrade : Reference
{
    public Settings settings = new();
}

/// <summary>The upgrades of a department. No game uses it.</summary>
public class ReferenceUpgrades() : ReferenceTable<ReferenceUpgrade>(ReferenceType.Department);
