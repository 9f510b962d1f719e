using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Lets a window spring up when it appears, and makes it larger where the screen is taller than the interface's
/// reference, so that it stays readable on an upright one.
/// </summary>
public sealed class PopUp : Component
{
    private const float Start = 0.88f;
    private const float Seconds = 0.2f;
    private const float Largest = 2;

    /// <summary>Share of the screen that a larger window may take.</summary>
    private const float Share = 0.94f;

    private ValueTween<float>? _spring;
    private float _size = 1;
    private Vector2? _usual;

    /// <summary>Width on an upright screen: a narrower window gets larger there; 0 keeps the usual one.</summary>
    public float UprightWidth { get; set; }

    /// <summary>Height on an upright screen, for lists that can use its room; 0 keeps the usual one.</summary>
    public float UprightHeight { get; set; }

    protected internal override void OnEnable()
    {
        _size = Start;
        _spring = World.Tweens.To(() => _size, size => _size = size, 1, Seconds);
        _spring.Ease = Easing.OutBack;
        Fit();
    }

    protected internal override void OnDisable() => _spring?.Kill();

    protected internal override void OnFrame() => Fit();

    private void Fit()
    {
        // A window may have a canvas of its own, to lie above others.
        if (Object.Parent?.GetComponentInParent<Canvas>() is not { } canvas) return;
        var room = canvas.Rect.Size;
        if (UprightWidth > 0 || UprightHeight > 0)
        {
            var usual = _usual ??= Rect.SizeDelta;
            Rect.SizeDelta = room.X >= room.Y ? usual : new Vector2(UprightWidth > 0 ? UprightWidth : usual.X, UprightHeight > 0 ? UprightHeight : usual.Y);
        }

        var fitting = room * Share / Vector2.Max(Rect.Size, Vector2.One);
        var scale = MathF.Min(MathF.Min(fitting.X, fitting.Y), MathF.Min(Largest, room.Y / canvas.ReferenceResolution.Y));
        Rect.LocalScale = new Vector3(MathF.Max(scale, 1) * _size);
    }
}
