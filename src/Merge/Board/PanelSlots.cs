using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The board: a cell for every place that the player has, and one that offers another.</summary>
public class PanelSlots : UIBase
{
    /// <summary>Boards up to this size have square cells.</summary>
    private const int LastSquareBoard = 5;

    private const float GlideTime = 0.5f;

    /// <summary>Orders of the rows start above those of the board itself.</summary>
    private const int FirstRowOrder = 2;

    /// <summary>The area that the cells share.</summary>
    public RectTransform? root;

    /// <summary>Its spacing is the gap between cells, in both directions.</summary>
    public VerticalLayout? verticalLayoutGroup;

    [ContentKey("row")]
    public string dataVipId = "olvantis.dovecrest.purchases.vip";

    private readonly List<IUIItem> _slotsRows = [];
    private readonly List<ItemSlotSarvanes> _slots = [];
    private readonly Dictionary<DataSlot, ItemSlotSarvanes> _dictionary = [];
    private ItemSlotSarvanes? _slotPlus;
    private DataPurchase? _dataVip;
    private DataSlots? _dataSlots;
    private int _countInRow;
    private int _rows = 1;
    private int _columns = 1;
    private Vector2 _size;
    private int _celebrated;

    /// <summary>The cells by their records.</summary>
    public Dictionary<DataSlot, ItemSlotSarvanes> Dictionary
    {
        get
        {
            _dictionary.Clear();
            foreach (var slot in _slots) _dictionary[slot.DataSlot!] = slot;
            return _dictionary;
        }
    }

    /// <summary>Makes the cells anew when their number has changed.</summary>
    public void UpdateSlots()
    {
        if (_dataSlots != null && root != null && _slots.Count != _dataSlots.Items.Count) Rebuild(_dataSlots, root);
    }

    public ItemSlotsRowSarvanes? CreateRow()
    {
        var row = UIItemType.ItemSlotsRow.Create<ItemSlotsRowSarvanes>(root!, _slotsRows.Count + FirstRowOrder);
        if (row != null) _slotsRows.Add(row);
        return row;
    }

    public ItemSlotSarvanes? CreateSlot(ItemSlotsRowSarvanes row, DataSlot? slot, int width, int height) =>
        UIItemType.ItemSlot.Create<ItemSlotSarvanes>(row.Transform, slot, width, height);

    protected override void OnStart()
    {
        _dataVip = GetDatas<DataPurchases>(ReferenceType.Purchases)?.Dictionary.GetValueOrDefault(dataVipId) as DataPurchase;
        _dataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        if (_dataSlots == null) return;
        Follow(_dataSlots, UpdateSlots);
        UpdateSlots();
    }

    /// <summary>The cells follow the window's size.</summary>
    protected override void OnFrame()
    {
        if (root == null || _size == root.Size) return;
        var (width, height) = CellSize(root);
        foreach (var slot in _slots) slot.SetSize(width, height);
        _slotPlus?.SetSize(width, height);
    }

    private (int Width, int Height) CellSize(RectTransform area)
    {
        _size = area.Size;
        var gap = verticalLayoutGroup?.Spacing ?? 0;
        var width = (int)((_size.X - (gap * (_columns - 1))) / _columns);
        // In a high, narrow window the cells don't stretch upwards: ships are wide.
        var height = Math.Min((int)((_size.Y - (gap * (_rows - 1))) / _rows), width);
        return _dataSlots?.Items.Count <= LastSquareBoard ? (height, height) : (width, height);
    }

    /// <summary>Ships glide from where they lay before to their new cells, so that nobody has to look for them.</summary>
    private void Glide(Dictionary<DataSlot, Vector3> before)
    {
        if (before.Count == 0) return;
        World.UI.LayoutNow();
        foreach (var cell in _slots)
            if (cell.unitRoot is { } ship && before.TryGetValue(cell.DataSlot!, out var from))
                ship.TweenPosition(null, ship.LocalPosition + cell.Transform.ToLocal(from) - cell.Transform.ToLocal(ship.Position), ship.LocalPosition, GlideTime, TweenMode.OneWay, 1, 0);
    }

    private void Rebuild(DataSlots slots, RectTransform area)
    {
        var before = _slots.Where(static slot => slot.unitRoot != null).ToDictionary(static slot => slot.DataSlot!, static slot => slot.unitRoot!.Position);
        _slots.ForEach(static slot => slot.DestroySelf());
        _slots.Clear();
        _slotsRows.ForEach(static row => row.DestroySelf());
        _slotsRows.Clear();
        _slotPlus?.DestroySelf();
        _slotPlus = null;

        var count = slots.Items.Count;
        var cells = count < slots.Reference?.maxSlots ? count + 1 : count;
        _rows = Math.Max((int)MathF.Ceiling(MathF.Sqrt(cells)), 1);
        _columns = (int)MathF.Ceiling(cells / (float)_rows);
        var (width, height) = CellSize(area);

        _countInRow = 0;
        var row = CreateRow();
        foreach (var slot in slots.All.ToArray())
            if (Next(slot) is { } cell) _slots.Add(cell);
        if (_dataVip is { Count: 0 } && DataTutorial is not { IsCompleted: false }) _slotPlus = Next(null);
        if (_celebrated > 0) _slots.Skip(_celebrated).ToList().ForEach(static cell => cell.Object.AddComponent<Arrival>());
        _celebrated = _slots.Count;
        Glide(before);

        ItemSlotSarvanes? Next(DataSlot? slot)
        {
            if (_countInRow == _columns)
            {
                row = CreateRow();
                _countInRow = 0;
            }

            _countInRow++;
            return row == null ? null : CreateSlot(row, slot, width, height);
        }
    }
}
