using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Celebrates something new on the main screen, as soon as no window lies over it: it springs up among stars.</summary>
public sealed class Arrival : UIBase
{
    private const int Stars = 1;
    private const int Landing = 13;
    private const float Seconds = 0.45f;

    /// <summary>The window before it needs a moment to leave.</summary>
    private const float Pause = 0.1f;

    private float _time = -Pause;

    protected override void OnFrame()
    {
        // What a new rank brings is there before the rank is told.
        if (!MainPage.IsOpen || GiftFlight.IsPromised) return;
        var before = _time;
        _time += World.Time.Delta;
        if (_time < 0) return;
        if (before < 0)
        {
            Effects?.Play(Stars, Rect.ToWorld(new Vector3(Rect.Rect.Center, 0)), Quaternion.Identity);
            Sounds?.Play(Landing);
        }

        // Up to its size and a little beyond
        var share = MathF.Min(_time / Seconds, 1);
        Transform.LocalScale = new Vector3(1 + (0.35f * MathF.Sin(share * MathF.Tau) * (1 - share)));
        if (share >= 1) DestroyComponent();
    }
}
