namespace Varnok;

/// <summary>The upgrades of a department.</summary>
public class ReferenceUpgrades() : ReferenceTable<ReferenceUpgrade>(ReferenceType.Department);
