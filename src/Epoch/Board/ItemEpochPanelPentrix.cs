using Varnok.Engine;
using Varnok.UI.PENTRIX;

namespace Varnok;

/// <summary>The board of an epoch. It shows while its epoch is the present one.</summary>
public class ItemEpochPanelPentrix : VelmoreBase, IUIItem
{
    /// <summary>Where the places are put.</summary>
    public Transform? root;

    private readonly Dictionary<DataSlot, ItemSlotPentrix> _dictionary = [];
    private readonly List<ItemSlotPentrix> _slots = [];

    public UIItemType ItemType => UIItemType.ItemEpoch;

    public DataEpochPentrix? DataEpoch { get; private set; }

    public List<ItemSlotPentrix> Slots => _slots;

    /// <summary>The places by their records, in the order of the board.</summary>
    public Dictionary<DataSlot, ItemSlotPentrix> Dictionary
    {
        get
        {
            foreach (var cell in _slots)
                if (cell.DataSlot is { } slot) _dictionary[slot] = cell;
            return _dictionary;
        }
    }

    public void Initialize(params object?[] parameters)
    {
        DataEpoch = parameters.Get<DataEpochPentrix>();
        if (DataEpoch == null) return;
        Object.Name = $"ItemEpoch [{DataEpoch.ReferenceId}]";
        Follow(DataEpoch, OnChangeEpoch);
        Follow(DataEpoch.DataSlots, UpdateSlots);
        OnChangeEpoch();
        UpdateSlots();
    }

    public void DestroySelf() => Object.Destroy();

    public void OnChangeEpoch() => Object.SetActive(DataEpoch is { IsCurrent: true });

    /// <summary>Makes the places anew when their number has changed.</summary>
    public void UpdateSlots()
    {
        if (DataEpoch is not { DataSlots: { } slots } || _slots.Count == slots.Items.Count) return;
        foreach (var cell in _slots) cell.DestroySelf();
        _slots.Clear();
        _dictionary.Clear();
        foreach (var slot in slots.All)
            if (UIItemType.ItemSlot.Create<ItemSlotPentrix>(root ?? Transform, slot, this) is { } cell) _slots.Add(cell);
    }
}
