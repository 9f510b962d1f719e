using Varnok.Engine;

namespace Varnok;

/// <summary>The bay: a lane for every ship that may be at sea, and a ship for every record that says it is.</summary>
public class PanelTrack : UIBase, IDroppableObject
{
    public Transform? waysRoot;

    private readonly List<ItemWaySarvanes> _ways = [];
    private readonly Dictionary<DataSlot, ItemUnitSpawnSarvanes> _items = [];
    private DataSlots? _dataSlots;
    private bool _firstUpdate = true;

    /// <summary>Brings lanes and ships up to date with the records.</summary>
    public void UpdateWays()
    {
        if (_dataSlots == null || waysRoot == null) return;
        var busy = _dataSlots.Units.Count(static slot => slot.State == UnitState.Busy);
        foreach (var way in _ways) way.SetActive(way.Unit != null);
        var known = _ways.Count;
        while (_ways.Count < _dataSlots.Spawns)
        {
            if (UIItemType.ItemWay.Create<ItemWaySarvanes>(waysRoot, _ways.Count < busy, _ways.Count) is not { } way) break;
            _ways.Add(way);
            if (!_firstUpdate) way.Object.AddComponent<Arrival>();
        }

        // Ships start at places on their lanes.
        if (_ways.Count > known) World.UI.LayoutNow();
        UpdateSlots();
    }

    public void UpdateSlots()
    {
        if (_dataSlots == null) return;
        foreach (var slot in _dataSlots.All.ToArray())
        {
            var isBusy = slot is { UnitId.Length: > 0, State: UnitState.Busy };
            if (isBusy && !_items.ContainsKey(slot)) SetSail(slot);
            else if (!isBusy && _items.ContainsKey(slot)) BringBack(slot);
        }

        foreach (var gone in _items.Keys.Except(_dataSlots.All).ToArray()) BringBack(gone);
        _firstUpdate = false;
    }

    /// <summary>The middle one of the free lanes.</summary>
    public ItemWaySarvanes? GetFreeWay()
    {
        var free = _ways.FindAll(static way => way.Unit == null);
        return free.Count > 0 ? free[free.Count / 2] : null;
    }

    /// <summary>Something was let go over the bay.</summary>
    public void OnDrop() => DragAndDrop?.DropObject(this);

    public virtual void OnDropObject(IDraggableObject dragged) => TryPutIntoWay(dragged);

    /// <summary>Sends a dropped ship to sea if there is room, on whichever lane is free. Otherwise the player hears how to get some.</summary>
    public static void TryPutIntoWay(IDraggableObject dragged)
    {
        if (dragged is not ItemUnitSarvanes unit || dragged.Type != DraggableObjectType.Unit || GetDatas<DataSlots>(ReferenceType.Slots) is not { } slots) return;
        if (slots.HasFreeWay) unit.PutIntoWay();
        else ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "sea_full", 4);
    }

    protected override void OnStart()
    {
        _dataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        if (_dataSlots == null) return;
        Follow(_dataSlots, UpdateWays);
        UpdateWays();
    }

    private void SetSail(DataSlot slot)
    {
        if (GetFreeWay() is not { } way) return;
        if (UIItemType.ItemUnitSpawn.Create<ItemUnitSpawnSarvanes>(way.UnitsRoot, slot, way.Way, _firstUpdate) is not { } ship) return;
        _items[slot] = ship;
        way.Unit = ship;
        way.SetActive(true);
    }

    private void BringBack(DataSlot slot)
    {
        _items.Remove(slot, out var ship);
        if (_ways.Find(way => way.Unit == ship) is { } way)
        {
            way.Unit = null;
            way.SetActive(false);
        }

        ship?.DestroySelf();
    }
}
