namespace Varnok.Engine;

/// <summary>A widget that can be used: it shows whether it is under the pointer, pressed, disabled or has the keyboard.</summary>
public abstract class Selectable : Component, IPointerHandler
{
    private bool _interactable = true;
    private bool _hovered;
    private bool _held;
    private bool _usable = true;
    private int _seenTree = -1;
    private Color _tint = Color.White;
    private float _shine;
    private float _ring;

    /// <summary>Off: the widget looks disabled and does nothing.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            _seenTree = -1;
        }
    }

    /// <summary>Looks disabled but can be used: a price that is short, say, whose tap leads to more money.</summary>
    public bool IsPale { get; set; }

    /// <summary>The graphic that shows the state; the object's own one if none is set.</summary>
    public Graphic? Target { get; set; }

    /// <summary>Shown in place of the target's picture while disabled; without one the picture gets pale.</summary>
    public Sprite? DisabledSprite { get; set; }

    /// <summary>Interactable, and every group above is too.</summary>
    public bool IsUsable
    {
        get
        {
            if (_seenTree == World.UI.Version) return _usable;
            _seenTree = World.UI.Version;
            _usable = _interactable;
            for (var at = Object; at != null && _usable; at = at.Parent)
                if (at.GetComponent<CanvasGroup>() is { Interactable: false }) _usable = false;
            return _usable;
        }
    }

    /// <summary>The picture that the state asks for, or null for the target's own.</summary>
    protected virtual Sprite? StateSprite => IsUsable && !IsPale ? null : DisabledSprite;

    protected bool IsHeld => _held;

    protected bool HasFocus => World.UI.Focus.Current == this;

    public virtual bool Handles(PointerKind kind) => kind is PointerKind.Down or PointerKind.Up or PointerKind.Enter or PointerKind.Exit or PointerKind.Tap;

    public virtual void OnPointer(PointerKind kind, PointerEvent pointer)
    {
        switch (kind)
        {
            case PointerKind.Down:
                _held = true;
                break;
            case PointerKind.Up:
                _held = false;
                break;
            case PointerKind.Enter:
                _hovered = true;
                break;
            case PointerKind.Exit:
                _hovered = false;
                break;
            case PointerKind.Tap when IsUsable:
                OnTap(pointer);
                World.UI.TellPressed();
                break;
        }
    }

    /// <summary>Tapped while usable.</summary>
    protected virtual void OnTap(PointerEvent pointer) { }

    /// <summary>Enter or Space on the widget that has the keyboard.</summary>
    internal virtual void PressByKey() { }

    /// <summary>Once a frame while the widget has the keyboard.</summary>
    internal virtual void KeyStep(GameInput input) { }

    internal virtual void FocusChanged(bool focused) { }

    protected internal override void OnEnable() => Show(1);

    protected internal override void OnDisable()
    {
        _hovered = false;
        _held = false;
    }

    protected internal override void OnFrame() => Show(World.Time.UnscaledDelta / Theme.StateTime);

    private void Show(float step)
    {
        if ((Target ??= GetComponent<Graphic>()) is not { } target) return;
        var usable = IsUsable;
        var swap = StateSprite;
        if (target is Image image) image.StateSprite = swap;
        var pale = !usable || IsPale;
        var tint = usable && _held && _hovered ? Theme.Pressed : pale && swap == null ? Theme.Disabled : Color.White;
        var shine = usable && _hovered && !_held ? Theme.HoverShine : 0;
        var ring = usable && World.UI.Focus.IsShown && HasFocus ? 1 : 0;
        if (_tint == tint && _shine == shine && _ring == ring) return;
        _tint = new Color(Near(_tint.R, tint.R, step), Near(_tint.G, tint.G, step), Near(_tint.B, tint.B, step), Near(_tint.A, tint.A, step));
        _shine = Near(_shine, shine, step);
        _ring = Near(_ring, ring, step);
        target.StateTint = _tint;
        target.Shine = _shine;
        target.Ring = _ring;
    }

    private static float Near(float from, float to, float step) => from + Math.Clamp(to - from, -step, step);
}
