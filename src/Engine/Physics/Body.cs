using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Varnok.Engine;

/// <summary>What a push changes.</summary>
public enum ForceKind
{
    /// <summary>A push that lasts: heavy bodies gather speed slowly.</summary>
    Force,

    /// <summary>A blow: the speed changes at once, that of heavy bodies less.</summary>
    Impulse,

    /// <summary>Like a force, but the mass does not count.</summary>
    Acceleration,

    /// <summary>Like a blow, but the mass does not count.</summary>
    VelocityChange,
}

/// <summary>Ways that a body cannot go or turn, along and about the axes of the world.</summary>
[Flags]
public enum Freeze
{
    None = 0,
    PositionX = 1,
    PositionY = 2,
    PositionZ = 4,
    RotationX = 8,
    RotationY = 16,
    RotationZ = 32,
    Position = PositionX | PositionY | PositionZ,
    Rotation = RotationX | RotationY | RotationZ,
}

/// <summary>
/// Makes an object, with all colliders on it and below, a thing that falls, rolls and pushes. Pushes are collected and act
/// in the next physics step, after the step hooks; a velocity is set at once.
/// </summary>
public sealed partial class Body : Component
{
    private readonly List<Collider> _colliders = [];
    private Vector3 _velocity;
    private Vector3 _spin;
    private Vector3 _push;
    private Vector3 _twist;

    public float Mass
    {
        get;
        set
        {
            field = MathF.Max(value, 1e-4f);
            Weigh();
        }
    } = 1;

    /// <summary>Share of the speed that is lost in a second.</summary>
    public float Drag
    {
        get;
        set
        {
            field = value;
            SetDamping();
        }
    }

    public float AngularDrag
    {
        get;
        set
        {
            field = value;
            SetDamping();
        }
    } = 0.05f;

    public bool UsesGravity
    {
        get;
        set
        {
            field = value;
            if (Rigid != null) Rigid.AffectedByGravity = value;
        }
    } = true;

    /// <summary>Moved by code only: it pushes others, and nothing pushes it.</summary>
    public bool IsKinematic
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Rigid == null) return;
            Rigid.MotionType = value ? MotionType.Kinematic : MotionType.Dynamic;
            Velocity = AngularVelocity = Vector3.Zero;
        }
    }

    public Freeze Freeze
    {
        get;
        set
        {
            field = value;
            if (Rigid != null) Rigid.AllowedMotion = MotionAxes.All & ~(MotionAxes)(int)value;
        }
    }

    /// <summary>Goes on one level and stays upright, like the people of a flat town: the ground need not carry it.</summary>
    internal bool StaysLevel => (Freeze & (Freeze.Rotation | Freeze.PositionY)) == (Freeze.Rotation | Freeze.PositionY);

    public bool FreezesRotation
    {
        get => (Freeze & Freeze.Rotation) == Freeze.Rotation;
        set => Freeze = value ? Freeze | Freeze.Rotation : Freeze & ~Freeze.Rotation;
    }

    /// <summary>Share of the speed with which it comes back from what it hits.</summary>
    public float Bounce
    {
        get;
        set
        {
            field = value;
            if (Rigid != null) Rigid.Restitution = Math.Clamp(value, 0, 1);
        }
    }

    public float Friction
    {
        get;
        set
        {
            field = value;
            if (Rigid != null) Rigid.Friction = MathF.Max(value, 0);
        }
    } = 0.4f;

    /// <summary>For what is small and fast: looks at the whole way of a step, so it goes through nothing.</summary>
    public bool IsContinuous
    {
        get;
        set
        {
            field = value;
            if (Rigid != null) Rigid.EnableCcd = value;
        }
    }

    /// <summary>Shown between the last two physics steps, so that it moves as evenly as the frames.</summary>
    public bool Interpolates { get; set; } = true;

    public Vector3 Velocity
    {
        get => Rigid == null ? _velocity : Rigid.Velocity;
        set
        {
            if (!IsSound(value)) return;
            _velocity = value;
            if (Rigid == null || (!Rigid.IsActive && value == Vector3.Zero)) return;
            if (Rigid.IsActive) Rigid.Data.Velocity = value;
            else Rigid.Velocity = value;
        }
    }

    /// <summary>Radians a second about the axes of the world.</summary>
    public Vector3 AngularVelocity
    {
        get => Rigid == null ? _spin : Rigid.AngularVelocity;
        set
        {
            if (!IsSound(value)) return;
            _spin = value;
            if (Rigid == null || (!Rigid.IsActive && value == Vector3.Zero)) return;
            Rigid.AngularVelocity = value;
        }
    }

    public bool IsSleeping => Rigid is { IsActive: false };

    internal RigidBody? Rigid { get; private set; }

    internal List<Collider> Colliders => _colliders;

    /// <summary>The nearest active body on an object or above it.</summary>
    internal static Body? Above(SceneObject item)
    {
        for (var at = item; at != null; at = at.Parent)
            if (at.GetComponent<Body>() is { IsActive: true } body) return body;
        return null;
    }

    public void AddForce(Vector3 force, ForceKind kind = ForceKind.Force)
    {
        _push += ToVelocity(force, kind);
        Pushed();
    }

    /// <summary>A push along the body's own axes.</summary>
    public void AddRelativeForce(Vector3 force, ForceKind kind = ForceKind.Force) => AddForce(Vector3.Transform(force, Transform.Rotation), kind);

    public void AddTorque(Vector3 torque, ForceKind kind = ForceKind.Force)
    {
        _twist += ToVelocity(torque, kind) * Mass;
        Pushed();
    }

    /// <summary>A push at a point of the world, which also turns the body.</summary>
    public void AddForceAt(Vector3 force, Vector3 point, ForceKind kind = ForceKind.Force)
    {
        _twist += Vector3.Cross(point - CenterOfMass, ToVelocity(force, kind) * Mass);
        AddForce(force, kind);
    }

    /// <summary>A blow away from a centre, weaker with the distance. Upwards moves the centre down, so that things fly up.</summary>
    public void AddExplosion(float force, Vector3 centre, float radius, float upwards = 0, ForceKind kind = ForceKind.Impulse)
    {
        var at = CenterOfMass;
        var distance = Vector3.Distance(at, centre);
        if (distance > radius) return;
        var way = at - (centre - new Vector3(0, upwards, 0));
        var length = way.Length();
        var share = radius > 0 ? 1 - (distance / radius) : 1;
        AddForce((length > 0 ? way / length : Vector3.UnitY) * (force * share), kind);
    }

    /// <summary>Puts the body to rest until something touches or pushes it.</summary>
    public void Sleep()
    {
        Velocity = AngularVelocity = Vector3.Zero;
        Rigid?.SetActivationState(false);
    }

    internal void Wake() => Rigid?.SetActivationState(true);

    private static float Share(ForceKind kind) => kind is ForceKind.Force or ForceKind.Acceleration ? Physics.StepSeconds : 1;

    private Vector3 ToVelocity(Vector3 force, ForceKind kind) =>
        force * (kind is ForceKind.Force or ForceKind.Impulse ? Share(kind) / Mass : Share(kind));

    private void Pushed()
    {
        if (Rigid == null || IsKinematic) _push = _twist = Vector3.Zero;
        else World.Physics.Push(this);
    }

    /// <summary>Lets the collected pushes act.</summary>
    internal void TakePushes()
    {
        if (Rigid is { } rigid && !IsKinematic && IsSound(_push) && IsSound(_twist))
        {
            rigid.SetActivationState(true);
            if (_push != Vector3.Zero) rigid.Velocity += (JVector)_push;
            if (_twist != Vector3.Zero) rigid.AngularVelocity += JVector.Transform(_twist, rigid.Data.InverseInertiaWorld);
        }

        _push = _twist = Vector3.Zero;
    }

    /// <summary>One number that is none, from a division by 0, would spread to all that the body touches.</summary>
    private bool IsSound(Vector3 value)
    {
        if (float.IsFinite(value.X + value.Y + value.Z)) return true;
        Log.Error($"{this} was given {value}");
        return false;
    }

    private void SetDamping()
    {
        if (Rigid != null) Rigid.Damping = (Math.Clamp(Drag * Physics.StepSeconds, 0, 1), Math.Clamp(AngularDrag * Physics.StepSeconds, 0, 1));
    }
}
