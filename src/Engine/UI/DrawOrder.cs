/*
 * Turns the canvases into two flat lists: the entries to draw, back to front, and the pointer's
 * targets, where later ones lie on top. Refresh rebuilds both when the interface's version has
 * changed: FindRoots collects the outermost canvases, then AddCanvas and AddObject call each other
 * down the tree. Draw runs through the entries and Hit searches the targets from the end, so both
 * rely on the last Refresh. The waiting and scope lists serve only the build, as stacks that
 * AddCanvas and AddObject cut back when they are through.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// All that the canvases show, flattened into the order in which it is drawn. It is made anew when the interface's tree has
/// changed, so a steady frame only runs through a list.
/// </summary>
internal sealed class DrawOrder(World world)
{
    /// <summary>
    /// Enter and Leave come in pairs, which nest like brackets around what the scope covers.
    /// </summary>
    private enum Step : byte
    {
        Draw,
        Enter,
        Leave,
    }

    /// <summary>
    /// Partner links a pair by position in the list: an Enter holds the index of its Leave, and a
    /// Leave that of its Enter. Inserting or removing entries later would break these links. A Draw
    /// has 0 there, which is not read.
    /// </summary>
    private readonly record struct Entry(Step Step, Component Item, int Partner);

    /// <summary>
    /// Without a graphic, the object's whole rectangle takes the pointer.
    /// </summary>
    private readonly record struct Target(SceneObject Object, Graphic? Graphic);

    /// <summary>A canvas that waits until the one above it is through, with the scopes between the two.</summary>
    private readonly record struct Waiting(Canvas Canvas, int FirstScope, int ScopeCount);

    private readonly List<Entry> _entries = [];
    private readonly List<Target> _targets = [];
    private readonly List<Canvas> _roots = [];
    private readonly List<Waiting> _waiting = [];
    /// <summary>
    /// Copies of the scopes around each waiting canvas, needed because _scopes has been cut back by
    /// the time that canvas is added.
    /// </summary>
    private readonly List<Component> _waitingScopes = [];
    /// <summary>
    /// The scopes that are open at the present point of the walk, outermost first.
    /// </summary>
    private readonly List<Component> _scopes = [];
    private int _version = -1;

    /// <summary>
    /// An object's rules are added before its children are visited, so a parent's stand before
    /// theirs. Disabled ones are listed too.
    /// </summary>
    public List<Component> Rules { get; } = [];
    public List<Selectable> Selectables { get; } = [];
    public List<Canvas> Roots => _roots;

    /// <summary>Brings the list up to date with the tree; true if it had changed.</summary>
    public bool Refresh()
    {
        if (_version == world.UI.Version) return false;
        // Noted before the walk, so a change of version during it leads to another build at the
        // next call.
        _version = world.UI.Version;
        // The lists are emptied and refilled in place, so a loop over Rules, Selectables or Roots
        // must not span a Refresh.
        _entries.Clear();
        _targets.Clear();
        _roots.Clear();
        Rules.Clear();
        Selectables.Clear();
        foreach (var root in world.Roots.Now) FindRoots(root);
        SortByOrder(_roots, 0, static canvas => canvas.SortingOrder);
        foreach (var canvas in _roots) AddCanvas(canvas.Object);
        return true;
    }

    public void Draw(DrawList list)
    {
        for (var i = 0; i < _entries.Count; i++)
        {
            var (step, item, partner) = _entries[i];
            try
            {
                if (step == Step.Draw)
                {
                    // Asked on every pass, because the list also holds drawables that are
                    // disabled.
                    if (item.Enabled) ((IDrawable)item).Draw(list);
                }
                else if (step == Step.Leave)
                {
                    ((IDrawScope)item).Leave(list);
                }
                else if (!((IDrawScope)item).Enter(list))
                {
                    // Jumps to the matching Leave, which the loop's own step then passes over. A
                    // scope that refused is therefore not left, and nothing inside it is drawn.
                    i = partner;
                }
            }
            catch (Exception fault)
            {
                // A fault is logged with its component, and the loop goes on with the next entry.
                Log.Fault(fault, item);
            }
        }
    }

    /// <summary>The topmost object under a point of the screen that takes the pointer.</summary>
    public SceneObject? Hit(Vector2 screen)
    {
        // Backwards, because what was listed last lies on top.
        for (var i = _targets.Count - 1; i >= 0; i--)
        {
            var (item, graphic) = _targets[i];
            // A target without a graphic passes this test, as both patterns need one.
            if (graphic is { Enabled: false } or { RaycastTarget: false }) continue;
            if (item.IsDestroyed || !item.ActiveInHierarchy) continue;
            if (!item.Rect.Hit(screen, out var local)) continue;
            if (graphic != null && !graphic.Covers(local)) continue;
            if (IsReachable(item, screen)) return item;
        }

        return null;
    }

    private static bool IsReachable(SceneObject item, Vector2 screen)
    {
        // Starts at the object itself and climbs to the top of the tree; a single scope that holds
        // the pointer back is enough to rule the object out.
        for (var at = item; at != null; at = at.Parent)
            foreach (var component in at.Components.Now)
                if (component is IDrawScope scope && !component.IsDestroyed && !scope.LetsPointer(screen)) return false;
        return true;
    }

    private void FindRoots(SceneObject item)
    {
        if (!item.HoldsInterface || !item.ActiveInHierarchy) return;
        if (CanvasOf(item) is { } canvas)
        {
            // The search ends at the outermost canvas. Those nested in it are met later by
            // AddObject, so they do not become roots as well.
            _roots.Add(canvas);
            return;
        }

        foreach (var child in item.Children.Now) FindRoots(child);
    }

    private void AddCanvas(SceneObject item)
    {
        var firstWaiting = _waiting.Count;
        var firstScope = _scopes.Count;
        var firstSaved = _waitingScopes.Count;
        // Marked as the canvas, or AddObject would find the canvas on this object again and call
        // back here without end.
        AddObject(item, firstScope, isCanvas: true);

        // Sorts only the canvases that this call has gathered; those before firstWaiting belong to
        // canvases further out.
        SortByOrder(_waiting, firstWaiting, static waiting => waiting.Canvas.SortingOrder);
        for (var i = firstWaiting; i < _waiting.Count; i++)
        {
            var waiting = _waiting[i];
            var opened = _entries.Count;
            // The scopes between the two canvases were closed with the content above, so they are
            // opened again around the waiting one. Each Open adds one entry, which puts scope s at
            // opened + s.
            for (var s = 0; s < waiting.ScopeCount; s++) Open(_waitingScopes[waiting.FirstScope + s]);
            // The inner call removes what it adds to _waiting, so the bounds of this loop hold.
            AddCanvas(waiting.Canvas.Object);
            for (var s = waiting.ScopeCount - 1; s >= 0; s--) Close(opened + s);
        }

        _waiting.RemoveRange(firstWaiting, _waiting.Count - firstWaiting);
        _waitingScopes.RemoveRange(firstSaved, _waitingScopes.Count - firstSaved);
    }

    private void AddObject(SceneObject item, int canvasScope, bool isCanvas)
    {
        var leaving = item.ActiveInHierarchy ? null : item.GetComponent<SoftLeave>();
        // An inactive object is passed over unless its SoftLeave is still leaving.
        if (leaving is null ? !item.ActiveInHierarchy : !leaving.IsLeaving) return;
        if (item.Transform is not RectTransform) return;
        if (!isCanvas && CanvasOf(item) is { } canvas)
        {
            // Order 0 keeps the canvas at its place among its siblings. With another order, even a
            // negative one, it waits until the content of the canvas above is listed.
            if (canvas.SortingOrder == 0)
            {
                AddCanvas(item);
                return;
            }

            _waiting.Add(new Waiting(canvas, _waitingScopes.Count, _scopes.Count - canvasScope));
            for (var i = canvasScope; i < _scopes.Count; i++) _waitingScopes.Add(_scopes[i]);
            return;
        }

        var opened = _entries.Count;
        if (leaving != null)
        {
            // A leaving object is listed as its SoftLeave's pair alone: its other components and
            // its children give neither entries nor targets.
            Open(leaving);
            Close(opened);
            return;
        }

        var scopes = 0;
        foreach (var component in item.Components.Now)
        {
            if ((RolesOf(component) & Roles.Scope) == 0 || component.IsDestroyed) continue;
            // The object's scopes are opened before its components are listed, so they also cover
            // its own picture.
            Open(component);
            _scopes.Add(component);
            scopes++;
        }

        var area = AddComponents(item);
        foreach (var child in item.Children.Now) AddObject(child, canvasScope, isCanvas: false);
        // Everything added after area comes from below this object. With area 5 and an image at 7,
        // target 5 goes; the areas kept by callers further up are smaller numbers, so they stay
        // right.
        if (area >= 0 && HasImageFrom(area + 1)) _targets.RemoveAt(area);
        // Closed in reverse, so that the pairs nest: scopes opened at 4 and 5 are closed as 5,
        // then 4.
        for (var i = scopes - 1; i >= 0; i--) Close(opened + i);
        _scopes.RemoveRange(_scopes.Count - scopes, scopes);
    }

    /// <summary>Lists an object's components; gives the number of a target that holds only if no picture lies below.</summary>
    private int AddComponents(SceneObject item)
    {
        Graphic? graphic = null;
        var all = Roles.None;
        foreach (var component in item.Components.Now)
        {
            if (component.IsDestroyed) continue;
            var roles = RolesOf(component);
            all |= roles;
            if ((roles & Roles.Layout) != 0) Rules.Add(component);
            if ((roles & Roles.Selectable) != 0) Selectables.Add((Selectable)component);
            if ((roles & Roles.Graphic) == 0) continue;
            graphic = (Graphic)component;
            _entries.Add(new Entry(Step.Draw, component, 0));
            _targets.Add(new Target(item, graphic));
        }

        // Carets, sparks and the like lie on the object's own picture, whatever the order of the components.
        if ((all & Roles.Extra) != 0)
            foreach (var component in item.Components.Now)
                if ((component.Roles & Roles.Extra) != 0 && !component.IsDestroyed) _entries.Add(new Entry(Step.Draw, component, 0));

        // A widget is hit anywhere in its rectangle, a list also between its rows. What else listens to the pointer is
        // hit so only without any picture, because a picture may let the pointer through in places.
        if ((all & Roles.Handler) == 0 || graphic is not (null or Text)) return -1;
        // Added after the object's own text and before its children, so a child that is hit comes
        // first.
        _targets.Add(new Target(item, null));
        return (all & Roles.Widget) != 0 ? -1 : _targets.Count - 1;
    }

    private static Canvas? CanvasOf(SceneObject item)
    {
        foreach (var component in item.Components.Now)
            if ((RolesOf(component) & Roles.Canvas) != 0 && !component.IsDestroyed) return (Canvas)component;
        return null;
    }

    private static Roles RolesOf(Component component)
    {
        // The answer is kept on the component. Known is part of each answer, so a component
        // without any role is not examined again.
        if (component.Roles != Roles.None) return component.Roles;
        var roles = Roles.Known;
        if (component is Canvas) roles |= Roles.Canvas;
        // A Graphic is itself an IDrawable; the else keeps it from being listed a second time as
        // an extra.
        if (component is Graphic) roles |= Roles.Graphic;
        else if (component is IDrawable) roles |= Roles.Extra;
        if (component is IDrawScope) roles |= Roles.Scope;
        if (component is ILayoutRule) roles |= Roles.Layout;
        if (component is IPointerHandler) roles |= Roles.Handler;
        if (component is Selectable) roles |= Roles.Selectable;
        if (component is Selectable or ScrollView) roles |= Roles.Widget;
        return component.Roles = roles;
    }

    private bool HasImageFrom(int target)
    {
        for (; target < _targets.Count; target++)
            if (_targets[target].Graphic is Image) return true;
        return false;
    }

    private void Open(Component scope) => _entries.Add(new Entry(Step.Enter, scope, 0));

    private void Close(int opened)
    {
        // The count is the index that the Leave is about to get. For an Enter at 0 and a Draw at
        // 1, the Enter gets partner 2 and the Leave gets partner 0.
        _entries[opened] = _entries[opened] with { Partner = _entries.Count };
        _entries.Add(new Entry(Step.Leave, _entries[opened].Item, opened));
    }

    /// <summary>Insertion sort: short lists, and equals keep their order.</summary>
    private static void SortByOrder<T>(List<T> items, int first, Func<T, int> order)
    {
        for (var i = first + 1; i < items.Count; i++)
        {
            var item = items[i];
            var at = i;
            // Moves only past strictly greater orders: 2, 1a, 1b becomes 1a, 1b, 2.
            for (; at > first && order(items[at - 1]) > order(item); at--) items[at] = items[at - 1];
            items[at] = item;
        }
    }
}
