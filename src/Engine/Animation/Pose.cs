using System.Numerics;
using System.Runtime.CompilerServices;

namespace Varnok.Engine;

/// <summary>How a bone stands off its place at rest, seen from the bone that carries it.</summary>
public struct BonePose
{
    public static readonly BonePose Rest = new() { Turn = Quaternion.Identity, Scale = Vector3.One };

    public Quaternion Turn;
    public Vector3 Move;

    /// <summary>Stretches the bone's own shapes and the way to the bones that it carries, not those themselves.</summary>
    public Vector3 Scale;
}

/// <summary>
/// How a model stands at this moment. Whoever moves the model writes <see cref="Bones"/> and then calls
/// <see cref="Apply"/>; whoever draws it reads <see cref="Rows"/>.
/// </summary>
public sealed class Pose
{
    private readonly BonePose[] _bones;
    private readonly Vector3[] _places;
    private readonly Quaternion[] _turns;
    private readonly Vector4[] _rows;

    public Pose(Skeleton skeleton)
    {
        Skeleton = skeleton;
        var count = skeleton.Bones.Length;
        _bones = new BonePose[count];
        _places = new Vector3[count];
        _turns = new Quaternion[count];
        _rows = new Vector4[count * 3];
        Array.Fill(_bones, BonePose.Rest);
        Apply();
    }

    public Skeleton Skeleton { get; }

    /// <summary>Each bone as seen from the one that carries it.</summary>
    public Span<BonePose> Bones => _bones;

    /// <summary>
    /// Three rows for each bone: they take a corner of the model at rest to where the bone has carried it, still in the
    /// model's space: x = dot(row0, (corner, 1)), and so on.
    /// </summary>
    public ReadOnlySpan<Vector4> Rows => _rows;

    /// <summary>Where the joints are now, in the model's space.</summary>
    public ReadOnlySpan<Vector3> Places => _places;

    /// <summary>How the bones are turned now, in the model's space.</summary>
    public ReadOnlySpan<Quaternion> Turns => _turns;

    /// <summary>Grows with each change: tells whoever keeps something that rides on a bone.</summary>
    public int Version { get; private set; }

    /// <summary>A socket's place and turn now, in the model's space.</summary>
    public (Vector3 Place, Quaternion Turn) At(in Socket socket)
    {
        var offset = (socket.Place - Skeleton.Bones[socket.Bone].Place) * _bones[socket.Bone].Scale;
        return (_places[socket.Bone] + Vector3.Transform(offset, _turns[socket.Bone]), _turns[socket.Bone] * socket.Turn);
    }

    /// <summary>Works out places, turns and rows from <see cref="Bones"/>.</summary>
    public void Apply()
    {
        var skeleton = Skeleton.Bones;
        for (var i = 0; i < _bones.Length; i++)
        {
            ref readonly var rest = ref skeleton[i];
            ref readonly var bone = ref _bones[i];
            if (rest.Parent < 0)
            {
                _turns[i] = bone.Turn;
                _places[i] = rest.Place + bone.Move;
            }
            else
            {
                var offset = (rest.Place - skeleton[rest.Parent].Place + bone.Move) * _bones[rest.Parent].Scale;
                _turns[i] = _turns[rest.Parent] * bone.Turn;
                _places[i] = _places[rest.Parent] + Vector3.Transform(offset, _turns[rest.Parent]);
            }

            WriteRows(ref _rows[i * 3], _turns[i], bone.Scale, _places[i], rest.Place);
        }

        Version++;
    }

    /// <summary>
    /// Stands as somebody else does: each bone takes the place of the other's that is named for it. One without a number
    /// stays where the bone that carries it would leave it.
    /// </summary>
    internal void Wear(Pose wearer, ReadOnlySpan<int> bones)
    {
        for (var i = 0; i < _bones.Length; i++)
        {
            ref readonly var rest = ref Skeleton.Bones[i];
            if (bones[i] >= 0)
            {
                var other = wearer.Skeleton.Bones[bones[i]];
                _bones[i].Scale = wearer._bones[bones[i]].Scale;
                _turns[i] = wearer._turns[bones[i]];
                _places[i] = wearer._places[bones[i]] + Vector3.Transform((rest.Place - other.Place) * _bones[i].Scale, _turns[i]);
            }
            else if (rest.Parent >= 0)
            {
                var offset = (rest.Place - Skeleton.Bones[rest.Parent].Place) * _bones[rest.Parent].Scale;
                (_turns[i], _places[i]) = (_turns[rest.Parent], _places[rest.Parent] + Vector3.Transform(offset, _turns[rest.Parent]));
            }

            WriteRows(ref _rows[i * 3], _turns[i], _bones[i].Scale, _places[i], rest.Place);
        }

        Version++;
    }

    /// <summary>Corner - rest place, stretched, turned, moved to the new place: as one matrix.</summary>
    private static void WriteRows(ref Vector4 rows, Quaternion turn, Vector3 scale, Vector3 place, Vector3 rest)
    {
        float x2 = turn.X + turn.X, y2 = turn.Y + turn.Y, z2 = turn.Z + turn.Z;
        float xx = turn.X * x2, yy = turn.Y * y2, zz = turn.Z * z2;
        float xy = turn.X * y2, xz = turn.X * z2, yz = turn.Y * z2;
        float wx = turn.W * x2, wy = turn.W * y2, wz = turn.W * z2;
        var x = new Vector3(1 - yy - zz, xy - wz, xz + wy) * scale;
        var y = new Vector3(xy + wz, 1 - xx - zz, yz - wx) * scale;
        var z = new Vector3(xz - wy, yz + wx, 1 - xx - yy) * scale;
        rows = new Vector4(x, place.X - Vector3.Dot(x, rest));
        Unsafe.Add(ref rows, 1) = new Vector4(y, place.Y - Vector3.Dot(y, rest));
        Unsafe.Add(ref rows, 2) = new Vector4(z, place.Z - Vector3.Dot(z, rest));
    }
}
