using System.Numerics;

namespace Varnok.Engine;

/// <summary>Chooses a number by dragging a knob, or shows one.</summary>
public sealed class Slider : Selectable
{
    private float _min;
    private float _max = 1;
    private float _value;

    /// <summary>Told whenever the value has changed, by the player or by code.</summary>
    public event Action<float>? Changed;

    /// <summary>The part left of the knob: it is stretched, or filled if its picture is of that type.</summary>
    public Image? Fill { get; set; }

    /// <summary>Slides along its parent's width.</summary>
    public RectTransform? Knob { get; set; }

    public bool WholeNumbers { get; set; }

    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            TakeLimits();
        }
    }

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            TakeLimits();
        }
    }

    public float Value
    {
        get => _value;
        set
        {
            if (float.IsNaN(value)) return;
            if (WholeNumbers) value = MathF.Round(value);
            // While a template is read, the limits may still follow.
            var building = Object.IsBuilding;
            if (!building) value = MathF.Max(_min, MathF.Min(value, _max));
            if (_value == value) return;
            _value = value;
            if (building) return;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>The value's place between the limits, 0 to 1.</summary>
    public float Share => _max > _min ? Math.Clamp((_value - _min) / (_max - _min), 0, 1) : 0;

    public override bool Handles(PointerKind kind) => kind is PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag || base.Handles(kind);

    public override void OnPointer(PointerKind kind, PointerEvent pointer)
    {
        base.OnPointer(kind, pointer);
        if (kind == PointerKind.Down) Follow();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        _value = MathF.Max(_min, MathF.Min(_value, _max));
        Show();
    }

    protected internal override void OnFrame()
    {
        base.OnFrame();
        if (IsHeld) Follow();
    }

    internal override void KeyStep(GameInput input)
    {
        var step = WholeNumbers ? 1 : (_max - _min) / 20;
        if (input.KeyRepeated(Key.Right) || input.KeyRepeated(Key.Up)) Value += step;
        if (input.KeyRepeated(Key.Left) || input.KeyRepeated(Key.Down)) Value -= step;
    }

    private void TakeLimits()
    {
        if (Object.IsBuilding) return;
        Value = _value;
        Show();
    }

    private void Follow()
    {
        if (!IsUsable) return;
        var track = Knob?.Object.Parent?.Rect ?? Rect;
        track.Hit(World.Input.PointerPosition, out var at);
        if (track.Size.X > 0) Value = _min + ((_max - _min) * Math.Clamp((at.X - track.Rect.Min.X) / track.Size.X, 0, 1));
    }

    private void Show()
    {
        var share = Share;
        if (Knob != null)
        {
            Knob.AnchorMin = new Vector2(share, Knob.AnchorMin.Y);
            Knob.AnchorMax = new Vector2(share, Knob.AnchorMax.Y);
        }

        if (Fill == null) return;
        if (Fill.Type == ImageType.Filled) Fill.FillAmount = share;
        else Fill.Rect.AnchorMax = new Vector2(share, Fill.Rect.AnchorMax.Y);
    }
}
