using System.Numerics;
using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Varnok.Engine;

/// <summary>
/// Knows which colliders touch and tells them when that begins and ends, once for each pair. The solver hands over what is
/// near; triggers are kept from it here, so they hold nothing up.
/// </summary>
internal sealed class Touches : IBroadPhaseFilter, INarrowPhaseFilter
{
    /// <summary>A ball that rolls or settles leaves the ground for a moment; that is no new hit.</summary>
    private const int Grace = 5;

    private readonly TriangleEdgeCollisionFilter _edges = new();
    private readonly List<(RigidBodyShape, RigidBodyShape)> _near = [];
    private readonly Dictionary<ulong, Touch> _touching = [];
    private readonly List<Touch> _begun = [];
    private readonly List<Touch> _ended = [];

    /// <summary>The step that is running, or was the last.</summary>
    public long Step { get; set; }

    /// <summary>Two parts are near each other: true if the solver is to keep them apart.</summary>
    bool IBroadPhaseFilter.Filter(IDynamicTreeProxy a, IDynamicTreeProxy b)
    {
        var (one, other) = ((RigidBodyShape)a, (RigidBodyShape)b);
        return !Watch(one, other) && !IsUpright(one, other) && !IsUpright(other, one);
    }

    /// <summary>After the step looks whether two have met; only of triggers, as the solver tells of those that are solid.</summary>
    public bool Watch(RigidBodyShape a, RigidBodyShape b)
    {
        if (!((IColliderPart)a).Owner.IsTrigger && !((IColliderPart)b).Owner.IsTrigger) return false;
        _near.Add((a, b));
        return true;
    }

    /// <summary>
    /// Most of what a crowd touches is the ground, the walls of houses and itself. Where an upright capsule meets a box or
    /// another capsule is found at once, exactly, and for a part of the price of the general search; true if that settles the pair.
    /// </summary>
    private bool IsUpright(RigidBodyShape person, RigidBodyShape wall)
    {
        if (person is not ColliderShape round || wall is not ColliderShape box) return false;
        var (walker, house) = (person.RigidBody!, wall.RigidBody!);
        if (walker.MotionType != MotionType.Dynamic || walker.EnableCcd || house.EnableCcd) return false;
        // The solver knows a pair by its order.
        if (box.IsRound && house.MotionType == MotionType.Dynamic && person.ShapeId > wall.ShapeId) return false;
        if (!ColliderShape.MeetUpright(round, box, out var point, out var normal, out var depth)) return false;
        if (depth < 0) return true;
        if (IsSteep(walker, house, normal)) return true;
        JVector pointA = point + (normal * depth), pointB = point, way = normal;
        if (((INarrowPhaseFilter)this).Filter(person, wall, ref pointA, ref pointB, ref way, ref depth))
            walker.World.RegisterContact(person.ShapeId, wall.ShapeId, walker, house, pointA, pointB, way);
        return true;
    }

    /// <summary>Two solid parts meet.</summary>
    bool INarrowPhaseFilter.Filter(RigidBodyShape a, RigidBodyShape b, ref JVector pointA, ref JVector pointB, ref JVector normal, ref float penetration)
    {
        if ((a is TriangleShape || b is TriangleShape) && !_edges.Filter(a, b, ref pointA, ref pointB, ref normal, ref penetration)) return false;
        if (IsSteep(a.RigidBody!, b.RigidBody!, normal)) return false;
        Note(((IColliderPart)a).Owner, ((IColliderPart)b).Owner, 0, out var isNew);
        if (!isNew) return true;
        Vector3 point = pointA, way = normal;
        var speed = MathF.Abs(Vector3.Dot(SpeedAt(a, point) - SpeedAt(b, point), way));
        var touch = _begun[^1];
        _begun[^1] = touch with { Point = point, Normal = touch.A == ((IColliderPart)a).Owner ? -way : way, Speed = speed };
        return true;
    }

    /// <summary>
    /// Neither can give way up or down, as on the ground, or for somebody inside a house whose roof is nearest. The solver
    /// would seek a speed to the side that does it, and throw him out of the world.
    /// </summary>
    private static bool IsSteep(RigidBody one, RigidBody other, Vector3 normal) =>
        MathF.Abs(normal.Y) > 0.9f && StaysLevel(one) && StaysLevel(other);

    private static bool StaysLevel(RigidBody rigid) => rigid.MotionType != MotionType.Dynamic || rigid.Tag is Body { StaysLevel: true };

    /// <summary>After a step: finds out what has begun and ended and calls the hooks.</summary>
    public void Tell()
    {
        foreach (var (a, b) in CollectionsMarshal.AsSpan(_near))
            if (Meet(a, b, out var share)) Note(((IColliderPart)a).Owner, ((IColliderPart)b).Owner, share, out _);
        _near.Clear();
        foreach (var (key, touch) in _touching)
        {
            if (touch.Seen == Step || StillHolds(touch)) continue;
            _touching.Remove(key);
            if (touch.IsTrigger) _ended.Add(touch);
        }

        // The solver finds pairs in an order that differs from run to run.
        if (_begun.Count > 1) _begun.Sort(ByTime);
        if (_ended.Count > 1) _ended.Sort(ByTime);

        // Hooks may add, hide and destroy whatever they like: what they change counts from the next step on.
        for (var i = 0; i < _ended.Count; i++)
        {
            Send(_ended[i].A, Hooks.TriggerExit, new Contact(_ended[i].B, default, default, 0));
            Send(_ended[i].B, Hooks.TriggerExit, new Contact(_ended[i].A, default, default, 0));
        }

        for (var i = 0; i < _begun.Count; i++) Begin(_begun[i]);
        _ended.Clear();
        _begun.Clear();
    }

    private void Begin(in Touch touch)
    {
        if (!touch.A.IsActive || !touch.B.IsActive)
        {
            // Hidden by an earlier hook of this step: it meets nobody any more, and so nobody hears it leave.
            _touching.Remove(Key(touch.A, touch.B));
            return;
        }

        // Who is fast stands where he touched while the hooks run: a rocket bursts before the wall, not behind it.
        if (touch.Share > 0) Show(touch, touch.Share);
        var hook = touch.IsTrigger ? Hooks.TriggerEnter : Hooks.CollisionEnter;
        Send(touch.A, hook, new Contact(touch.B, touch.Point, touch.Normal, touch.Speed));
        Send(touch.B, hook, new Contact(touch.A, touch.Point, -touch.Normal, touch.Speed));
        if (touch.Share > 0) Show(touch, 1);
    }

    private static void Show(in Touch touch, float share)
    {
        if (touch.A.Body is { } one) one.World.Physics.Show(one, share);
        if (touch.B.Body is { } other) other.World.Physics.Show(other, share);
    }

    private static void Send(Collider to, Hooks hook, in Contact contact)
    {
        var body = to.Body;
        Lifecycle.Touch(to.Object, hook, contact);
        if (body != null && body.Object != to.Object) Lifecycle.Touch(body.Object, hook, contact);
    }

    private void Note(Collider a, Collider b, float share, out bool isNew)
    {
        if (a.Number > b.Number) (a, b) = (b, a);
        ref var touch = ref CollectionsMarshal.GetValueRefOrAddDefault(_touching, Key(a, b), out var known);
        isNew = !known;
        if (isNew)
        {
            touch = new Touch(a, b, a.IsTrigger || b.IsTrigger, Step, share);
            _begun.Add(touch);
        }
        else
        {
            touch.Seen = Step;
            if (share >= touch.Share) return;
            // Of a form with many faces the first one counts.
            touch.Share = share;
            for (var i = 0; i < _begun.Count; i++)
                if (_begun[i].A == a && _begun[i].B == b) _begun[i] = touch;
        }
    }

    private static int ByTime(Touch a, Touch b) =>
        a.Share != b.Share ? a.Share.CompareTo(b.Share) : a.NumberA == b.NumberA ? a.NumberB.CompareTo(b.NumberB) : a.NumberA.CompareTo(b.NumberA);

    private static ulong Key(Collider a, Collider b) => ((ulong)(uint)a.Number << 32) | (uint)b.Number;

    /// <summary>Whether a pair that was not near in this step may still touch: nobody looks at two that are at rest.</summary>
    private bool StillHolds(in Touch touch)
    {
        if (touch.A.Rigid == null || touch.B.Rigid == null || touch.A.Number != touch.NumberA || touch.B.Number != touch.NumberB) return false;
        if (!touch.IsTrigger && Step - touch.Seen <= Grace) return true;
        return !touch.A.Rigid.IsActive && !touch.B.Rigid.IsActive && touch.A.MovedAt <= touch.Seen && touch.B.MovedAt <= touch.Seen;
    }

    private static Vector3 SpeedAt(RigidBodyShape part, Vector3 point)
    {
        var body = part.RigidBody!;
        return (Vector3)body.Velocity + Vector3.Cross(body.AngularVelocity, point - (Vector3)body.Position);
    }

    /// <summary>Whether two touch after the step or, where one of them is fast, have met within it.</summary>
    /// <param name="share">The part of the step that was over by then: 0 for whoever is slow, and for those who were together before.</param>
    private static bool Meet(RigidBodyShape a, RigidBodyShape b, out float share)
    {
        share = 0;
        var (bodyA, bodyB) = (a.RigidBody!, b.RigidBody!);
        var (one, other) = (bodyA.Tag as Body, bodyB.Tag as Body);
        if (one is { IsFast: true } || other is { IsFast: true })
        {
            JVector wayA = one?.LastWay ?? default, wayB = other?.LastWay ?? default;
            if (NarrowPhase.Sweep(a, b, bodyA.Orientation, bodyB.Orientation, bodyA.Position - wayA, bodyB.Position - wayB, wayA, wayB, out _, out _, out _, out share) && share is > 0 and <= 1) return true;
            share = 0;
        }

        return Overlap(a, b);
    }

    private static bool Overlap(RigidBodyShape a, RigidBodyShape b)
    {
        if (a is ColliderShape one && b is ColliderShape other && ColliderShape.Touch(one, other) is { } known) return known;
        var (bodyA, bodyB) = (a.RigidBody!, b.RigidBody!);
        return NarrowPhase.Overlap(a, b, bodyA.Orientation, bodyB.Orientation, bodyA.Position, bodyB.Position);
    }

    /// <param name="Share">The part of the step that was over when they met.</param>
    private record struct Touch(Collider A, Collider B, bool IsTrigger, long Seen, float Share)
    {
        public readonly int NumberA = A.Number;
        public readonly int NumberB = B.Number;
        public Vector3 Point { get; init; }
        public Vector3 Normal { get; init; }
        public float Speed { get; init; }
    }
}
