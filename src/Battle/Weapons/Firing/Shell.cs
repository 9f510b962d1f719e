using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

public enum ShellType
{
    None = 0,
    Missile = 1,
    Grenade = 2,
    Bullet = 3,
    PhysicsGrenade = 4,
}

/// <summary>How something flies that was fired.</summary>
public abstract class Shell
{
    protected Body rigidbody = null!;
    protected Transform? target;
    protected Vector3 point;
    protected Vector3[]? trajectory;
    protected Settings settings = null!;

    protected Transform Transform => rigidbody.Transform;

    public virtual void Init(Body rigidbody, Transform? target, Vector3 point, Vector3[]? trajectory, Settings settings)
    {
        (this.rigidbody, this.target, this.point, this.trajectory, this.settings) = (rigidbody, target, point, trajectory, settings);
        ColoredDebug.Log($"{rigidbody.Object.Name} Init: [{target?.Object.Name ?? "NULL"}]", rigidbody, ["red"]);
    }

    /// <summary>One physics step of the flight.</summary>
    public virtual void Fly() { }

    /// <summary>Turns a little towards a direction and pushes on. Somebody who is there already keeps his course.</summary>
    protected void Steer(Vector3 direction)
    {
        if (direction != Vector3.Zero)
        {
            var share = Math.Clamp(rigidbody.World.Time.Delta * settings[SettingName.AngularSpeed].current, 0, 1);
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles.LookAlong(direction), share);
        }

        rigidbody.AddRelativeForce(new Vector3(0, 0, settings[SettingName.Speed].current));
    }
}

/// <summary>Follows its target, or flies to the point that was aimed at and on from there: it may have gone past a friend.</summary>
public class Missile : Shell
{
    public override void Fly()
    {
        var isHoming = target is { Object.IsDestroyed: false };
        var way = (isHoming ? target!.Middle() : point) - Transform.Position;
        Steer(isHoming || Vector3.Dot(way, Transform.Forward) > 0 ? way : Vector3.Zero);
    }
}

/// <summary>Follows the arc that was aimed.</summary>
public class Grenade : Shell
{
    private const float Near = 2;

    private int _currentPoint = 1;

    public override void Fly()
    {
        var direction = Transform.Forward;
        if (trajectory != null && _currentPoint < trajectory.Length)
        {
            direction = trajectory[_currentPoint] - Transform.Position;
            if (direction.Length() < Near) _currentPoint++;
        }

        Steer(direction);
    }
}

/// <summary>Is thrown once, then rolls and bounces as it will.</summary>
public class PhysicsGrenade : Shell
{
    public override void Init(Body rigidbody, Transform? target, Vector3 point, Vector3[]? trajectory, Settings settings)
    {
        base.Init(rigidbody, target, point, trajectory, settings);
        rigidbody.AddForce(Transform.Forward * settings[SettingName.Speed].current * rigidbody.Mass, ForceKind.Impulse);
        rigidbody.AddTorque(rigidbody.World.Random.InBall(), ForceKind.Impulse);
    }
}
