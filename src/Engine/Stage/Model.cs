using System.Collections.Concurrent;
using System.Numerics;

namespace Varnok.Engine;

/// <summary>A ready-made look of a model: colours, and the optional parts that show.</summary>
public sealed record ModelSkin(Palette Palette, string Parts);

/// <summary>
/// A body made of shapes, as its file in "models" describes it. It is shown by a <see cref="ModelRenderer"/>; all that show
/// the same parts share one mesh.
/// </summary>
public sealed class Model
{
    /// <summary>No corner can name more colours than this.</summary>
    internal const int MostColors = 64;

    private readonly ModelShape[] _shapes;
    private readonly ConcurrentDictionary<(string Parts, ModelDetail Detail), Lazy<ModelMesh>> _meshes = [];

    internal Model(string path, Skeleton skeleton, IEnumerable<ModelShape> shapes, KeyValuePair<string, Color>[] colors, string parts, Dictionary<string, ModelSkin> skins)
    {
        Path = path;
        Skeleton = skeleton;
        Colors = colors;
        StandardParts = parts;
        Skins = skins;
        _shapes = [.. shapes];
        Parts = [.. _shapes.Select(static shape => shape.Part).Where(static part => part.Length > 0).Distinct()];
        // Clothes may show nothing until a skin is asked for.
        var plain = With(parts);
        (Low, High) = MeshBuilder.BoxOf(plain.Count > 0 ? plain : [.. _shapes]);
    }

    public string Path { get; }
    public Skeleton Skeleton { get; }

    /// <summary>The colours by name, as they are without a palette.</summary>
    public IReadOnlyList<KeyValuePair<string, Color>> Colors { get; }

    /// <summary>Names of the optional parts.</summary>
    public IReadOnlyList<string> Parts { get; }

    /// <summary>The optional parts that show unless others are asked for, with blanks between them.</summary>
    public string StandardParts { get; }

    public IReadOnlyDictionary<string, ModelSkin> Skins { get; }

    /// <summary>The corners of the box around the model at rest, in its plain look.</summary>
    public Vector3 Low { get; }
    public Vector3 High { get; }

    /// <summary>The mesh with these optional parts, made when it is first asked for, by whichever thread.</summary>
    public ModelMesh Mesh(string parts, ModelDetail detail)
    {
        if (!_meshes.TryGetValue((parts, detail), out var made)) made = _meshes.GetOrAdd((parts, detail), new Lazy<ModelMesh>(() => Make(parts, detail)));
        return made.Value;
    }

    /// <summary>Lets other threads make the meshes of the usual look, which is wanted soon.</summary>
    internal void Prepare()
    {
        for (var detail = ModelDetail.Near; detail <= ModelDetail.Distant; detail++)
            ThreadPool.QueueUserWorkItem(static order => order.Model.TryMesh(order.Detail), (Model: this, Detail: detail), preferLocal: false);
    }

    /// <summary>A fault is told to whoever shows the model.</summary>
    private void TryMesh(ModelDetail detail)
    {
        try
        {
            Mesh(StandardParts, detail);
        }
        catch (FormatException)
        {
        }
    }

    private ModelMesh Make(string parts, ModelDetail detail)
    {
        WorkLog.Begin();
        var shapes = With(parts);
        if (detail != ModelDetail.Near) shapes.RemoveAll(static shape => shape.OnlyNear);
        var mesh = MeshBuilder.Build(shapes, (High - Low).Length() / 2, detail);
        WorkLog.End("makes the body of", Path);
        return mesh;
    }

    private List<ModelShape> With(string parts)
    {
        var shown = parts.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        foreach (var part in shown)
            if (!Parts.Contains(part)) Log.Error($"the model {Path} has no part '{part}'");
        return [.. _shapes.Where(shape => shape.Part.Length == 0 || shown.Contains(shape.Part))];
    }

    public override string ToString() => Path;

    /// <summary>A simple body, one unit across, in a colour that the renderer gives it.</summary>
    internal static Model Of(MeshShape shape) => new(
        shape.ToString(),
        new Skeleton([new Bone("body", -1, Vector3.Zero)]),
        [shape switch
        {
            MeshShape.Box => new BoxShape(Vector3.One, 0, Vector2.One, Vector2.Zero),
            MeshShape.Sphere => new BallShape(Vector3.One, 0, 1),
            _ => new TurnedShape([new(0, -0.5f), new(0.5f, -0.5f), new(0.5f, 0.5f), new(0, 0.5f)], 0),
        }],
        [new("body", Color.White)],
        "",
        []);
}
