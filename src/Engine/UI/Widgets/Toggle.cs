namespace Varnok.Engine;

/// <summary>Is on or off, alone or as one of a group.</summary>
public sealed class Toggle : Selectable
{
    private bool _isOn;
    private float _shown = -1;
    private ToggleGroup? _group;

    /// <summary>Told whenever the state has changed, by the player or by code.</summary>
    public event Action<bool>? Changed;

    /// <summary>Told when the toggle has gone on, after the one that goes off for it.</summary>
    public event Action? SwitchedOn;

    /// <summary>What is visible only while the toggle is on; it fades in and out.</summary>
    public List<Graphic> Marks { get; set; } = [];

    /// <summary>A part that slides by <see cref="Travel"/> to the right when the toggle is switched on.</summary>
    public RectTransform? Knob { get; set; }
    public float Travel { get; set; }

    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Remove(this);
            _group = value;
            _group?.Add(this);
        }
    }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            // One of a group goes off by another going on.
            if (_isOn == value || (!value && _group is { AllowNone: false })) return;
            _isOn = value;
            if (value) _group?.Choose(this);
            Tell();
        }
    }

    internal void SwitchOff()
    {
        _isOn = false;
        Tell();
    }

    protected override void OnTap(PointerEvent pointer) => IsOn = !IsOn;

    internal override void PressByKey() => IsOn = !IsOn;

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Show(_isOn ? 1 : 0);
    }

    protected internal override void OnFrame()
    {
        base.OnFrame();
        var aim = _isOn ? 1f : 0f;
        if (_shown != aim) Show(_shown + Math.Clamp(aim - _shown, -World.Time.UnscaledDelta / Theme.SlideTime, World.Time.UnscaledDelta / Theme.SlideTime));
    }

    protected internal override void OnDestroy() => Group = null;

    private void Tell()
    {
        if (Object.IsBuilding) return;
        Changed?.Invoke(_isOn);
        if (_isOn) SwitchedOn?.Invoke();
    }

    private void Show(float on)
    {
        if (Knob != null)
        {
            var place = Knob.AnchoredPosition;
            place.X += Travel * (Ease(on) - Ease(MathF.Max(_shown, 0)));
            Knob.AnchoredPosition = place;
        }

        _shown = on;
        foreach (var mark in Marks) mark.StateTint = Color.White.WithAlpha(on);
    }

    private static float Ease(float t) => t * t * (3 - (2 * t));
}
