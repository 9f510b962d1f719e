using System.Numerics;

namespace Varnok.Engine;

public enum VerticalAlign
{
    Middle,
    Top,
    Bottom,
}

/// <summary>
/// A text on a rectangle, plain or with tags. It takes its look from a style of the theme, parts of which can be set
/// apart, and shrinks where it would leave its rectangle.
/// </summary>
public sealed class Text : Graphic, ILayoutSource
{
    private string _text = "";
    private string _styleName = "body";
    private TextStyle _style = Theme.Style("body");
    private TextLayout? _layout;
    private bool _isLaidOut;
    private Vector2 _box;
    private Outline? _outlined;
    private (Color Color, float Width) _outline;
    private TextLayout? _measured;
    private float _measuredWidth = -1;

    public Text()
    {
        // A caption must not steal the pointer from what it lies on.
        RaycastTarget = false;
    }

    /// <summary>What is written.</summary>
    public string Value
    {
        get => _text;
        set
        {
            value ??= "";
            if (_text == value) return;
            _text = value;
            Forget();
        }
    }

    /// <summary>Name of a text style of the theme; setting it drops what was set apart.</summary>
    [ContentKey("text style")]
    public string Style
    {
        get => _styleName;
        set
        {
            _styleName = value;
            Look = Theme.Style(value);
        }
    }

    /// <summary>The whole look at once.</summary>
    public TextStyle Look
    {
        get => _style;
        set
        {
            // A text that fades keeps its places.
            if (Solid(value) != Solid(_style)) Forget();
            _style = value;
        }
    }

    /// <summary>The letters' colour. Its alpha fades the whole text, outline included.</summary>
    public override Color Color { get => _style.Color; set => Look = _style with { Color = value }; }
    public float Size { get => _style.Size; set => Look = _style with { Size = value }; }
    public string Font { get => _style.Font; set => Look = _style with { Font = value }; }
    public bool Bold { get => _style.Bold; set => Look = _style with { Bold = value }; }
    public bool Italic { get => _style.Italic; set => Look = _style with { Italic = value }; }
    public bool Wrap { get => _style.Wrap; set => Look = _style with { Wrap = value }; }
    public bool Tags { get => _style.Tags; set => Look = _style with { Tags = value }; }
    public float LineSpacing { get => _style.LineSpacing; set => Look = _style with { LineSpacing = value }; }
    public TextAlign Align { get => _style.Align; set => Look = _style with { Align = value }; }
    public VerticalAlign VerticalAlign { get; set; }

    /// <summary>Shrinks the letters so that they stay inside the rectangle.</summary>
    public bool BestFit { get; set; } = true;

    /// <summary>The smallest size that fitting may choose.</summary>
    public float SmallestSize { get; set; } = 12;

    /// <summary>The text in lines and places, as it is drawn now. The next text takes its place in the same object.</summary>
    public TextLayout Layout
    {
        get
        {
            var box = Rect.Size;
            if (_layout != null && _isLaidOut && _box == box && !OutlineChanged()) return _layout;
            (_box, _isLaidOut) = (box, true);
            var style = Solid(_style);
            if (Outline != null) style = style with { Outline = Outline.Width, OutlineColor = Outline.Color };
            // A rectangle without a width is a mere point to write at.
            return _layout = BestFit && box.X >= 1 && box.Y >= 1
                ? TextLayout.Fit(_text, style, box, SmallestSize, _layout)
                : TextLayout.Build(_text, style, MathF.Max(box.X, 0), _layout);
        }
    }

    /// <summary>Upper left corner of the text in the rectangle's coordinates.</summary>
    public Vector2 Origin
    {
        get
        {
            var rect = Rect.Rect;
            var free = rect.Height - Layout.Size.Y;
            var down = VerticalAlign switch { VerticalAlign.Top => 0, VerticalAlign.Bottom => free, _ => free / 2 };
            return new Vector2(rect.Min.X + PointShift(rect.Width), rect.Max.Y - down);
        }
    }

    /// <summary>Takes over letters and colours of a style; size and place stay.</summary>
    public void Restyle(string style) => Look = Theme.Style(style) with { Size = Size, Align = Align, Wrap = Wrap };

    float ILayoutSource.PreferredWidth => MathF.Ceiling(Measure(0).Size.X);

    float ILayoutSource.PreferredHeight(float width) => MathF.Ceiling(Measure(_style.Wrap ? width : 0).Size.Y);

    /// <summary>Only the alpha: the letters themselves carry their colours.</summary>
    protected override Color Tint => StateTint * Color.White.WithAlpha(_style.Color.A);

    public override void Draw(DrawList list)
    {
        if (_text.Length == 0 || Tint.A <= 0) return;
        var place = Rect.World;
        if (!list.Sees(place, Rect.Rect) && Rect.Size is { X: >= 1, Y: >= 1 }) return;
        list.Text(Layout, place, Origin, Tint);
    }

    /// <summary>On a point, centred text lies around it and right-aligned text left of it.</summary>
    private float PointShift(float width) => width >= 1 ? 0 : _style.Align switch
    {
        TextAlign.Center => -Layout.Size.X / 2,
        TextAlign.Right => -Layout.Size.X,
        _ => 0,
    };

    private TextLayout Measure(float width)
    {
        if (_measured != null && _measuredWidth == width) return _measured;
        _measuredWidth = width;
        return _measured = TextLayout.Build(_text, _style, width, _measured);
    }

    private bool OutlineChanged()
    {
        var outline = Outline == null ? default : (Outline.Color, Outline.Width);
        if (_outlined == Outline && _outline == outline) return false;
        _outlined = Outline;
        _outline = outline;
        return true;
    }

    private static TextStyle Solid(in TextStyle style) => style.Color.A == 1 ? style : style with { Color = style.Color.WithAlpha(1) };

    private void Forget()
    {
        _isLaidOut = false;
        _measuredWidth = -1;
    }
}
