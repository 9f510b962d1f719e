using System.Numerics;

namespace Varnok.Engine;

/// <summary>What the three-dimensional scene shows: its cameras, its light and its bodies. It lies below the interface.</summary>
public sealed class Stage(World world)
{
    private readonly List<Camera> _cameras = [];
    private readonly List<StageBody> _bodies = [];
    private readonly List<ModelRenderer> _carriers = [];
    private readonly List<IStagePicture> _pictures = [];
    private readonly StageWriter _writer = new();

    /// <summary>The camera whose picture fills the window: the last one that clears it. Without any nothing of the stage is drawn.</summary>
    public Camera? Camera
    {
        get
        {
            for (var i = _cameras.Count - 1; i >= 0; i--)
                if (_cameras[i].Clears is CameraClear.Sky or CameraClear.Color) return _cameras[i];
            return _cameras.Count > 0 ? _cameras[^1] : null;
        }
    }

    /// <summary>All cameras in the order in which they draw.</summary>
    public IReadOnlyList<Camera> Cameras => _cameras;

    public DirectionalLight? Light { get; internal set; }

    public Fog? Fog { get; internal set; }

    /// <summary>Draws as plainly and fast as it goes, for frames that nobody looks at closely.</summary>
    public bool IsDraft { get; set; }

    /// <summary>0 draws plainly and fast, 2 as beautifully as it goes: the level that the player has chosen for the window.</summary>
    public int Quality => IsDraft ? 0 : world.Window.Quality;

    public IReadOnlyList<StageBody> Bodies => _bodies;

    /// <summary>Flat things: sparks, lines, texts.</summary>
    public IReadOnlyList<IStagePicture> Pictures => _pictures;

    /// <summary>The nearest body under a pixel of the window; each counts as the box around it.</summary>
    public SceneObject? Hit(Vector2 pixel)
    {
        if (Camera is not { } camera) return null;
        var (start, way) = camera.LineThrough(pixel);
        SceneObject? found = null;
        var nearest = float.MaxValue;
        foreach (var body in _bodies)
        {
            if (!body.IsVisible || body.Shown is not { } model || !camera.Mask.Has(body.Object.Layer)) continue;
            if (!Matrix4x4.Invert(body.Transform.World, out var toBody)) continue;
            if (!Meets(Vector3.Transform(start, toBody), Vector3.TransformNormal(way, toBody), model.Low, model.High, out var at) || at >= nearest) continue;
            (found, nearest) = (body.Object, at);
        }

        return found;
    }

    /// <summary>Where a line enters a box, as a share of its way.</summary>
    private static bool Meets(Vector3 start, Vector3 way, Vector3 low, Vector3 high, out float enter)
    {
        enter = 0;
        var leave = 1f;
        for (var axis = 0; axis < 3; axis++)
        {
            var (a, b) = ((low[axis] - start[axis]) / way[axis], (high[axis] - start[axis]) / way[axis]);
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }

        return enter <= leave;
    }

    /// <summary>Makes the meshes of all bodies on all cores, so that the first picture of a new scene need not.</summary>
    internal void MakeMeshes() => MakeMeshes([.. LooksOf(_bodies)]);

    /// <summary>The models of some bodies, each with the parts in which it is worn.</summary>
    internal static IEnumerable<(Model Model, string Parts)> LooksOf(IEnumerable<StageBody> bodies) =>
        bodies.Where(static body => body.Shown != null).Select(static body => (body.Shown!, body.ShownParts)).Distinct();

    internal static void MakeMeshes(IEnumerable<(Model Model, string Parts)> looks) =>
        Parallel.ForEach(looks, static look =>
        {
            for (var detail = ModelDetail.Near; detail <= ModelDetail.Distant; detail++) look.Model.Mesh(look.Parts, detail);
        });

    /// <summary>Writes down what all cameras see now.</summary>
    internal void Write(StageList list, IImages images, Vector2 size)
    {
        Frame++;
        list.Quads.Begin(images);
        _writer.Write(this, list, size);
    }

    /// <summary>How often the stage was drawn.</summary>
    internal long Frame { get; private set; }

    /// <summary>Carries along what rides on bones, once the bodies have taken their poses.</summary>
    internal void FollowBones()
    {
        foreach (var carrier in _carriers) carrier.Follow();
    }

    internal void Add(Camera camera)
    {
        _cameras.Add(camera);
        SortCameras();
    }

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    /// <summary>Insertion sort: few cameras, and equals keep their order.</summary>
    internal void SortCameras()
    {
        for (var i = 1; i < _cameras.Count; i++)
            for (var at = i; at > 0 && _cameras[at - 1].Depth > _cameras[at].Depth; at--) (_cameras[at - 1], _cameras[at]) = (_cameras[at], _cameras[at - 1]);
    }

    internal void Add(StageBody body)
    {
        body.Number = _bodies.Count;
        _bodies.Add(body);
    }

    /// <summary>The last one takes the place, so that a crowd that leaves costs no more than one that comes.</summary>
    internal void Remove(StageBody body)
    {
        if (body.Number < 0) return;
        var last = _bodies[^1];
        (_bodies[body.Number], last.Number) = (last, body.Number);
        _bodies.RemoveAt(_bodies.Count - 1);
        body.Number = -1;
    }

    internal void Add(IStagePicture picture) => _pictures.Add(picture);

    internal void Remove(IStagePicture picture) => _pictures.Remove(picture);

    internal void AddCarrier(ModelRenderer carrier)
    {
        if (!_carriers.Contains(carrier)) _carriers.Add(carrier);
    }

    internal void RemoveCarrier(ModelRenderer carrier) => _carriers.Remove(carrier);
}
