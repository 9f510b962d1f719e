namespace UTTools;

/// <summary>What a view is at the moment.</summary>
public sealed class UTViewState
{
    private readonly Dictionary<ViewEvent, bool> _states = [];
    private bool _opened;
    private bool _enabled;
    private bool _selected;

    public UTViewState(string id, bool opened, bool enabled, bool selected)
    {
        this.id = id;
        Pair(ViewEvent.Open, ViewEvent.Close, _opened = opened);
        Pair(ViewEvent.Enable, ViewEvent.Disable, _enabled = enabled);
        Pair(ViewEvent.Select, ViewEvent.Deselect, _selected = selected);
    }

    public string id { get; }

    /// <summary>Which of the events describe the view now; the pairs (open and close, and so on) are kept by the properties below.</summary>
    public Dictionary<ViewEvent, bool> states => _states;

    public bool Opened { get => _opened; set => Pair(ViewEvent.Open, ViewEvent.Close, _opened = value); }
    public bool Enabled { get => _enabled; set => Pair(ViewEvent.Enable, ViewEvent.Disable, _enabled = value); }
    public bool Selected { get => _selected; set => Pair(ViewEvent.Select, ViewEvent.Deselect, _selected = value); }

    /// <summary>The pointer lies on the view: when it has opened, it plays what belongs to that.</summary>
    public bool Hovered { get; set; }

    public bool Pressed { get; set; }
    public bool Holded { get; set; }

    /// <summary>The view was taken out of its tree.</summary>
    public bool Dying { get; set; }

    private void Pair(ViewEvent yes, ViewEvent no, bool value)
    {
        _states[yes] = value;
        _states[no] = !value;
    }
}
