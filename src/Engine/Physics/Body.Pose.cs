using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Varnok.Engine;

/// <summary>
/// Where the body is: for the solver, which moves its centre of mass in steps, and for the transform, which shows it
/// between the last two of them. What somebody else writes into the transform moves the body.
/// </summary>
public sealed partial class Body
{
    /// <summary>Whoever comes farther in one step may be through a thin thing by its end.</summary>
    private const float Far = 0.2f;

    private (Vector3 Place, Quaternion Turn) _now;
    private (Vector3 Place, Quaternion Turn) _before;
    private (Vector3 Place, Quaternion Turn) _shown;
    private Vector3 _centre;
    private Vector3? _placeGoal;
    private Quaternion? _turnGoal;
    private bool _isDriven;

    /// <summary>In the world.</summary>
    public Vector3 CenterOfMass => _now.Place + Vector3.Transform(_centre, _now.Turn);

    /// <summary>How far the last physics step has taken it.</summary>
    internal Vector3 LastWay => _now.Place - _before.Place;

    /// <summary>Those whom it has met are looked for along its last way, not only at the end.</summary>
    internal bool IsFast => LastWay.LengthSquared() > Far * Far;

    /// <summary>Its transform follows the solver; that of others leads.</summary>
    internal bool MovesByItself => !IsKinematic || _isDriven || Velocity != Vector3.Zero || AngularVelocity != Vector3.Zero;

    /// <summary>On the list of those whose place is taken from the solver.</summary>
    internal bool IsMoving { get; set; }

    /// <summary>On the list of those that were pushed since the last step.</summary>
    internal bool IsPushed { get; set; }

    protected internal override void OnEnable()
    {
        var physics = World.Physics;
        Transform.IsWatched = true;
        _now = _before = _shown = (Transform.Position, Transform.Rotation);
        _centre = Vector3.Zero;
        var rigid = physics.MakeBody(this);
        Rigid = rigid;
        rigid.Position = _now.Place;
        rigid.Orientation = _now.Turn;
        rigid.MotionType = IsKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        rigid.AffectedByGravity = UsesGravity;
        rigid.EnableCcd = IsContinuous;
        rigid.Restitution = Math.Clamp(Bounce, 0, 1);
        rigid.Friction = Friction;
        Freeze = Freeze;
        SetDamping();
        Weigh();
        Velocity = _velocity;
        AngularVelocity = _spin;
        Gather(Object);
    }

    protected internal override void OnDisable()
    {
        var rigid = Rigid!;
        Rigid = null;
        while (_colliders.Count > 0) _colliders[^1].Rejoin();
        _velocity = _spin = _push = _twist = Vector3.Zero;
        _placeGoal = null;
        _turnGoal = null;
        World.Physics.Remove(rigid);
    }

    /// <summary>Goes there within the next physics step, and pushes what is in the way if it is kinematic.</summary>
    public void MovePosition(Vector3 place)
    {
        if (Rigid == null) return;
        _placeGoal = place;
        World.Physics.Push(this);
    }

    public void MoveRotation(Quaternion rotation)
    {
        if (Rigid == null) return;
        _turnGoal = rotation;
        World.Physics.Push(this);
    }

    internal void Join(Collider collider)
    {
        _colliders.Add(collider);
        if (!collider.IsTrigger) Weigh();
    }

    internal void Leave(Collider collider)
    {
        _colliders.Remove(collider);
        if (!collider.IsTrigger && Rigid != null) Weigh();
    }

    /// <summary>Offset and turn of a collider's middle as seen from the centre of mass.</summary>
    internal (Vector3 Offset, Quaternion Turn) Locate(Collider collider)
    {
        // By the local places alone, so that it stays the same to the bit while the whole moves.
        var offset = collider.Center;
        var turn = Quaternion.Identity;
        for (var at = collider.Object; at != Object; at = at.Parent!)
        {
            var place = at.Transform;
            offset = Vector3.Transform(offset * place.LocalScale, place.LocalRotation) + place.LocalPosition;
            turn = place.LocalRotation * turn;
        }

        return ((offset * Transform.WorldScale) - _centre, turn);
    }

    /// <summary>Works out the centre of mass and how hard the body is to turn, from its solid colliders.</summary>
    internal void Weigh()
    {
        if (Rigid is not { } rigid) return;
        var (volume, middle) = (0f, Vector3.Zero);
        foreach (var collider in _colliders)
        {
            if (collider.IsTrigger) continue;
            foreach (var part in collider.Parts)
            {
                part.CalculateMassInertia(out _, out var centre, out var mass);
                volume += mass;
                middle += (Vector3)centre * mass;
            }
        }

        var shift = volume > 0 ? middle / volume : -_centre;
        if (shift.LengthSquared() > 1e-10f)
        {
            _centre += shift;
            foreach (var collider in _colliders) collider.Shift();
            rigid.Position = CenterOfMass;
        }

        var inertia = JSymmetricMatrix.Identity * (Mass * 0.1f);
        if (volume > 0)
        {
            inertia = default;
            foreach (var collider in _colliders)
            {
                if (collider.IsTrigger) continue;
                foreach (var part in collider.Parts)
                {
                    part.CalculateMassInertia(out var own, out var centre, out var mass);
                    inertia += own + (((JSymmetricMatrix.Identity * centre.LengthSquared()) - JSymmetricMatrix.Outer(centre)) * mass);
                }
            }

            inertia *= Mass / volume;
        }

        rigid.SetMassInertia(inertia, Mass, false);
    }

    /// <summary>Takes over what somebody else has written into the transform; a part that he left alone keeps its own way.</summary>
    internal void Follow()
    {
        if (Rigid is not { } rigid) return;
        var (place, turn) = (Transform.Position, Transform.Rotation);
        if ((place == _shown.Place && turn == _shown.Turn) || !IsSound(place) || !IsSound(new Vector3(turn.X, turn.Y, turn.Z))) return;
        if (place != _shown.Place) _now.Place = _before.Place = place;
        if (turn != _shown.Turn)
        {
            _now.Turn = _before.Turn = turn;
            rigid.Orientation = turn;
        }

        _shown = (place, turn);
        rigid.Position = CenterOfMass;
        Wake();
    }

    /// <summary>Puts a body that code moves to the end of its way; within a physics step it is shown on the way there.</summary>
    internal void Go(Vector3 place)
    {
        Transform.Position = place;
        if (!World.Physics.IsStepping || Rigid is not { } rigid) return;
        _shown.Place = Transform.Position;
        rigid.Position = place + Vector3.Transform(_centre, _now.Turn);
        World.Physics.Carry(this);
    }

    /// <summary>Sets out for the place that <see cref="MovePosition"/> named.</summary>
    internal void SetOut()
    {
        if (Rigid is not { } rigid || (_placeGoal == null && _turnGoal == null)) return;
        var place = _placeGoal ?? _now.Place;
        var turn = _turnGoal ?? _now.Turn;
        _placeGoal = null;
        _turnGoal = null;
        var goal = place + Vector3.Transform(_centre, turn);
        Wake();
        if (!IsKinematic)
        {
            rigid.Position = goal;
            rigid.Orientation = turn;
            return;
        }

        _isDriven = true;
        // What is frozen takes no spin: its middle would go aside as if it had turned.
        if (FreezesRotation) rigid.Orientation = turn;
        rigid.Velocity = (goal - CenterOfMass) / Physics.StepSeconds;
        var by = turn * Quaternion.Conjugate(_now.Turn);
        if (by.W < 0) by = -by;
        var axis = new Vector3(by.X, by.Y, by.Z);
        var sine = axis.Length();
        rigid.AngularVelocity = sine < 1e-6f ? Vector3.Zero : axis * (2 * MathF.Atan2(sine, by.W) / sine / Physics.StepSeconds);
    }

    /// <summary>After a step: where the solver has put the body.</summary>
    internal void Take()
    {
        _before = _now;
        if (Rigid is not { } rigid) return;
        Quaternion turn = rigid.Orientation;
        _now = ((Vector3)rigid.Position - Vector3.Transform(_centre, turn), turn);
        if (!_isDriven) return;
        _isDriven = false;
        Velocity = AngularVelocity = Vector3.Zero;
    }

    /// <summary>Writes a place between the last two steps into the transform; false when there is nothing more to show.</summary>
    internal bool Show(float share)
    {
        if (Rigid == null) return false;
        if (!Interpolates) share = 1;
        var place = share == 1 ? _now.Place : Vector3.Lerp(_before.Place, _now.Place, share);
        var turn = share == 1 || _before.Turn == _now.Turn ? _now.Turn : Quaternion.Slerp(_before.Turn, _now.Turn, share);
        if (place != _shown.Place) Transform.Position = place;
        if (turn != _shown.Turn) Transform.Rotation = turn;
        _shown = (Transform.Position, Transform.Rotation);
        return (Rigid.IsActive && !IsKinematic) || _before != _now;
    }

    /// <summary>Calls the colliders below that came into the world before this body did.</summary>
    private void Gather(SceneObject item)
    {
        foreach (var component in item.Components)
            if (component is Collider collider) collider.Changed();
        foreach (var child in item.Children) Gather(child);
    }
}
