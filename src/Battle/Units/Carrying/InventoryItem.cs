/*
 * Gives a scene object the id, weight and kind by which an Inventory sorts and limits it.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Makes an object something that a unit can carry.</summary>
public class InventoryItem : SenderComponent, IInventoryItem
{
    public int id = -1;
    public int weight;
    public ItemShopType itemType;

    public int Id
    {
        get => id;
        set => id = value;
    }

    public int Weight
    {
        get => weight;
        set => weight = value;
    }

    public ItemShopType ItemType
    {
        get => itemType;
        set => itemType = value;
    }

    public void Drop()
    {
        Object.SetParent(null);
        // A PickUpBase that hears this makes the object solid and usable again, but ignores
        // touches for the first half second.
        Event(Message.ItemDropped);
    }

    public override string ToString() => $"{Object.Name}=>[Type: {itemType}; Weight: {weight}]";
}
