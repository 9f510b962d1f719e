using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// A joint of a model: where it sits while the model stands at rest, in the model's own space. At rest no bone is turned,
/// so a clip's turns are about the model's axes.
/// </summary>
/// <param name="Parent">Number of the bone that carries this one, or -1. It comes earlier in the list.</param>
public readonly record struct Bone(string Name, int Parent, Vector3 Place);

/// <summary>A place on a bone where something can be held or worn, in the model's space at rest.</summary>
public readonly record struct Socket(string Name, int Bone, Vector3 Place, Quaternion Turn);

/// <summary>The bones of a model. Those with the same bones are equal, so that models share what is worked out for one.</summary>
public sealed class Skeleton : IEquatable<Skeleton>
{
    public const int MostBones = 64;

    private readonly Bone[] _bones;
    private readonly Socket[] _sockets;
    private readonly Limb?[] _limbs;
    private readonly int _hash;

    public Skeleton(IEnumerable<Bone> bones, IEnumerable<Socket>? sockets = null)
    {
        _bones = [.. bones];
        _sockets = [.. sockets ?? []];
        if (_bones.Length > MostBones) throw new ArgumentException($"a skeleton has at most {MostBones} bones");
        for (var i = 0; i < _bones.Length; i++)
            if (_bones[i].Parent >= i) throw new ArgumentException($"bone '{_bones[i].Name}' comes before the one that carries it");
        foreach (var bone in _bones) _hash = HashCode.Combine(_hash, bone);
        _limbs = [.. Enum.GetValues<IkGoal>().Select(goal => Limb.Of(this, goal))];
        if (_limbs[0] is { } leg) LegLength = _bones[Find(BoneNames.Limbs[0].Upper)].Place.Y - leg.Place.Y;
    }

    public ReadOnlySpan<Bone> Bones => _bones;
    public ReadOnlySpan<Socket> Sockets => _sockets;

    /// <summary>Arms and legs by <see cref="IkGoal"/>; null where the model has none.</summary>
    internal ReadOnlySpan<Limb?> Limbs => _limbs;

    /// <summary>From the hip to the ankle; 0 for what has no legs.</summary>
    internal float LegLength { get; }

    /// <summary>Number of a bone, or -1.</summary>
    public int Find(string name)
    {
        for (var i = 0; i < _bones.Length; i++)
            if (_bones[i].Name == name) return i;
        return -1;
    }

    /// <summary>Number of a socket, or -1.</summary>
    public int FindSocket(string name)
    {
        for (var i = 0; i < _sockets.Length; i++)
            if (_sockets[i].Name == name) return i;
        return -1;
    }

    /// <summary>True if there is a bone or socket of this name.</summary>
    public bool Has(string name) => Find(name) >= 0 || FindSocket(name) >= 0;

    public bool Equals(Skeleton? other) =>
        ReferenceEquals(this, other) || (other != null && _hash == other._hash && _bones.AsSpan().SequenceEqual(other._bones) && _sockets.AsSpan().SequenceEqual(other._sockets));

    public override bool Equals(object? obj) => Equals(obj as Skeleton);

    public override int GetHashCode() => _hash;
}
