using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Something made of single pieces, such as a wall of bricks: those near a hit fall out, and those above that nothing carries
/// any more. The rest comes down when the whole thing breaks.
/// </summary>
public class Crumbling : VelmoreBase, IFractured, ISubscriber
{
    /// <summary>How far a hit reaches, for each unit of its force.</summary>
    private const float ReachOfForce = 1 / 900f;

    private const float SpeedOfForce = 1 / 250f;
    private const float Weight = 3;

    /// <summary>Its children are the pieces.</summary>
    public SceneObject? pieces;

    private readonly List<Piece> _standing = [];
    private readonly List<Piece> _free = [];

    private sealed record Piece(SceneObject Object, Vector3 Position, Quaternion Rotation, int Layer);

    public int Id => GetComponent<ICrashable>()?.Id ?? -1;
    public string Name => Object.Name;

    public void Explode(Vector3 point, float force) => Explode(point, force, force * ReachOfForce, sound: false, explosionPrefabs: false, alsoFree: false, checkStructure: true);

    /// <summary>At least the nearest piece falls. What lies about already is pushed, too, if wanted.</summary>
    public void Explode(Vector3 point, float force, float radius, bool sound, bool explosionPrefabs, bool alsoFree, bool checkStructure)
    {
        if (sound) GetComponent<ISoundSettings>()?.Play(EffectTarget.Destroy);
        if (explosionPrefabs) GetComponent<IEffectSettings>()?.Play(EffectTarget.Destroy, point, Transform.Rotation);
        var lying = _free.ToArray();
        foreach (var piece in _standing.OrderBy(piece => Distance(piece, point)).Where((piece, i) => i == 0 || Distance(piece, point) < radius).ToArray()) Loosen(piece, point, force);
        if (alsoFree)
            foreach (var piece in lying)
                if (Distance(piece, point) < radius) Push(piece, point, force);
        if (!checkStructure) return;
        while (_standing.Find(piece => !IsCarried(piece)) is { } hanging) Loosen(hanging, hanging.Object.Transform.Position, 0);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Destroy) return;
        foreach (var piece in _standing.ToArray()) Loosen(piece, Transform.Position, 500);
    }

    protected override void OnStart()
    {
        foreach (var child in pieces?.Children.ToArray() ?? []) _standing.Add(new Piece(child, child.Transform.LocalPosition, child.Transform.LocalRotation, child.Layer));
        (GetComponent<ICrashable>() as ISender)?.AddSubscriber(this);
        if (Id != -1) ExtensionsBase.Instance<IFracturedContainer>(StaticType.FracturedContainer)?.AddFracturedObject(this);
    }

    /// <summary>Whoever makes it whole again shows it again.</summary>
    protected override void OnEnable()
    {
        foreach (var piece in _free)
        {
            if (!piece.Object.Exists()) continue;
            piece.Object.GetComponent<Body>()?.DestroyComponent();
            piece.Object.SetParent(pieces, keepWorld: false);
            (piece.Object.Transform.LocalPosition, piece.Object.Transform.LocalRotation) = (piece.Position, piece.Rotation);
            piece.Object.SetLayer(piece.Layer);
            _standing.Add(piece);
        }

        _free.Clear();
    }

    private static float Distance(Piece piece, Vector3 point) => Vector3.Distance(piece.Object.Transform.Position, point);

    /// <summary>It stands on the ground, or another one lies right below.</summary>
    private bool IsCarried(Piece piece)
    {
        var size = piece.Object.Transform.LocalScale;
        return piece.Position.Y < size.Y || _standing.Exists(other => other != piece && MathF.Abs(piece.Position.Y - other.Position.Y - size.Y) < size.Y / 2
            && MathF.Abs(piece.Position.X - other.Position.X) < (size.X + other.Object.Transform.LocalScale.X) / 2);
    }

    private void Loosen(Piece piece, Vector3 point, float force)
    {
        _standing.Remove(piece);
        _free.Add(piece);
        piece.Object.SetParent(null);
        if (World.Layers.Has("Parallel")) piece.Object.SetLayer(World.Layers.Index("Parallel"));
        piece.Object.GetOrAdd<Body>().Mass = Weight;
        Push(piece, point, force);
    }

    private void Push(Piece piece, Vector3 point, float force)
    {
        var way = piece.Object.Transform.Position - point;
        if (way == Vector3.Zero || force <= 0) return;
        piece.Object.GetComponent<Body>()?.AddForce((Vector3.Normalize(way) + World.Random.InBall()) * force * SpeedOfForce, ForceKind.VelocityChange);
    }
}
