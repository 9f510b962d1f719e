namespace Varnok;

/// <summary>The upgrades that last.</summary>
public class ReferencePermanentBonuses() : ReferenceTable<ReferencePermanentBonus>(ReferenceType.PermatentBonuses);
