namespace Varnok.Engine;

/// <summary>
/// Which widget has the keyboard. Tab and Shift+Tab go through the widgets in their order, Enter and Space press the one
/// that was reached so.
/// </summary>
public sealed class Focus
{
    private readonly World _world;
    private readonly UISystem _ui;
    private Selectable? _current;

    internal Focus(World world, UISystem ui)
    {
        _world = world;
        _ui = ui;
    }

    /// <summary>The widget that has the keyboard, or null.</summary>
    public Selectable? Current => _current is { IsActive: true, IsUsable: true } ? _current : null;

    /// <summary>True if the focus came by the keyboard, so that it has to be seen.</summary>
    public bool IsShown { get; private set; }

    /// <summary>True while keys go to a text field, so that they mean nothing else.</summary>
    public bool IsTyping => Current is InputField;

    public void Set(Selectable? widget, bool shown = false)
    {
        IsShown = shown;
        if (_current == widget) return;
        var before = _current;
        _current = widget;
        before?.FocusChanged(false);
        widget?.FocusChanged(true);
    }

    /// <summary>A press gives the focus to the widget under it, or takes it away.</summary>
    internal void Press(SceneObject? hit) => Set(hit?.GetComponentInParent<Selectable>());

    internal void Step()
    {
        if (_current != null && Current == null) Set(null);
        var input = _world.Input;
        if (input.KeyRepeated(Key.Tab) && !input.Control)
        {
            Advance(input.Shift ? -1 : 1);
            return;
        }

        if (Current is not { } widget) return;
        if (IsShown && widget is not InputField && (input.KeyPressed(Key.Enter) || input.KeyPressed(Key.Space) || input.KeyPressed(Key.KeypadEnter)))
        {
            widget.PressByKey();
            _world.UI.TellPressed();
            return;
        }

        widget.KeyStep(input);
    }

    private void Advance(int step)
    {
        var widgets = _ui.Selectables;
        var at = _current == null ? -1 : widgets.IndexOf(_current);
        if (at < 0) at = step > 0 ? -1 : widgets.Count;
        for (var i = 0; i < widgets.Count; i++)
        {
            at = (at + step + widgets.Count) % widgets.Count;
            if (!widgets[at].IsUsable || !IsInReach(widgets[at])) continue;
            Set(widgets[at], shown: true);
            return;
        }
    }

    /// <summary>A widget behind an open window, or outside the visible part of a list, cannot be reached.</summary>
    private bool IsInReach(Selectable widget)
    {
        var hit = _ui.Hit(widget.Rect.OnScreen().Center);
        return hit != null && hit.GetComponentInParent<Selectable>() == widget;
    }
}
