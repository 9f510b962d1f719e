using Varnok.Engine;

namespace Varnok;

/// <summary>Something that is carried in numbers and used up, such as shells.</summary>
public class Consumable(int id, int count) : IInventoryItem
{
    public int Id => id;

    public int Count { get; set; } = count;

    public ItemShopType ItemType => ItemShopType.ItemConsumable;

    public int Weight => 1;

    public void Drop() => Log.Info("Shell dropped!");
}
