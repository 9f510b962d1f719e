using System.Numerics;

namespace Varnok.Engine;

/// <summary>Something solid that cameras see: a model in a place, with a tint of its own.</summary>
public abstract class StageBody : Component
{
    /// <summary>A body whose alpha is lower isn't drawn at all, so that it hides nothing.</summary>
    public const float Faintest = 0.01f;

    private int _version = -1;
    private Model? _placed;

    /// <summary>Multiplies all colours; below an alpha of 1 the body is see-through.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Hides the body from all cameras; its object lives on.</summary>
    public bool IsVisible { get; set; } = true;

    public bool CastsShadow { get; set; } = true;

    /// <summary>Whether a camera saw the body, or its shadow, in the last picture.</summary>
    public bool IsSeen => SeenIn == World.Stage.Frame;

    internal abstract Model? Shown { get; }

    internal virtual ModelDetail ShownDetail => ModelDetail.Automatic;

    internal virtual string ShownParts => "";

    internal virtual Palette? ShownPalette => null;

    internal virtual Pose? ShownPose => null;

    /// <summary>The place in the world, as rows: x = dot(X, (corner, 1)).</summary>
    internal Vector4 X, Y, Z;

    /// <summary>A ball around the body in the world.</summary>
    internal Vector3 Middle;

    /// <summary>Of a ball around it.</summary>
    public float Radius { get; private set; }

    /// <summary>The height of its lowest place, at rest.</summary>
    internal float Lowest;

    /// <summary>The last picture in which it was seen, and where its pose lies in that one's list.</summary>
    internal long SeenIn;
    internal int PoseAt;

    /// <summary>Its place in the stage's list, or -1.</summary>
    internal int Number = -1;

    /// <summary>Row of its colours, and for which palettes that holds.</summary>
    internal int Row;
    internal int RowVersion = -1;

    private readonly ModelMesh?[] _meshes = new ModelMesh?[(int)ModelDetail.Distant + 1];
    private string _meshParts = "";
    private Model? _meshModel;

    /// <summary>The mesh that it shows, remembered because it is asked for in each frame.</summary>
    internal ModelMesh MeshWith(ModelDetail detail)
    {
        if (_meshModel != Shown || !ReferenceEquals(_meshParts, ShownParts))
        {
            (_meshModel, _meshParts) = (Shown, ShownParts);
            Array.Clear(_meshes);
        }

        return _meshes[(int)detail] ??= _meshModel!.Mesh(_meshParts, detail);
    }

    protected internal override void OnEnable() => World.Stage.Add(this);

    protected internal override void OnDisable() => World.Stage.Remove(this);

    /// <summary>Brings the place up to date; false if there is nothing to see.</summary>
    internal bool Place()
    {
        if (!IsVisible || Shown is not { } model) return false;
        // The version may grow only when the place is read, so that comes first.
        var world = Transform.World;
        if (_version == Transform.Version && _placed == model) return true;
        (_version, _placed) = (Transform.Version, model);
        X = new Vector4(world.M11, world.M21, world.M31, world.M41);
        Y = new Vector4(world.M12, world.M22, world.M32, world.M42);
        Z = new Vector4(world.M13, world.M23, world.M33, world.M43);
        Middle = Vector3.Transform((model.Low + model.High) / 2, world);
        Lowest = Middle.Y - Vector3.Dot(Vector3.Abs(Y.AsVector3()), (model.High - model.Low) / 2);
        var scale = MathF.Sqrt(MathF.Max(LengthOf(world.X), MathF.Max(LengthOf(world.Y), LengthOf(world.Z))));
        // A pose can carry limbs out of the box at rest.
        Radius = (model.High - model.Low).Length() / 2 * scale * (ShownPose == null ? 1 : 1.5f);
        return true;
    }

    private static float LengthOf(Vector4 axis) => axis.AsVector3().LengthSquared();
}
