using System.Diagnostics;
using System.Numerics;

namespace Varnok.Engine;

/// <summary>The interface of a world: lays it out, draws it and gives it the pointer and the keyboard.</summary>
public sealed class UISystem
{
    private const int LayoutRounds = 3;

    private readonly World _world;
    private readonly DrawOrder _order;
    private DrawList? _list;

    internal UISystem(World world)
    {
        _world = world;
        _order = new DrawOrder(world);
        Screen = new Screen(world);
        Pointer = new PointerEvents(world, this);
        Focus = new Focus(world, this);
    }

    public Screen Screen { get; }
    public PointerEvents Pointer { get; }
    public Focus Focus { get; }

    /// <summary>Told when the player has pressed a widget, after the widget has acted.</summary>
    public event Action? Pressed;

    /// <summary>How long the last drawn frame took to draw.</summary>
    public TimeSpan DrawingTime { get; private set; }

    /// <summary>Grows whenever an interface object, its active flag or its list of components changes: tells caches that walk them.</summary>
    internal int Version { get; private set; }

    internal List<Selectable> Selectables
    {
        get
        {
            _order.Refresh();
            return _order.Selectables;
        }
    }

    internal void Changed() => Version++;

    internal void TellPressed() => Pressed?.Invoke();

    /// <summary>The topmost object under a point in pixels that takes the pointer.</summary>
    public SceneObject? Hit(Vector2 screen)
    {
        _order.Refresh();
        return _order.Hit(screen);
    }

    /// <summary>Sizes the canvases and runs all layouts at once, for code that needs the result in this frame.</summary>
    public void LayoutNow()
    {
        _order.Refresh();
        foreach (var canvas in _order.Roots) canvas.Fit();
        // Sizes come from below, places and widths from above; a width can change a text's height, hence the rounds.
        var rules = _order.Rules;
        for (var round = 0; round < LayoutRounds; round++)
        {
            var before = Stamp(rules);
            for (var i = rules.Count - 1; i >= 0; i--) Apply(rules[i], sizes: true);
            for (var i = 0; i < rules.Count; i++) Apply(rules[i], sizes: false);
            if (Stamp(rules) == before) break;
        }
    }

    /// <summary>Writes everything visible to a list.</summary>
    public void Draw(DrawList list)
    {
        _order.Refresh();
        if (_order.Roots.Count > 0) list.Images.Scale = _order.Roots[0].ScaleFactor;
        _order.Draw(list);
    }

    internal void DrawFrame()
    {
        var start = Stopwatch.GetTimestamp();
        var renderer = _world.Renderer;
        if (_list == null || _list.Images != renderer.Images) _list = new DrawList(renderer.Images);
        _list.Begin(renderer.Size);
        WorkLog.Begin();
        _world.Stage.Write(_list.Stage, renderer.Images, renderer.Size);
        WorkLog.End("lists what the cameras see");
        Draw(_list);
        WorkLog.Begin();
        renderer.Draw(_list);
        WorkLog.End("gives the frame to the graphics card");
        DrawingTime = Stopwatch.GetElapsedTime(start);
    }

    /// <summary>Gives the pointer and the keys of this frame to whoever listens.</summary>
    internal void Step()
    {
        Pointer.Step();
        Focus.Step();
    }

    private static void Apply(Component rule, bool sizes)
    {
        if (rule.IsDestroyed || rule is ContentSizeFitter != sizes) return;
        try
        {
            ((ILayoutRule)rule).Apply();
        }
        catch (Exception fault)
        {
            Log.Fault(fault, rule);
        }
    }

    /// <summary>Changes whenever one of the layouts' objects moved or got another size.</summary>
    private static long Stamp(List<Component> rules)
    {
        var stamp = 0L;
        foreach (var rule in rules) stamp += rule.Transform.Version;
        return stamp;
    }
}
