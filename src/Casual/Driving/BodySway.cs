using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>
/// Lets a car's body lean out of curves, squat when it speeds up and dive when it brakes, while its wheels stay on the
/// road. The whole car tilts with the slope.
/// </summary>
public class BodySway : Component
{
    private const float Stiffness = 90;
    private const float Damping = 9;
    private const float MostDegrees = 11;

    /// <summary>Degrees of dive from which on the wheels slide.</summary>
    private const float HardBraking = 4;

    /// <summary>Degrees for each unit a second, each second.</summary>
    public float softness = 0.6f;

    private Vector3 _lastPlace;
    private Vector3 _velocity;
    private Vector2 _tilt;
    private Vector2 _tiltSpeed;
    private int _side = 1;
    private ModelRenderer? _model;
    private int _body = -1;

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
        // With locked wheels the tail breaks out a little, now to this side and now to that.
        if (_tilt.X < 0) _side = World.Random.Range(0, 2) == 0 ? -1 : 1;
        Transform.LocalEuler = new Vector3(slope, MathF.Max(0, _tilt.X - HardBraking) * _side, 0);
        if (FindBody() is not { } pose) return;
        pose.Bones[_body].Turn = Quaternion.CreateFromYawPitchRoll(0, _tilt.X * Angles.ToRadians, _tilt.Y * Angles.ToRadians);
        pose.Apply();
    }

    /// <summary>A car from the pool wears another model each time. A train has no springs.</summary>
    private Pose? FindBody()
    {
        if (_model == null || _model.IsDestroyed || _model.Object.Parent != Object)
        {
            _model = Object.GetComponentInChildren<ModelRenderer>();
            _body = _model?.Model?.Skeleton.Find("body") ?? -1;
        }

        return _body < 0 ? null : _model!.Pose;
    }
}
