using System.Numerics;

namespace Varnok.Engine;

/// <summary>Lets a part of a window spring up a moment after the window, so that the parts come one after another.</summary>
public sealed class Entrance : Component
{
    private Vector3? _rest;
    private ValueTween<float>? _spring;

    /// <summary>Seconds after the window appeared.</summary>
    public float Delay { get; set; }

    public float Seconds { get; set; } = 0.3f;

    /// <summary>Size at first, as a share of the own one.</summary>
    public float From { get; set; }

    public Easing Ease { get; set; } = Easing.OutBack;

    protected internal override void OnEnable()
    {
        _rest ??= Transform.LocalScale;
        Grow(From);
        var size = From;
        _spring = World.Tweens.To(() => size, value => Grow(size = value), 1, Seconds);
        (_spring.Delay, _spring.Ease, _spring.Target) = (Delay, Ease, Object);
    }

    protected internal override void OnDisable()
    {
        _spring?.Kill();
        Grow(1);
    }

    private void Grow(float size) => Transform.LocalScale = _rest!.Value * size;
}
