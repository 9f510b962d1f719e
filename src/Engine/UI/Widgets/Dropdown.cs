/*
 * Keeps an index into a list of texts and has DropdownList build the open list on a tap or key
 * press. Rows, arrow keys and code all choose through Index, which checks the range, refreshes the
 * caption and then raises Changed. The open list is held in _list and hangs under the outermost
 * canvas, so it has to be closed from here.
 */
namespace Varnok.Engine;

/// <summary>Chooses one of several texts from a list that opens below it.</summary>
public sealed class Dropdown : Selectable
{
    private const int MostRows = 7;
    private const float RowHeight = 56;
    private const int ListOrder = 30000;

    private int _index;
    private SceneObject? _list;

    /// <summary>Told whenever another option was chosen, by the player or by code.</summary>
    public event Action<int>? Changed;

    public List<string> Options { get; set; } = [];

    /// <summary>Shows the chosen option.</summary>
    public Text? Caption { get; set; }

    /// <summary>Gives the rows of the open list their look.</summary>
    public Text? ItemText { get; set; }

    public int Index
    {
        get => _index;
        set
        {
            // During building the value is stored unchecked and without an event; OnEnable shows
            // the caption later.
            if (Object.IsBuilding)
            {
                _index = value;
                return;
            }

            // KeyStep relies on this refusal to stop at the ends: with 3 options, Down at index 2
            // asks for 3 and changes nothing.
            if (value < 0 || value >= Options.Count || value == _index) return;
            _index = value;
            RefreshCaption();
            Changed?.Invoke(value);
        }
    }

    public bool IsOpen => _list.Exists();

    public void AddOptions(IEnumerable<string> options)
    {
        Options.AddRange(options);
        RefreshCaption();
    }

    public void RefreshCaption()
    {
        Caption?.Value = _index >= 0 && _index < Options.Count ? Options[_index] : "";
    }

    public void Open()
    {
        if (IsOpen || Options.Count == 0 || TopCanvas() is not { } canvas) return;
        _list = DropdownList.Open(this, canvas, ListOrder, RowHeight, Math.Min(Options.Count, MostRows), ItemText?.Look ?? Caption?.Look ?? Theme.Style("field"));
    }

    public void Close()
    {
        _list?.Destroy();
        _list = null;
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ItemText?.Enabled = false;
        RefreshCaption();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        // The list hangs under the canvas, so it would otherwise stay open without its drop-down.
        Close();
    }

    protected override void OnTap(PointerEvent pointer) => Open();

    internal override void PressByKey()
    {
        if (IsOpen) Close();
        else Open();
    }

    internal override void KeyStep(GameInput input)
    {
        // Escape is taken only while the list is open; otherwise it stays free for others.
        if (IsOpen && input.TakeKey(Key.Escape)) Close();
        if (input.KeyRepeated(Key.Down)) Index++;
        if (input.KeyRepeated(Key.Up)) Index--;
    }

    private Canvas? TopCanvas()
    {
        // Each search restarts at the parent of the canvas just found, until none lies above.
        var canvas = Object.GetComponentInParent<Canvas>();
        while (canvas?.Object.Parent?.GetComponentInParent<Canvas>() is { } above) canvas = above;
        return canvas;
    }
}
