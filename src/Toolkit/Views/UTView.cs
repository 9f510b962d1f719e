using System.Globalization;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>Hears that an animation of a view has ended.</summary>
public delegate void AnimationCompletedEvent(UTView view, UIAnimationEvent anim);

/// <summary>Hears that a view was pressed.</summary>
public delegate void PointerDownEvent(UTView view);

/// <summary>
/// A rectangle of the interface that knows its pictures and texts by name and plays animations on request. It does nothing
/// by itself. Everything works from the moment at which the object is made, also while it is hidden.
/// </summary>
public sealed partial class UTView : Component
{
    /// <summary>Place among views of a kind: animations may start later for later ones.</summary>
    public int index;

    /// <summary>How a new animation meets those that play.</summary>
    public Superposition superposition;

    /// <summary>Lets the same animation wait more than once.</summary>
    public bool animDoubling;

    /// <summary>Marks the ids of this view's sequences with "_B", for whoever blocks the input meanwhile.</summary>
    public bool animationBlocksInputGlobal;

    /// <summary>The view's animations; of two for the same occasion the first is played.</summary>
    public List<UTAnimation> sets = [];

    public UTView? parent;

    private static readonly PerWorld<long> Issued = new();

    private string _id = "";
    private UTViewState? _state;
    private Action<UTView, ViewEvent>? _onViewEvent;
    private PointerDownEvent? _onPointerDown;
    private bool _listens;

    /// <summary>How many ids were given out so far.</summary>
    public static long IntID => Issued.Value;

    /// <summary>Names the view in the log; it stays when the object gets another name.</summary>
    public string ID => _id.Length > 0 ? _id : _id = Numbered(Issued.Value++, Name);

    public string Name
    {
        get => Object.Name;
        set
        {
            Object.Name = value;
            FullName = Numbered(IntID, parent == null ? value : $"{parent.FullName}/{value}");
        }
    }

    public string FullName { get; private set; } = "";

    public string Description => FullName;

    public UTViewState State => _state ??= new UTViewState(ID, opened: false, enabled: true, selected: false);

    public UTView? Parent { get => parent; set => parent = value; }

    /// <summary>Views that were put below this one by code.</summary>
    public List<UTView> Children { get; set; } = [];

    /// <summary>A press, the end of a press, or a click.</summary>
    public event Action<UTView, ViewEvent>? OnViewEvent
    {
        add
        {
            Listen();
            _onViewEvent += value;
        }
        remove => _onViewEvent -= value;
    }

    public event PointerDownEvent? OnPointerDownHandler
    {
        add
        {
            Listen();
            _onPointerDown += value;
        }
        remove => _onPointerDown -= value;
    }

    public void SetParent(UTView? parent) => this.parent = parent;

    /// <summary>Puts a view below this one, or below another rectangle of it. It keeps its place in the world.</summary>
    public UTView AddChild(UTView child, RectTransform? parent)
    {
        Children.Add(child);
        child.Object.SetParent((parent ?? Rect).Object);
        UTDebug.Log(DebugType.Registration, this, "child №{0} registered: {1}", Children.Count - 1, child.ID);
        return child;
    }

    public void UnregisterChild(UTView child) => Children.Remove(child);

    public bool IsPerformed(ViewEvent e) => State.states.GetValueOrDefault(e);

    public override string ToString() => ID;

    protected override void OnCreate()
    {
        _ = Widgets;
        _ = State;
    }

    protected override void OnDestroy() => ClearSets();

    /// <summary>Only a view to which somebody listens takes the pointer: others let it through to what lies behind.</summary>
    private void Listen()
    {
        if (_listens) return;
        _listens = true;
        var pointer = Object.GetOrAdd<Pointer>();
        pointer.Down += _ =>
        {
            _onViewEvent?.Invoke(this, ViewEvent.MouseDown);
            _onPointerDown?.Invoke(this);
        };
        pointer.Tap += _ => _onViewEvent?.Invoke(this, ViewEvent.Click);
        pointer.Up += _ => _onViewEvent?.Invoke(this, ViewEvent.MouseUp);
    }

    private static string Numbered(long number, string name) => string.Format(CultureInfo.InvariantCulture, "(V-{0}: {1})", number, name);
}
