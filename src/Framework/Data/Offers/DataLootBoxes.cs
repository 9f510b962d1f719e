namespace Varnok;

/// <summary>The player's loot boxes.</summary>
public class DataLootBoxes : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.LootBox;

    public override Data? Create(JsonMap dictionary) => new DataLootBox(dictionary);

    public override Data? Create(IReference row) => row is ReferenceLootBox box ? new DataLootBox(NextId(), box) : null;
}
