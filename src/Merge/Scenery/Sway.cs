using Varnok.Engine;

namespace Varnok;

/// <summary>Rocks an object like something that floats.</summary>
public sealed class Sway : Component
{
    /// <summary>Degrees to each side.</summary>
    public float Angle { get; set; } = 3;

    /// <summary>Seconds of a whole swing.</summary>
    public float Seconds { get; set; } = 3;

    private float _phase;

    protected override void OnCreate() => _phase = World.Random.Range(0, MathF.Tau);

    protected override void OnFrame()
    {
        var swing = MathF.Sin(_phase + ((float)(World.Time.Now % Seconds) / Seconds * MathF.Tau));
        Transform.LocalRotation = Angles.Turned(Angle * swing);
    }
}
