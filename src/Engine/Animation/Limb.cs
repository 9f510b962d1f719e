using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// An arm or a leg that can reach for a place: two bones that bend between them, or a single one that stretches, as simple
/// models have it.
/// </summary>
internal sealed class Limb
{
    private const float ShortestStretch = 0.55f;
    private const float LongestStretch = 1.2f;

    private readonly int _upper;
    private readonly int _lower;
    private readonly int _end;
    private readonly int _carrier;
    private readonly Vector3 _start;
    private readonly Vector3 _joint;
    private readonly Vector3 _bend;

    private Limb(Skeleton skeleton, IkGoal goal, int upper, int lower, int end, Vector3 place)
    {
        Name = BoneNames.Limbs[(int)goal].End;
        IsLeg = goal is IkGoal.LeftFoot or IkGoal.RightFoot;
        Place = place;
        (_upper, _lower, _end) = (upper, lower, end);
        _carrier = skeleton.Bones[upper].Parent;
        _start = skeleton.Bones[upper].Place;
        _joint = lower < 0 ? place : skeleton.Bones[lower].Place;

        // Knees bend forward, elbows back and a little out.
        _bend = IsLeg ? Vector3.UnitZ : Vector3.Normalize(new Vector3(goal == IkGoal.LeftHand ? -0.4f : 0.4f, -0.3f, -1));
    }

    public string Name { get; }
    public bool IsLeg { get; }

    /// <summary>Where the end is at rest, in the model's space.</summary>
    public Vector3 Place { get; }

    public static Limb? Of(Skeleton skeleton, IkGoal goal)
    {
        var names = BoneNames.Limbs[(int)goal];
        var (upper, lower, end) = (skeleton.Find(names.Upper), skeleton.Find(names.Lower), skeleton.Find(names.End));
        if (upper < 0) return null;
        if (lower >= 0 && end >= 0) return new Limb(skeleton, goal, upper, lower, end, skeleton.Bones[end].Place);
        return skeleton.FindSocket(names.End) is >= 0 and var socket ? new Limb(skeleton, goal, upper, lower, -1, skeleton.Sockets[socket].Place) : null;
    }

    /// <summary>A place of the model at rest, carried along by the bone on which the limb sits.</summary>
    public Vector3 FromCarrier(Pose pose, Vector3 place) =>
        _carrier < 0 ? place : pose.Places[_carrier] + Vector3.Transform(place - pose.Skeleton.Bones[_carrier].Place, pose.Turns[_carrier]);

    /// <summary>How the bone is turned on which the limb sits.</summary>
    public Quaternion CarrierTurn(Pose pose) => _carrier < 0 ? Quaternion.Identity : pose.Turns[_carrier];

    /// <summary>Where the end is now, in the model's space.</summary>
    public Vector3 End(Pose pose)
    {
        if (_end >= 0) return pose.Places[_end];
        var bone = _lower >= 0 ? _lower : _upper;
        return pose.Places[bone] + Vector3.Transform((Place - pose.Skeleton.Bones[bone].Place) * pose.Bones[bone].Scale, pose.Turns[bone]);
    }

    /// <summary>How the end is turned now, in the model's space.</summary>
    public Quaternion Turn(Pose pose) => pose.Turns[_end >= 0 ? _end : _lower >= 0 ? _lower : _upper];

    /// <summary>
    /// Turns the limb's bones so that its end comes to a place of the model's space, and the end itself if it has a turn.
    /// The pose has to be applied afterwards.
    /// </summary>
    public void Reach(Pose pose, Vector3 target, Quaternion? turn = null)
    {
        var carrier = CarrierTurn(pose);
        var start = pose.Places[_upper];
        var way = target - start;
        var distance = way.Length();
        if (distance < 1e-4f) return;
        way /= distance;
        var axis = Across(way, Vector3.Transform(_bend, carrier));
        var restAxis = Across(Vector3.Normalize(Place - _start), _bend);
        if (_lower < 0)
        {
            // Only its length changes, so a limb that hangs aslant takes another direction as it stretches.
            var rest = Place - _start;
            var aslant = (rest.X * rest.X) + (rest.Z * rest.Z);
            var stretch = Math.Clamp(MathF.Sqrt(MathF.Max(0, (distance * distance) - aslant)) / MathF.Abs(rest.Y), ShortestStretch, LongestStretch);
            pose.Bones[_upper].Turn = Quaternion.Inverse(carrier) * Between(rest with { Y = rest.Y * stretch }, restAxis, way, axis);
            pose.Bones[_upper].Scale.Y = stretch;
            return;
        }

        var (upper, lower) = (Vector3.Distance(_joint, _start), Vector3.Distance(Place, _joint));
        distance = Math.Clamp(distance, MathF.Abs(upper - lower) + 1e-4f, (upper + lower) * 0.9995f);
        var along = ((upper * upper) + (distance * distance) - (lower * lower)) / (2 * distance);
        var aside = MathF.Sqrt(MathF.Max(0, (upper * upper) - (along * along)));
        var joint = (way * along) + (Vector3.Cross(way, axis) * aside);
        var upperTurn = Between(_joint - _start, restAxis, joint, axis);
        var lowerTurn = Between(Place - _joint, restAxis, (way * distance) - joint, axis);
        pose.Bones[_upper].Turn = Quaternion.Inverse(carrier) * upperTurn;
        pose.Bones[_lower].Turn = Quaternion.Inverse(upperTurn) * lowerTurn;
        if (turn is { } wanted && _end >= 0) pose.Bones[_end].Turn = Quaternion.Inverse(lowerTurn) * wanted;
    }

    /// <summary>The hinge about which a limb bends: at right angles to its way, so that cross(way, hinge) points to the bend.</summary>
    private static Vector3 Across(Vector3 way, Vector3 bend)
    {
        var axis = Vector3.Cross(bend, way);
        if (axis.LengthSquared() < 1e-8f) axis = Vector3.Cross(MathF.Abs(way.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY, way);
        return Vector3.Normalize(axis);
    }

    /// <summary>The turn that takes one way and hinge to another.</summary>
    private static Quaternion Between(Vector3 fromWay, Vector3 fromAxis, Vector3 toWay, Vector3 toAxis)
    {
        return Frame(toWay, toAxis) * Quaternion.Inverse(Frame(fromWay, fromAxis));

        static Quaternion Frame(Vector3 way, Vector3 axis)
        {
            way = Vector3.Normalize(way);
            axis = Vector3.Normalize(axis - (way * Vector3.Dot(way, axis)));
            var third = Vector3.Cross(axis, way);
            return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
                axis.X, axis.Y, axis.Z, 0, way.X, way.Y, way.Z, 0, third.X, third.Y, third.Z, 0, 0, 0, 0, 1));
        }
    }
}
