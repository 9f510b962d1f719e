namespace Varnok;

/// <summary>The carried things of one kind. A slot whose size is below 0 takes any number.</summary>
public class InventorySlot(ItemShopType itemType, int maxSize)
{
    public ItemShopType ItemType => itemType;
    public int MaxSize => maxSize;
    public List<IInventoryItem> Items { get; } = [];

    /// <summary>The one that makes room for another.</summary>
    public IInventoryItem? Current { get; set; }

    /// <summary>The first one, as it was when the last one came.</summary>
    public IInventoryItem? Alternative { get; private set; }

    public bool IsFull => maxSize >= 0 && Items.Count >= maxSize;

    public void AddItem(IInventoryItem item)
    {
        if (Items.Count > 0) Alternative = Items[0];
        Items.Add(item);
        Current = item;
    }

    public void DropItem(IInventoryItem item) => Items.Remove(item);
}
