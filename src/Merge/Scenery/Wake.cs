using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Foam behind a ship: the faster it sails, the longer it gets.</summary>
public sealed class Wake : Component
{
    private const float Longest = 2.2f;

    /// <summary>Seconds in which it follows a change of speed.</summary>
    private const float Inertia = 0.25f;

    private float _last = float.NaN;
    private float _length;

    /// <summary>Reference pixels a second at which the picture has its own length.</summary>
    public float Speed { get; set; } = 100;

    protected override void OnFrame()
    {
        var delta = World.Time.Delta;
        if (delta <= 0) return;
        var at = Transform.Position.X;
        var scale = MathF.Abs(Transform.WorldScale.Y);
        var speed = float.IsNaN(_last) || scale <= 0 ? 0 : MathF.Abs(at - _last) / delta / scale;
        _last = at;
        _length += (MathF.Min(speed / Speed, Longest) - _length) * MathF.Min(1, delta / Inertia);
        Transform.LocalScale = new Vector3(_length, 1, 1);
    }
}
