using System.Numerics;

namespace Varnok.Engine;

/// <summary>A text in the world, around its object's place.</summary>
public sealed class WorldText : Component, IStagePicture
{
    /// <summary>The letters' images are made at this size, which is enough for a text that fills a third of the screen.</summary>
    private const float Pixels = 64;

    private TextLayout? _layout;
    private float _left;
    private string _value = "";
    private TextStyle _style = Theme.Style("badge") with { Align = TextAlign.Center, Wrap = false };

    public string Value
    {
        get => _value;
        set
        {
            if (_value == value) return;
            _value = value;
            _layout = null;
        }
    }

    [ContentKey("text style")]
    public string Style
    {
        get;
        set
        {
            field = value;
            _style = Theme.Style(value) with { Align = TextAlign.Center, Wrap = false };
            _layout = null;
        }
    } = "badge";

    /// <summary>Height of a line.</summary>
    public float Size { get; set; } = 0.5f;

    /// <summary>Multiplies the style's colours.</summary>
    public Color Color { get; set; } = Color.White;

    public Facing Facing { get; set; }

    Vector3 IStagePicture.Middle => Transform.Position;

    void IStagePicture.Draw(StageQuads quads)
    {
        if (_value.Length == 0 || Color.A <= 0) return;
        if (_layout is not { } layout)
        {
            _layout = layout = TextLayout.Build(_value, _style);
            // Lines without a given width may begin left of 0.
            _left = float.MaxValue;
            foreach (var line in layout.Lines) _left = MathF.Min(_left, line.Box.Min.X);
        }

        var pixels = layout.Pixels;
        pixels.Update(layout, quads.Images, Pixels / _style.Size);
        var (right, up) = PictureRenderer.AxesOf(Facing, Transform, quads);
        var scale = Size / _style.Size / pixels.Made;
        var size = layout.Size * pixels.Made;
        var origin = Transform.Position - (right * scale * ((_left * pixels.Made) + (size.X / 2))) + (up * scale * (size.Y / 2));
        var outline = StageQuads.Pack(_style.OutlineColor * Color, false);
        for (var i = 0; i < pixels.Rim.Length; i++) Letter(quads, layout, pixels.Rim[i], i, origin, right * scale, up * scale, outline);
        for (var i = 0; i < pixels.Fill.Length; i++) Letter(quads, layout, pixels.Fill[i], i, origin, right * scale, up * scale, StageQuads.Pack(layout.Glyphs[i].Color * Color, false));
    }

    protected internal override void OnEnable() => World.Stage.Add(this);

    protected internal override void OnDisable() => World.Stage.Remove(this);

    private static void Letter(StageQuads quads, TextLayout layout, in GlyphImage image, int number, Vector3 origin, Vector3 right, Vector3 up, uint color)
    {
        if (image.Box.Width <= 0) return;
        var at = layout.Glyphs[number].At * layout.Pixels.Made;
        var (min, max) = (at + image.Box.Min, at + image.Box.Max);
        quads.Add(image.Region.Page, To(min.X, min.Y), To(max.X, min.Y), To(max.X, max.Y), To(min.X, max.Y), image.Region.Min, image.Region.Max, color, color);

        Vector3 To(float x, float y) => origin + (right * x) + (up * y);
    }
}
