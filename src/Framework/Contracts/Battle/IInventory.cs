namespace Varnok;

/// <summary>What a unit carries.</summary>
public interface IInventory
{
    void Init();

    /// <summary>Takes the item where weight and slot allow it; with force the slot's present item makes room.</summary>
    bool TrySetItem(IInventoryItem item, bool force);

    /// <summary>The item is in the hand now: it is the one that makes room next.</summary>
    void Select(IInventoryItem item);

    /// <summary>Takes up to so many of a consumable and tells what remains of it.</summary>
    int GetConsumable(int id, int need);
}

/// <summary>Something that can be carried.</summary>
public interface IInventoryItem : IPickUpSender
{
    int Id { get; }
    ItemShopType ItemType { get; }
    int Weight { get; }

    void Drop();
}
