using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Gives what falls onto its place weight: it gets long on the way, is squashed where it lands, and hops now and then
/// while it waits for a tap.
/// </summary>
public sealed class Weight : Component
{
    private const float Falling = 40;
    private const float Stretch = 0.08f;

    // A swing that dies away
    private const float Squash = 0.26f;
    private const float Fading = 7.5f;
    private const float Swinging = 21;
    private const float SwingTime = 0.6f;

    private const float HopHeight = 20;
    private const float HopTime = 0.3f;

    private bool _falls;
    private float _time;

    /// <summary>Seconds between two hops.</summary>
    public float Pause { get; set; } = 1.5f;

    protected override void OnEnable() => (_falls, _time) = (true, 0);

    protected override void OnFrame()
    {
        var height = Transform.LocalPosition.Y;
        if (height > Falling)
        {
            _falls = true;
            Shape(-Stretch);
            return;
        }

        if (_falls)
        {
            // Nearly there still counts as falling: the last bit belongs to whoever lets it fall.
            if (height > 0) return;
            _falls = false;
            _time = 0;
        }

        _time += World.Time.Delta;
        var hop = _time - SwingTime - Pause;
        if (hop >= HopTime) _time = 0;
        if (_time < SwingTime) Stand(Squash * MathF.Exp(-Fading * _time) * MathF.Cos(Swinging * _time), 0);
        else if (hop > 0) Stand(0, HopHeight * MathF.Sin(MathF.PI * hop / HopTime));
        else Stand(0, 0);
    }

    /// <summary>The lower edge stays on the ground.</summary>
    private void Stand(float squash, float height)
    {
        Shape(squash);
        Transform.LocalPosition = new Vector3(0, height - (Rect.Size.Y * squash / 2), 0);
    }

    private void Shape(float squash) => Transform.LocalScale = new Vector3(1 + (squash * 0.7f), 1 - squash, 1);
}
