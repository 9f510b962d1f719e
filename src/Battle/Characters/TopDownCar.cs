using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Drives a car or a tank over uneven ground: it steers, leans with the slope and falls where the ground ends.</summary>
public class TopDownCar : PController
{
    private const float RayStart = 5;
    private const float RayLength = 10;
    private const float WheelAngle = 35;

    /// <summary>What is slower than this does not turn, unless it has tracks.</summary>
    private const float TurningSpeed = 5;

    /// <summary>Ground that lies deeper below is fallen to, not followed.</summary>
    private const float Drop = 0.3f;

    public LayerMask gravityMask;
    public Transform[] steerWheels = [];

    /// <summary>How far aside and ahead its wheels stand. Without it, the ground counts that is below its middle.</summary>
    public Vector2 stance;

    /// <summary>How soon it leans as the ground does. What is fast needs more, or its nose dives into hills.</summary>
    public float leanSpeed = 3;

    private bool _tank;
    private Vector3 _anglesRotation;
    private float _fall;

    public override void Init(bool tank) => _tank = tank;

    /// <summary>A vehicle goes where it is steered; only its turret turns to where one aims.</summary>
    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Aiming) Event(message, parameters);
        else base.Reaction(message, parameters);
    }

    protected override void OnStart()
    {
        _ = Rigidbody;
        base.OnStart();
    }

    protected override void OnPhysics()
    {
        Gravity(World.Time.Delta);
        Rotate(World.Time.Delta);
        Move(World.Time.Delta);
    }

    protected override void CalculateMovement() => movement = Transform.Forward * (Drive() * SettingsContainer.GetSetting(SettingName.Speed).current);

    protected override void CalculateVelocity() => velocity = Rigidbody.Velocity;

    protected override void Rotate(float deltaTime)
    {
        var steer = controlType == ControlType.Absolute
            ? Math.Clamp(ExtensionMethods.AngleSigned(Transform.Forward, axis, Vector3.UnitY), -1, 1)
            : velocity.Length() < TurningSpeed && !_tank ? 0 : axis.X * (axis.Z < 0 ? -1 : 1);
        _anglesRotation.Y = steer * SettingsContainer.GetSetting(SettingName.AngularSpeed).current * deltaTime;
        Rigidbody.MoveRotation(Transform.Rotation * Angles.FromEuler(_anglesRotation));
        foreach (var wheel in steerWheels)
        {
            var angles = wheel.LocalEuler;
            wheel.LocalEuler = angles with { Y = MathF.Abs(steer) > 0.1f ? WheelAngle * steer : 0 };
        }
    }

    /// <summary>Keeps the wheels on the ground and leans with it.</summary>
    protected override void Gravity(float deltaTime)
    {
        (_anglesRotation.X, _anglesRotation.Z) = (0, 0);
        var place = Transform.Position;
        var hits = Feel(place, out var height, out var normal);
        if (hits && place.Y - height < Drop)
        {
            _fall = 0;
            Rigidbody.MovePosition(place with { Y = height });
        }
        else
        {
            _fall += World.Physics.Gravity.Length() * deltaTime;
            Rigidbody.MovePosition(place - (Vector3.UnitY * MathF.Min(_fall * deltaTime, hits ? place.Y - height : float.MaxValue)));
        }

        if (!hits) return;
        var (up, right, forward) = (Axis(Vector3.UnitY), Axis(Vector3.UnitX), Transform.Forward);
        _anglesRotation.X = ExtensionMethods.AngleSigned(normal, up, -right) * deltaTime * leanSpeed;
        _anglesRotation.Z = ExtensionMethods.AngleSigned(normal, up, -forward) * deltaTime * leanSpeed;
    }

    /// <summary>The ground on which it stands: a plane through what is below its wheels.</summary>
    private bool Feel(Vector3 place, out float height, out Vector3 normal)
    {
        var hits = Below(place, out var middle);
        (height, normal) = (middle.Point.Y, middle.Normal);
        var (aside, ahead) = (Axis(Vector3.UnitX * stance.X), Axis(Vector3.UnitZ * stance.Y));
        if (!hits || stance == Vector2.Zero || !Below(place + ahead - aside, out var left) || !Below(place + ahead + aside, out var right)
            || !Below(place - ahead - aside, out var backLeft) || !Below(place - ahead + aside, out var backRight)) return hits;
        height = (left.Point.Y + right.Point.Y + backLeft.Point.Y + backRight.Point.Y) / 4;
        normal = Vector3.Normalize(Vector3.Cross(left.Point - backRight.Point, right.Point - backLeft.Point));
        return true;
    }

    private bool Below(Vector3 place, out RayHit ground) =>
        World.Physics.Ray(place + (Vector3.UnitY * RayStart), -Vector3.UnitY, out ground, RayLength, gravityMask, triggers: false);

    private Vector3 Axis(Vector3 own) => Vector3.Transform(own, Transform.Rotation);

    /// <summary>How much of its speed the vehicle goes at.</summary>
    private float Drive()
    {
        if (controlType == ControlType.Relative) return axis.Z;
        if (axis is { X: 0, Z: 0 }) return 0;
        var angle = MathF.Abs(ExtensionMethods.AngleSigned(Transform.Forward, axis, Vector3.UnitY));
        if (angle <= 10) return axis.Length();
        return _tank ? 0 : Math.Clamp(1 - (angle / 125), 0.2f, 1);
    }
}
