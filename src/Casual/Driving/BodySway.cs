using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>Lets a car's body lean out of curves, squat when it speeds up, dive when it brakes, and tilt with the road.</summary>
public class BodySway : Component
{
    private const float Stiffness = 90;
    private const float Damping = 9;
    private const float MostDegrees = 9;

    /// <summary>Degrees for each unit a second, each second.</summary>
    public float softness = 0.35f;

    private Vector3 _lastPlace;
    private Vector3 _velocity;
    private Vector2 _tilt;
    private Vector2 _tiltSpeed;

    protected override void OnEnable() => _lastPlace = Transform.Position;

    protected override void OnFrame()
    {
        var step = MathF.Min(World.Time.Delta, 0.03f);
        if (step <= 0 || Object.Parent?.Transform is not { } car) return;
        var velocity = (Transform.Position - _lastPlace) / World.Time.Delta;
        _lastPlace = Transform.Position;
        // The car was put somewhere else.
        if (velocity.LengthSquared() > 60 * 60) velocity = _velocity;
        var push = Vector3.Transform((velocity - _velocity) / step, Quaternion.Conjugate(car.Rotation));
        _velocity = Vector3.Lerp(_velocity, velocity, MathF.Min(1, step * 12));
        push = Vector3.Lerp(Vector3.Zero, push, MathF.Min(1, step * 12));
        var level = new Vector2(_velocity.X, _velocity.Z).Length();
        var slope = level > 1 ? -MathF.Atan2(_velocity.Y, level) / Angles.ToRadians : 0;
        var goal = Vector2.Clamp(new Vector2(-push.Z, push.X) * softness, new Vector2(-MostDegrees), new Vector2(MostDegrees));
        _tiltSpeed += (((goal - _tilt) * Stiffness) - (_tiltSpeed * Damping)) * step;
        _tilt += _tiltSpeed * step;
        Transform.LocalEuler = new Vector3(_tilt.X + slope, 0, _tilt.Y);
    }
}
