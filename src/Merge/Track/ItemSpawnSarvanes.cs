using Varnok.Engine;

namespace Varnok;

/// <summary>One mark in the row that shows how many ships may be at sea, and how many are.</summary>
public class ItemSpawnSarvanes : UIBase, IUIItem, IDroppableObject
{
    public Toggle? toggle;

    public virtual UIItemType ItemType => UIItemType.ItemSpawn;

    public bool CheckAvailable => GetDatas<DataSlots>(ReferenceType.Slots) is { HasFreeWay: true };

    public virtual void Initialize(params object?[] parameters) => SetActive(parameters.Get<bool>());

    public virtual void DestroySelf() => Object.Destroy();

    public void SetActive(bool active)
    {
        toggle?.IsOn = active;
    }

    public void OnDrop() => DragAndDrop?.DropObject(this);

    public virtual void OnDropObject(IDraggableObject dragged)
    {
        if (dragged is ItemUnitSarvanes unit && dragged.Type == DraggableObjectType.Unit && CheckAvailable) unit.DataSlot?.SetState(UnitState.Busy);
    }
}
