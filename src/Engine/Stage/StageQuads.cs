using System.Numerics;
using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>A corner of a picture in the world: place, pixel of the page, premultiplied colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct StagePoint(Vector3 Position, Vector2 Texture, uint Color);

/// <summary>Something flat in the world: sparks, a line, a sign. What is farther from the camera is drawn first.</summary>
public interface IStagePicture
{
    /// <summary>Where it is, for the order.</summary>
    Vector3 Middle { get; }

    void Draw(StageQuads quads);
}

/// <summary>The flat pictures that one camera sees, in the order in which they are drawn. They use the interface's pages.</summary>
public sealed class StageQuads
{
    private bool _isNew;
    private readonly List<(int Page, int First, int Count)> _runs = [];
    private StagePoint[] _points = new StagePoint[6 * 64];
    private IImages _images = new NoImages();
    private int _count;

    /// <summary>The camera's place and its axes in the world.</summary>
    public Vector3 Eye { get; private set; }
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }
    public Vector3 Ahead { get; private set; }

    /// <summary>Six points a quad: two triangles.</summary>
    public ReadOnlySpan<StagePoint> Points => _points.AsSpan(0, _count);
    public ReadOnlySpan<(int Page, int First, int Count)> Runs => CollectionsMarshal.AsSpan(_runs);
    internal IImages Images => _images;

    internal void Begin(IImages images)
    {
        _images = images;
        _count = 0;
        _runs.Clear();
    }

    internal void LookFrom(Camera camera)
    {
        // Each camera has runs of its own.
        _isNew = true;
        var turn = camera.Transform.Rotation;
        Eye = camera.Transform.Position;
        (Right, Up, Ahead) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn), Vector3.Transform(Vector3.UnitZ, turn));
    }

    /// <summary>A picture around a place; the axes lead from its middle to its right and upper side.</summary>
    public void Quad(Sprite? sprite, Vector3 middle, Vector3 right, Vector3 up, Color tint, bool additive = false) =>
        Quad(sprite, middle - right - up, middle + right - up, middle + right + up, middle - right + up, tint, tint, 0, 1, additive);

    /// <summary>A picture between four corners, from the lower left against the clock: its part from left to right, with a colour at either side.</summary>
    public void Quad(Sprite? sprite, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color left, Color right, float from, float to, bool additive)
    {
        var region = new ImageRegion(0, DrawList.White, DrawList.White);
        if (sprite != null && !_images.Find(sprite, 0, out region)) return;
        var span = region.Max - region.Min;
        var low = new Vector2(region.Min.X + (span.X * from), region.Min.Y);
        var high = new Vector2(region.Min.X + (span.X * to), region.Max.Y);
        Add(region.Page, a, b, c, d, low, high, Pack(left, additive), Pack(right, additive));
    }

    internal void Add(int page, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector2 low, Vector2 high, uint left, uint right)
    {
        if (_count + 6 > _points.Length) Array.Resize(ref _points, _points.Length * 2);
        // Plain quads need only a white spot, which every shared page has.
        if (!_isNew && _runs.Count > 0 && _runs[^1] is var run && (run.Page == page || (page == 0 && run.Page > 0) || (run.Page == 0 && page > 0))) _runs[^1] = (Math.Max(page, run.Page), run.First, run.Count + 6);
        else _runs.Add((page, _count, 6));
        _isNew = false;
        var at = _points.AsSpan(_count, 6);
        at[0] = new StagePoint(a, low, left);
        at[1] = new StagePoint(b, new Vector2(high.X, low.Y), right);
        at[2] = new StagePoint(c, high, right);
        (at[3], at[4]) = (at[0], at[2]);
        at[5] = new StagePoint(d, new Vector2(low.X, high.Y), left);
        _count += 6;
    }

    /// <summary>Colour without cover adds up instead of hiding what lies behind.</summary>
    internal static uint Pack(Color color, bool additive) => additive ? color.Packed & 0xFFFFFF : color.Packed;
}
