namespace Varnok;

/// <summary>The player's loot boxes.</summary>
public class DataLootBoxes() : DataCollection<DataLootBox>(ReferenceType.LootBox);
