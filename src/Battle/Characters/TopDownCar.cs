using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Drives a car or a tank over uneven ground: it steers, leans with the slope and falls where the ground ends.</summary>
public class TopDownCar : PController
{
    private const float RayStart = 5;
    private const float RayLength = 10;
    private const float LeanSpeed = 3;
    private const float WheelAngle = 35;

    /// <summary>What is slower than this does not turn, unless it has tracks.</summary>
    private const float TurningSpeed = 5;

    /// <summary>Ground that lies deeper below is fallen to, not followed.</summary>
    private const float Drop = 0.3f;

    public LayerMask gravityMask;
    public Transform[] steerWheels = [];

    private bool tank;
    private Vector3 anglesRotation;
    private float fall;

    public override void Init(bool tank) => this.tank = tank;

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
            : velocity.Length() < TurningSpeed && !tank ? 0 : axis.X * (axis.Z < 0 ? -1 : 1);
        anglesRotation.Y = steer * SettingsContainer.GetSetting(SettingName.AngularSpeed).current * deltaTime;
        Rigidbody.MoveRotation(Transform.Rotation * Angles.FromEuler(anglesRotation));
        foreach (var wheel in steerWheels)
        {
            var angles = wheel.LocalEuler;
            wheel.LocalEuler = angles with { Y = MathF.Abs(steer) > 0.1f ? WheelAngle * steer : 0 };
        }
    }

    /// <summary>Keeps the wheels on the ground and leans with it.</summary>
    protected override void Gravity(float deltaTime)
    {
        (anglesRotation.X, anglesRotation.Z) = (0, 0);
        var place = Transform.Position;
        var hits = World.Physics.Ray(place + (Vector3.UnitY * RayStart), -Vector3.UnitY, out var ground, RayLength, gravityMask, triggers: false);
        if (hits && place.Y - ground.Point.Y < Drop)
        {
            fall = 0;
            Rigidbody.MovePosition(place with { Y = ground.Point.Y });
        }
        else
        {
            fall += World.Physics.Gravity.Length() * deltaTime;
            Rigidbody.MovePosition(place - (Vector3.UnitY * MathF.Min(fall * deltaTime, hits ? place.Y - ground.Point.Y : float.MaxValue)));
        }

        if (!hits) return;
        var (up, right, forward) = (Axis(Vector3.UnitY), Axis(Vector3.UnitX), Transform.Forward);
        anglesRotation.X = ExtensionMethods.AngleSigned(ground.Normal, up, -right) * deltaTime * LeanSpeed;
        anglesRotation.Z = ExtensionMethods.AngleSigned(ground.Normal, up, -forward) * deltaTime * LeanSpeed;
    }

    private Vector3 Axis(Vector3 own) => Vector3.Transform(own, Transform.Rotation);

    /// <summary>How much of its speed the vehicle goes at.</summary>
    private float Drive()
    {
        if (controlType == ControlType.Relative) return axis.Z;
        if (axis is { X: 0, Z: 0 }) return 0;
        var angle = MathF.Abs(ExtensionMethods.AngleSigned(Transform.Forward, axis, Vector3.UnitY));
        if (angle <= 10) return axis.Length();
        return tank ? 0 : Math.Clamp(1 - (angle / 125), 0.2f, 1);
    }
}
