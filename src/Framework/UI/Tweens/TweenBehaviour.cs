/*
 * Runs up to three optional tween settings together with the component: enabling can start them,
 * disabling stops them, and their cycle ends are joined into one OnEndTween.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Animates its object whenever it becomes active. No game uses it.</summary>
public class TweenBehaviour : Component
{
    public TweenScale? tweenScale;
    public TweenPosition? tweenPosition;
    public TweenColor? tweenColor;
    public bool tweenOnStart = true;

    /// <summary>Called at the end of every cycle of every part.</summary>
    public Action? OnEndTween { get; set; }

    private IEnumerable<TweenBase> Parts => new TweenBase?[] { tweenScale, tweenPosition, tweenColor }.OfType<TweenBase>();

    public void Tween()
    {
        // A part that is switched off also returns false, so use is checked again to log real
        // failures only.
        foreach (var part in Parts)
            if (!part.Start() && part.use)
                Log.Error($"'{Object.Name}' can't start {NameOf(part)}", this);
    }

    protected override void OnEnable()
    {
        if (tweenOnStart) Tween();
        // Attaching after the start works because OnEndTweenMethod reads OnEndTween when a cycle
        // ends.
        foreach (var part in Parts) part.OnEndTween += End;
    }

    protected override void OnDisable()
    {
        foreach (var part in Parts)
        {
            part.OnEndTween -= End;
            part.Stop();
        }
    }

    private string NameOf(TweenBase part) =>
        part == tweenScale ? nameof(tweenScale) : part == tweenPosition ? nameof(tweenPosition) : nameof(tweenColor);

    private void End() => OnEndTween?.Invoke();
}
