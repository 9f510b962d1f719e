using System.Numerics;
using System.Runtime.CompilerServices;

namespace Varnok.Engine;

/// <summary>
/// What one frame shows, in the order in which it is drawn. Widgets write to it; its buffers are used again each frame,
/// so a steady frame allocates nothing.
/// </summary>
public sealed partial class DrawList(IImages images)
{
    private DrawVertex[] _vertices = new DrawVertex[4 * 1024];
    private DrawCommand[] _commands = new DrawCommand[32];
    private readonly List<DrawClip> _clips = [];
    private readonly List<int> _clipStack = [];
    private readonly List<float> _alphaStack = [];
    private int _vertexCount;
    private int _commandCount;
    private int _clip = -1;
    private float _alpha = 1;
    private Rect _visible;

    public IImages Images { get; } = images;

    /// <summary>Size of the drawn area in pixels.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>What the cameras of the three-dimensional scene see, below all this.</summary>
    public StageList Stage { get; } = new();

    public int QuadCount => _vertexCount / 4;
    public ReadOnlySpan<DrawVertex> Vertices => _vertices.AsSpan(0, _vertexCount);
    public ReadOnlySpan<DrawCommand> Commands => _commands.AsSpan(0, _commandCount);
    public DrawClip ClipAt(int index) => _clips[index];

    /// <summary>Empties the list for a new frame.</summary>
    public void Begin(Vector2 size)
    {
        Size = size;
        Frame++;
        _generation = Images.Generation;
        _vertexCount = 0;
        _commandCount = 0;
        _clips.Clear();
        _clipStack.Clear();
        _alphaStack.Clear();
        _clip = -1;
        _alpha = 1;
        _visible = new Rect(Vector2.Zero, size);
    }

    /// <summary>Draws a part (0 to 1, y up) of a picture into a rectangle; without a picture the colour alone.</summary>
    public void Quad(Sprite? sprite, in Matrix4x4 place, Rect rect, Rect part, Color tint, bool additive = false)
    {
        if (!TryRegion(sprite, place, rect.Size / part.Size, out var region)) return;
        var span = region.Max - region.Min;
        Add(region.Page, place, rect.Min, rect.Max, region.Min + (span * part.Min), region.Min + (span * part.Max), Pack(tint, additive));
    }

    /// <summary>Draws the whole picture into a rectangle.</summary>
    public void Quad(Sprite? sprite, in Matrix4x4 place, Rect rect, Color tint, bool additive = false) =>
        Quad(sprite, place, rect, new Rect(0, 0, 1, 1), tint, additive);

    /// <summary>Hides what follows outside a rounded rectangle; softness is the width of the fading rim.</summary>
    public void PushClip(in Matrix4x4 place, Rect rect, float radius = 0, float softness = 0)
    {
        var flat = new Matrix3x2(place.M11, place.M12, place.M21, place.M22, place.M41, place.M42);
        var bounds = Intersect(BoundsOf(place, rect.Min, rect.Max), _visible);
        if (!Matrix3x2.Invert(flat, out var inverse)) bounds = default;
        inverse *= Matrix3x2.CreateTranslation(-rect.Center);
        _clipStack.Add(_clip);
        _clip = _clips.Count;
        _visible = bounds;
        _clips.Add(new DrawClip(inverse, rect.Size * 0.5f, radius, softness, ScaleOf(place), bounds));
    }

    public void PopClip()
    {
        _clip = _clipStack[^1];
        _clipStack.RemoveAt(_clipStack.Count - 1);
        _visible = _clip < 0 ? new Rect(Vector2.Zero, Size) : _clips[_clip].Bounds;
    }

    /// <summary>Makes what follows fainter; nested values multiply.</summary>
    public void PushAlpha(float alpha)
    {
        _alphaStack.Add(_alpha);
        _alpha *= alpha;
    }

    public void PopAlpha()
    {
        _alpha = _alphaStack[^1];
        _alphaStack.RemoveAt(_alphaStack.Count - 1);
    }

    /// <summary>True if anything of the rectangle can be seen through the present clip.</summary>
    public bool Sees(in Matrix4x4 place, Rect rect) => BoundsOf(place, rect.Min, rect.Max).Overlaps(_visible);

    /// <summary>Pixels of a unit under a place.</summary>
    public static float ScaleOf(in Matrix4x4 place) => MathF.Sqrt(MathF.Abs((place.M11 * place.M22) - (place.M12 * place.M21)));

    private uint Pack(Color tint, bool additive)
    {
        var packed = new Color(tint.R, tint.G, tint.B, tint.A * _alpha).Packed;
        // Colour without cover adds up instead of hiding what lies below.
        return additive ? packed & 0xFFFFFF : packed;
    }

    private bool TryRegion(Sprite? sprite, in Matrix4x4 place, Vector2 size, out ImageRegion region)
    {
        if (sprite != null) return Images.Find(sprite, ScaleOf(place) * MathF.Max(size.X / sprite.Size.X, size.Y / sprite.Size.Y), out region);
        // Every shared page has a white spot in its corner, so a plain quad fits into any run on one.
        region = new ImageRegion(_commandCount == 0 ? 0 : Math.Max(0, _commands[_commandCount - 1].Page), White, White);
        return true;
    }

    /// <summary>Where the white spot of a page lies.</summary>
    internal static readonly Vector2 White = new(2);

    private void Add(int page, in Matrix4x4 place, Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        var origin = new Vector2(place.M41, place.M42);
        var right = new Vector2(place.M11, place.M12);
        var up = new Vector2(place.M21, place.M22);
        var a = origin + (right * min.X) + (up * min.Y);
        var b = origin + (right * max.X) + (up * min.Y);
        var c = origin + (right * max.X) + (up * max.Y);
        var d = origin + (right * min.X) + (up * max.Y);
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        if (high.X <= _visible.Min.X || high.Y <= _visible.Min.Y || low.X >= _visible.Max.X || low.Y >= _visible.Max.Y) return;
        var at = Reserve(page);
        at[0] = new DrawVertex(a, uvMin, color);
        at[1] = new DrawVertex(b, new Vector2(uvMax.X, uvMin.Y), color);
        at[2] = new DrawVertex(c, uvMax, color);
        at[3] = new DrawVertex(d, new Vector2(uvMin.X, uvMax.Y), color);
    }

    private static DrawVertex Corner(in Matrix4x4 place, Rect rect, ImageRegion region, Vector2 part, uint color)
    {
        var at = rect.Min + (rect.Size * part);
        return new DrawVertex(
            new Vector2((place.M11 * at.X) + (place.M21 * at.Y) + place.M41, (place.M12 * at.X) + (place.M22 * at.Y) + place.M42),
            region.Min + ((region.Max - region.Min) * part),
            color);
    }

    /// <summary>Room for one quad in a run of this page and the present clip.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Span<DrawVertex> Reserve(int page)
    {
        if (_vertexCount + 4 > _vertices.Length) Array.Resize(ref _vertices, _vertices.Length * 2);
        if (_commandCount > 0 && page > 0 && _commands[_commandCount - 1].Page == 0) _commands[_commandCount - 1].Page = page;
        if (_commandCount == 0 || _commands[_commandCount - 1].Page != page || _commands[_commandCount - 1].Clip != _clip)
        {
            if (_commandCount == _commands.Length) Array.Resize(ref _commands, _commands.Length * 2);
            _commands[_commandCount++] = new DrawCommand(page, _clip, QuadCount, 0);
        }

        _commands[_commandCount - 1].Count++;
        _vertexCount += 4;
        return _vertices.AsSpan(_vertexCount - 4, 4);
    }

    private static Vector2 Round(Vector2 at) => new(MathF.Round(at.X), MathF.Round(at.Y));

    private static Rect BoundsOf(in Matrix4x4 place, Vector2 min, Vector2 max)
    {
        var right = new Vector2(place.M11, place.M12);
        var up = new Vector2(place.M21, place.M22);
        var middle = new Vector2(place.M41, place.M42) + (right * ((min.X + max.X) / 2)) + (up * ((min.Y + max.Y) / 2));
        var reach = (Vector2.Abs(right) * ((max.X - min.X) / 2)) + (Vector2.Abs(up) * ((max.Y - min.Y) / 2));
        return new Rect(middle - reach, reach * 2);
    }

    private static Rect Intersect(Rect a, Rect b)
    {
        var min = Vector2.Max(a.Min, b.Min);
        return new Rect(min, Vector2.Max(Vector2.Min(a.Max, b.Max) - min, Vector2.Zero));
    }
}
