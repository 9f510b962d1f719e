/*
 * Sets the alpha of the image on its own object each frame, from a fade times a breath.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A glow that breathes while a button can be pressed.</summary>
public sealed class Beckon : Component
{
    private const float Least = 0.35f;
    private const float FadeTime = 0.3f;

    /// <summary>Seconds of a breath.</summary>
    private const double Breath = 1.8;

    public Button? button;

    private float _strength;

    protected override void OnFrame()
    {
        if (GetComponent<Image>() is not { } glow) return;
        var step = World.Time.Delta / FadeTime;
        // Fades fully in or out within 0.3 seconds.
        _strength = Math.Clamp(_strength + (button is { IsUsable: true } ? step : -step), 0, 1);
        // Runs from 0 to 1 and back: 0.9 seconds into a breath gives 1.
        var breath = (1 - MathF.Cos((float)(World.Time.Now % Breath / Breath) * MathF.Tau)) / 2;
        glow.Alpha = _strength * (Least + ((1 - Least) * breath));
    }
}
