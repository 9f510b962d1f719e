namespace Varnok;

/// <summary>The boxes, chests and wheels with prizes.</summary>
public class ReferenceLootBoxes() : ReferenceTable<ReferenceLootBox>(ReferenceType.LootBox);
