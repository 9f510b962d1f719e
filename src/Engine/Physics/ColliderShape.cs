using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Varnok.Engine;

/// <summary>A part of a collider as the solver knows it.</summary>
internal interface IColliderPart
{
    Collider Owner { get; }
}

/// <summary>
/// A box with a rounded skin around it. With no size it is a sphere, with a height only a capsule, without skin a box: one
/// shape for all three, which also carries its offset and turn within the body.
/// </summary>
internal sealed class ColliderShape(Collider owner) : RigidBodyShape, IColliderPart
{
    private Vector3 _half;
    private float _skin;
    private Vector3 _offset;
    private Quaternion _turn = Quaternion.Identity;

    public Collider Owner => owner;

    private Vector3 Middle => (Vector3)RigidBody!.Position + Vector3.Transform(_offset, RigidBody.Orientation);

    public bool IsRound => _half.X == 0 && _half.Z == 0;

    /// <summary>Takes a new form; false if it is the old one.</summary>
    public bool Set(Vector3 half, float skin, Vector3 offset, Quaternion turn)
    {
        if (half == _half && skin == _skin && offset == _offset && turn == _turn) return false;
        (_half, _skin, _offset, _turn) = (half, skin, offset, turn);
        return true;
    }

    /// <summary>What it covers, seen from above, if it is a box that stands upright on a body so placed: its middle, half its size and the way of its first side.</summary>
    public bool Covers(Vector3 position, Quaternion orientation, out Vector3 middle, out Vector3 half, out Vector2 side)
    {
        var turn = orientation * _turn;
        (middle, half) = (position + Vector3.Transform(_offset, orientation), _half + new Vector3(_skin));
        var right = Vector3.Transform(Vector3.UnitX, turn);
        side = new Vector2(right.X, right.Z);
        return !IsRound && MathF.Abs(Vector3.Transform(Vector3.UnitY, turn).Y) > 0.99999f;
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = direction;
        if (!_turn.IsIdentity) way = Vector3.Transform(way, Quaternion.Conjugate(_turn));
        var point = Vector3.CopySign(_half, way);
        if (_skin > 0)
        {
            var length = way.Length();
            if (length > 0) point += way * (_skin / length);
        }

        if (!_turn.IsIdentity) point = Vector3.Transform(point, _turn);
        result = point + _offset;
    }

    public override void GetCenter(out JVector point) => point = _offset;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        Quaternion body = orientation;
        var turn = _turn.IsIdentity ? body : body * _turn;
        var reach = Reach(turn);
        var middle = (Vector3)position + Vector3.Transform(_offset, body);
        box = new JBoundingBox(middle - reach, middle + reach);
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        var start = (Vector3)origin - _offset;
        Vector3 way = direction;
        if (!_turn.IsIdentity)
        {
            var back = Quaternion.Conjugate(_turn);
            start = Vector3.Transform(start, back);
            way = Vector3.Transform(way, back);
        }

        var met = IsRound ? MeetRound(start, way, out var found, out lambda) : MeetBox(start, way, out found, out lambda);
        normal = _turn.IsIdentity ? found : Vector3.Transform(found, _turn);
        return met;
    }

    /// <summary>Volume and resistance to turning about the own centre, for a density of 1.</summary>
    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass)
    {
        var size = (_half + new Vector3(_skin)) * 2;
        mass = size.X * size.Y * size.Z;
        var squares = size * size;
        var along = new Vector3(squares.Y + squares.Z, squares.X + squares.Z, squares.X + squares.Y) * (mass / 12);
        if (IsRound)
        {
            // A ball with a pillar of the same radius between its halves.
            mass = MathF.PI * _skin * _skin * ((_half.Y * 2) + (_skin * 4 / 3));
            var across = mass * ((_skin * _skin * 0.4f) + (_half.Y * _half.Y / 3) + (_half.Y * _skin * 0.5f));
            along = new Vector3(across, mass * _skin * _skin * (_half.Y > 0 ? 0.45f : 0.4f), across);
        }

        inertia = default;
        for (var axis = 0; axis < 3; axis++)
        {
            var unit = Vector3.Zero;
            unit[axis] = 1;
            inertia += JSymmetricMatrix.Outer(Vector3.Transform(unit, _turn)) * along[axis];
        }

        com = _offset;
    }

    /// <summary>Whether two overlap, where that is known without a search; else null.</summary>
    public static bool? Touch(ColliderShape a, ColliderShape b)
    {
        if (a.IsRound && !b.IsRound) (a, b) = (b, a);
        if (!b.IsRound) return null;
        if (!a.IsRound)
        {
            if (b._half.Y == 0) return a.Touches(b.Middle, b._skin);
            return MeetUpright(b, a, out _, out _, out var depth) ? depth >= 0 : null;
        }

        a.Axis(out var from, out var way);
        b.Axis(out var otherFrom, out var otherWay);
        var reach = a._skin + b._skin;
        return Segments.DistanceSquared(from, way, otherFrom, otherWay) <= reach * reach;
    }

    /// <summary>
    /// Where a capsule meets a box or capsule that stands as upright as it does; false if one of them doesn't, or the axis is
    /// inside.
    /// </summary>
    /// <param name="round">The capsule or ball.</param>
    /// <param name="box">The other one.</param>
    /// <param name="point">The point of the other that is nearest.</param>
    /// <param name="normal">From the capsule to the other.</param>
    /// <param name="depth">How far the capsule is in it; below 0 they are apart.</param>
    public static bool MeetUpright(ColliderShape round, ColliderShape box, out Vector3 point, out Vector3 normal, out float depth)
    {
        (point, normal, depth) = (default, default, 0);
        if (!round.IsRound) return false;
        round.Axis(out var from, out var way);
        if (box.IsRound) return MeetPillar(round, box, from, way, out point, out normal, out depth);
        var turn = (Quaternion)box.RigidBody!.Orientation * box._turn;
        var up = Vector3.Transform(Vector3.UnitY, turn);
        if (way != Vector3.Zero && Vector3.Dot(up, way) < way.Length() * 0.99999f) return false;
        var middle = box.Middle;
        var foot = Vector3.Transform(from - middle, Quaternion.Conjugate(turn));
        var nearest = Vector3.Clamp(foot, -box._half, box._half);
        var onAxis = foot with { Y = Math.Clamp(nearest.Y, foot.Y, foot.Y + (round._half.Y * 2)) };
        nearest.Y = Math.Clamp(onAxis.Y, -box._half.Y, box._half.Y);
        var between = nearest - onAxis;
        var distance = between.Length();
        if (distance < 1e-4f) return false;
        depth = round._skin - distance;
        normal = Vector3.Transform(between / distance, turn);
        point = middle + Vector3.Transform(nearest, turn);
        return true;
    }

    /// <summary>Two that stand side by side push each other to the side alone, so nobody climbs up on others in a throng.</summary>
    private static bool MeetPillar(ColliderShape a, ColliderShape b, Vector3 from, Vector3 way, out Vector3 point, out Vector3 normal, out float depth)
    {
        (point, normal, depth) = (default, default, 0);
        b.Axis(out var otherFrom, out var otherWay);
        var (length, otherLength) = (way.Length(), otherWay.Length());
        if (length == 0 || otherLength == 0 || Vector3.Dot(way, otherWay) < length * otherLength * 0.99999f) return false;
        var up = way / length;
        var foot = Vector3.Dot(otherFrom - from, up);
        // The middle of the height that they share, or the two ends that are nearest.
        var at = Math.Clamp((MathF.Max(0, foot) + MathF.Min(length, foot + otherLength)) / 2, 0, length);
        var between = otherFrom + (up * Math.Clamp(at - foot, 0, otherLength)) - (from + (up * at));
        var distance = between.Length();
        if (distance < 1e-4f) return false;
        normal = between / distance;
        depth = a._skin + b._skin - distance;
        point = from + (up * at) + between - (normal * b._skin);
        return true;
    }

    /// <summary>The same for a ball in the world.</summary>
    public bool Touches(Vector3 centre, float radius)
    {
        if (!IsRound)
        {
            ToOwn(centre, out var own);
            var reach = radius + _skin;
            return Vector3.DistanceSquared(own, Vector3.Clamp(own, -_half, _half)) <= reach * reach;
        }

        Axis(out var from, out var way);
        return Segments.DistanceSquared(from, way, centre, Vector3.Zero) <= (radius + _skin) * (radius + _skin);
    }

    private void ToOwn(Vector3 point, out Vector3 own)
    {
        var body = RigidBody!;
        own = Vector3.Transform(point - (Vector3)body.Position, Quaternion.Conjugate(body.Orientation)) - _offset;
        if (!_turn.IsIdentity) own = Vector3.Transform(own, Quaternion.Conjugate(_turn));
    }

    private void Axis(out Vector3 from, out Vector3 way)
    {
        var body = RigidBody!;
        Quaternion turn = body.Orientation;
        from = Middle;
        way = Vector3.Zero;
        if (_half.Y == 0) return;
        var up = Vector3.Transform(_turn.IsIdentity ? new Vector3(0, _half.Y, 0) : Vector3.Transform(new Vector3(0, _half.Y, 0), _turn), turn);
        from -= up;
        way = up * 2;
    }

    private Vector3 Reach(Quaternion turn)
    {
        var skin = new Vector3(_skin);
        if (turn.IsIdentity || _half == Vector3.Zero) return _half + skin;
        return Vector3.Abs(Vector3.Transform(new Vector3(_half.X, 0, 0), turn)) + Vector3.Abs(Vector3.Transform(new Vector3(0, _half.Y, 0), turn))
            + Vector3.Abs(Vector3.Transform(new Vector3(0, 0, _half.Z), turn)) + skin;
    }

    /// <summary>A ray that starts inside meets nothing: who shoots from within his own body hits others.</summary>
    private bool MeetBox(Vector3 start, Vector3 way, out Vector3 normal, out float lambda)
    {
        // A way along a side meets the planes of that side very far off.
        way = Vector3.ConditionalSelect(Vector3.Equals(way, Vector3.Zero), new Vector3(1e-20f), way);
        var size = _half + new Vector3(_skin);
        var (one, other) = ((-size - start) / way, (size - start) / way);
        var (near, far) = (Vector3.Min(one, other), Vector3.Max(one, other));
        lambda = MathF.Max(near.X, MathF.Max(near.Y, near.Z));
        normal = Vector3.Zero;
        if (lambda < 0 || lambda > MathF.Min(far.X, MathF.Min(far.Y, far.Z))) return false;
        if (lambda == near.X) normal.X = -MathF.Sign(way.X);
        else if (lambda == near.Y) normal.Y = -MathF.Sign(way.Y);
        else normal.Z = -MathF.Sign(way.Z);
        return true;
    }

    private bool MeetRound(Vector3 start, Vector3 way, out Vector3 normal, out float lambda)
    {
        normal = Vector3.Zero;
        lambda = 0;
        var onAxis = new Vector3(0, Math.Clamp(start.Y, -_half.Y, _half.Y), 0);
        if (Vector3.DistanceSquared(start, onAxis) <= _skin * _skin) return false;
        if (_half.Y > 0)
        {
            // The pillar between the balls.
            var flat = new Vector2(way.X, way.Z);
            if (MeetCircle(new Vector2(start.X, start.Z), flat, out lambda) && MathF.Abs(start.Y + (way.Y * lambda)) <= _half.Y)
            {
                normal = new Vector3(start.X + (way.X * lambda), 0, start.Z + (way.Z * lambda)) / _skin;
                return true;
            }
        }

        var best = float.PositiveInfinity;
        for (var end = -1; end <= 1; end += 2)
        {
            var centre = new Vector3(0, _half.Y * end, 0);
            if (MeetBall(start - centre, way, out var at) && at < best)
            {
                best = at;
                normal = (start + (way * at) - centre) / _skin;
            }
        }

        lambda = best;
        return best < float.PositiveInfinity;
    }

    private bool MeetCircle(Vector2 start, Vector2 way, out float lambda) =>
        First(way.LengthSquared(), Vector2.Dot(start, way), start.LengthSquared() - (_skin * _skin), out lambda);

    private bool MeetBall(Vector3 start, Vector3 way, out float lambda) =>
        First(way.LengthSquared(), Vector3.Dot(start, way), start.LengthSquared() - (_skin * _skin), out lambda);

    /// <summary>The first of the two points at which a line meets something round, if it lies ahead.</summary>
    private static bool First(float square, float half, float rest, out float lambda)
    {
        lambda = 0;
        var under = (half * half) - (square * rest);
        if (square <= 0 || under < 0) return false;
        lambda = (-half - MathF.Sqrt(under)) / square;
        return lambda >= 0;
    }
}
