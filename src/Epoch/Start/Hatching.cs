using Varnok.Engine;

namespace Varnok;

/// <summary>An egg that rocks harder and harder until it bursts.</summary>
public class Hatching : VelmoreBase
{
    private const float MostAngle = 16;
    private const float Swings = 2.6f;

    public float seconds = 2.85f;

    [ContentKey("effect")]
    public int effectOnEnd = 5;

    [ContentKey("sound")]
    public int soundOnEnd = 5;

    private float _age;

    protected override void OnFrame()
    {
        _age += World.Time.Delta;
        var share = Math.Min(1, _age / seconds);
        Transform.LocalRotation = Angles.Turned(MostAngle * share * MathF.Sin(_age * Swings * MathF.Tau));
        Transform.LocalScale = new(1 + (0.15f * share * share));
        if (share < 1) return;
        Effects?.Play(effectOnEnd, Transform.Position, System.Numerics.Quaternion.Identity);
        Sounds?.Play(soundOnEnd);
        Object.Destroy();
    }
}
