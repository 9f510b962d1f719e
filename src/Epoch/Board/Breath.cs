using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets a creature live: it breathes, bobs, and leans into its way when its place drifts or is dragged.</summary>
public sealed class Breath : Component
{
    private const float Swell = 0.025f;
    private const float MostLean = 14;
    private const float Agility = 6;

    private float _phase;
    private float _lean;
    private float _lastX;
    private float _height;

    /// <summary>How far it bobs up and down.</summary>
    public float Rise { get; set; } = 5;

    /// <summary>Seconds of a breath.</summary>
    public float Seconds { get; set; } = 2.4f;

    protected override void OnCreate()
    {
        _phase = World.Random.Range(0, MathF.Tau);
        Seconds *= World.Random.Range(0.85f, 1.15f);
    }

    protected override void OnEnable() => _lastX = Transform.Position.X;

    protected override void OnFrame()
    {
        var delta = World.Time.Delta;
        if (delta <= 0) return;
        var speed = (Transform.Position.X - _lastX) / delta / Transform.WorldScale.X;
        _lastX = Transform.Position.X;
        _lean += (Math.Clamp(speed * -0.08f, -MostLean, MostLean) - _lean) * MathF.Min(1, delta * Agility);
        var breath = MathF.Sin(_phase + ((float)(World.Time.Now % Seconds) / Seconds * MathF.Tau));
        Transform.LocalRotation = Angles.Turned(_lean);
        Transform.LocalScale = new Vector3(1 - (breath * Swell), 1 + (breath * Swell), 1);
        var height = breath * Rise;
        Transform.LocalPosition += new Vector3(0, height - _height, 0);
        _height = height;
    }
}
