using System.Diagnostics;

namespace Varnok.Engine;

/// <summary>
/// Pictures and glyphs in textures. They are made for the canvas's scale, and anew when it has settled after a resize or
/// when the pages are full of what nobody sees any more.
/// </summary>
internal sealed class TextureImages : IImages
{
    private const double SettleSeconds = 0.25;

    /// <summary>A small picture that is drawn far beyond its own size is light or haze, which needs no more pixels than this.</summary>
    private const float LargestEnlarged = 1024;

    private const long FramesBetweenCleanings = 600;

    private readonly SpriteStore _sprites;
    private readonly GlyphStore _glyphs;
    private float _scale;
    private float _wantedScale;
    private long _scaleChanged;
    private long _frame;
    private long _cleaned;

    public TextureImages()
    {
        _sprites = new SpriteStore(Pages);
        _glyphs = new GlyphStore(Pages);
    }

    public TexturePages Pages { get; } = new();

    public int Generation { get; private set; } = 1;

    public bool IsWaiting => _sprites.IsWaiting;

    /// <summary>True if this frame shows a gap where a picture belongs.</summary>
    public bool HasGaps => _sprites.HasGaps;

    /// <summary>Lets each frame wait for all of its pictures.</summary>
    public bool Waits
    {
        get => _sprites.Waits;
        set => _sprites.Waits = value;
    }

    public float Scale
    {
        get => _wantedScale;
        set
        {
            if (_wantedScale == value || value <= 0) return;
            _wantedScale = value;
            _scaleChanged = Stopwatch.GetTimestamp();
            if (_scale == 0) _scale = value;
        }
    }

    /// <summary>Between two frames: the only time at which regions may become void.</summary>
    public void BeginFrame()
    {
        _frame++;
        _sprites.BeginFrame();
        var settled = _wantedScale != _scale && (Waits || Stopwatch.GetElapsedTime(_scaleChanged).TotalSeconds >= SettleSeconds);
        // A screen that needs more than the usual room keeps it; cleaning again and again would not help.
        var crowded = Pages.IsCrowded && _frame - _cleaned >= FramesBetweenCleanings;
        if (!settled && !crowded) return;
        var factor = _wantedScale / _scale;
        _scale = _wantedScale;
        _cleaned = _frame;
        Generation++;
        WorkLog.Begin();
        _glyphs.Clear();
        Pages.Clear();
        _sprites.Renew(factor);
        WorkLog.End(settled ? "draws all pictures for another size" : "draws all pictures anew, as the pages are full");
    }

    public bool Find(Sprite sprite, float pixelsPerUnit, out ImageRegion region)
    {
        var scale = ScaleFor(pixelsPerUnit);
        var side = MathF.Max(sprite.Size.X, sprite.Size.Y);
        if (side < LargestEnlarged && scale > _scale) scale = MathF.Min(scale, MathF.Max(_scale, LargestEnlarged / side));
        return _sprites.Find(sprite, scale, out region);
    }

    public float GlyphScale(float pixelsPerUnit) => ScaleFor(pixelsPerUnit);

    public GlyphImage Glyph(FontFace face, ushort glyph, float pixels, float shift, float outline, bool slanted) =>
        _glyphs.Get(face, glyph, pixels, shift, outline, slanted);

    private float ScaleFor(float pixelsPerUnit)
    {
        if (_scale == 0) Scale = 1;
        return pixelsPerUnit > 0 ? ScaleSteps.For(pixelsPerUnit, _scale) : _scale;
    }
}
