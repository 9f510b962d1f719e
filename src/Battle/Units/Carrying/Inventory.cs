/*
 * Keeps a unit's load in two views that must agree: one list of everything, from which the weight
 * is summed, and one slot per kind, which limits the number. AddItem, DropItem and ClearSlot
 * change both together. TrySetItem and Change check the limits first and then go through these
 * methods. Init has to make the slots before TrySetItem can accept anything.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>What a unit carries: only so much in weight, and of each kind only so many.</summary>
public class Inventory : VelmoreBase, IInventory, ISubscriber
{
    /// <summary>The most that the unit can carry.</summary>
    public int weight = 50;

    public List<IInventoryItem> AllItems { get; } = [];

    public Dictionary<ItemShopType, InventorySlot> Items { get; } = [];

    public int CurrentWeight => AllItems.Sum(static item => item.Weight);

    public void Init()
    {
        Items[ItemShopType.ItemPrimary] = new InventorySlot(ItemShopType.ItemPrimary, 2);
        Items[ItemShopType.ItemSecondary] = new InventorySlot(ItemShopType.ItemSecondary, 1);
        // A size of -1 means no limit in number, so only weight restricts consumables.
        Items[ItemShopType.ItemConsumable] = new InventorySlot(ItemShopType.ItemConsumable, -1);
    }

    public bool TrySetItem(IInventoryItem item, bool force)
    {
        ColoredDebug.Log($"{Object.Name} try to get Item: [{item}]", this, ["green"]);
        // The weight is checked before anything is dropped, so what a forced exchange would let go
        // still counts: with 45 of 50 carried, an item of 10 is refused.
        if (!CanCarry(item, CurrentWeight) || SlotOf(item.ItemType) is not { } slot) return false;
        if (slot.Items.Contains(item)) return Refuse($"Slot contains: '{item}'");
        if (slot.IsFull)
        {
            if (!force) return false;
            // The current item makes room, which is the one added last unless Select chose
            // another.
            if (slot.Current is { } current) DropItem(current);
        }

        AddItem(item);
        return true;
    }

    public void Select(IInventoryItem item)
    {
        if (Items.GetValueOrDefault(item.ItemType) is { } slot && slot.Items.Contains(item)) slot.Current = item;
    }

    public int GetConsumable(int id, int need)
    {
        if (GetItem(ItemShopType.ItemConsumable, id) is not Consumable consumable) return 0;
        // Takes no more than there is: a need of 5 from a count of 3 takes 3, and the emptied item
        // is then let go.
        consumable.Count -= Math.Min(need, consumable.Count);
        if (consumable.Count <= 0) DropItem(consumable);
        return consumable.Count;
    }

    public IInventoryItem? GetItem(ItemShopType type, int id) => SlotOf(type)?.Items.Find(item => item.Id == id);

    /// <summary>Lets go of something that is carried here.</summary>
    public void DropItem(IInventoryItem item)
    {
        // What isn't carried here is left alone, so its Drop is not called.
        if (!AllItems.Remove(item)) return;
        Items.GetValueOrDefault(item.ItemType)?.DropItem(item);
        item.Drop();
    }

    /// <summary>Takes an item without asking whether there is room.</summary>
    public void AddItem(IInventoryItem item)
    {
        // A kind without a slot gets one without limit, where TrySetItem would refuse it.
        if (!Items.TryGetValue(item.ItemType, out var slot)) Items[item.ItemType] = slot = new InventorySlot(item.ItemType, -1);
        slot.AddItem(item);
        AllItems.Add(item);
    }

    public void ClearSlot(ItemShopType type)
    {
        if (!Items.TryGetValue(type, out var slot)) return;
        // Must come before the slot is cleared, because the slot's own list says what to remove.
        // Drop is not called on these items.
        AllItems.RemoveAll(slot.Items.Contains);
        slot.Items.Clear();
    }

    /// <summary>Carries the item in place of all others of its kind.</summary>
    public bool Change(IInventoryItem item)
    {
        // The weight of what will be replaced is taken off first: with 45 carried, 20 of it of
        // this kind, a new item of 22 makes 47 and fits into 50. A refusal leaves the old items in
        // place.
        var replaced = Items.GetValueOrDefault(item.ItemType)?.Items.Sum(static old => old.Weight) ?? 0;
        if (!CanCarry(item, CurrentWeight - replaced)) return false;
        ClearSlot(item.ItemType);
        AddItem(item);
        return true;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Button && parameters.Get<ButtonKey>() == ButtonKey.Inventory && parameters.Get<ButtonMode>() == ButtonMode.Down)
            Pages.Open(Page.Inventory, this);
    }

    private bool CanCarry(IInventoryItem item, int carried) =>
        carried + item.Weight <= weight || Refuse($"Item is too heavy: '{item.Weight}' from '{carried}'");

    private InventorySlot? SlotOf(ItemShopType type)
    {
        if (Items.TryGetValue(type, out var slot)) return slot;
        Refuse($"Slot is absent: '{type}'");
        return null;
    }

    /// <summary>No fault: a unit that can't take something leaves it.</summary>
    private bool Refuse(string why)
    {
        Log.Info(why, this);
        return false;
    }
}
