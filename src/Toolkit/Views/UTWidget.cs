using System.Numerics;
using Varnok.Engine;

namespace UTTools;

/// <summary>How a widget would show a new value; for whoever animates it.</summary>
public enum WidgetAnimation
{
    None = 0,
    Typing = 1,
    Alpha = 2,
    Scale = 3,
    Rotation = 4,
    ValueIncrement = 5,
    Fill = 6,
}

/// <summary>A picture or a text of a view, found by the name of its object.</summary>
public sealed class UTWidget
{
    public const int DEFAULT_ANIMATION_SPEED = 10;
    public const float DEFAULT_ANIMATION_TIME = 0.5f;

    private string? _key = "";
    private float _time;

    public UTWidget(Image image) => Image = image;

    public UTWidget(Text text) => Text = text;

    public Text? Text { get; set; }
    public Image? Image { get; set; }
    public bool IsText => Text != null;
    public bool IsImage => Image != null;

    /// <summary>The element itself, whichever kind it is.</summary>
    public Graphic Widget => (Graphic?)Text ?? Image!;

    public RectTransform Rect => Widget.Rect;
    public string Name => Widget.Object.Name;

    public WidgetAnimation Anim { get; set; }
    public int Speed { get; set; }
    public bool AlwaysAnimate { get; set; }

    /// <summary>Seconds; half a second where neither time nor speed was set.</summary>
    public float Time
    {
        get => _time == 0 && Speed == 0 ? _time = DEFAULT_ANIMATION_TIME : _time;
        set => _time = value;
    }

    /// <summary>The text that was last given.</summary>
    public string Key => _key ??= TextValue;

    /// <summary>The text that shows.</summary>
    public string TextValue => Text?.Value ?? "component is not of type Text";

    /// <summary>The part that shows of a picture that is filled, 0 to 1.</summary>
    public float Fill
    {
        get => Image is { Type: ImageType.Filled } ? Image.FillAmount : 0;
        set
        {
            if (Image is { Type: ImageType.Filled }) Image.FillAmount = value;
            else UTDebug.Warning(DebugType.Widget, "{0} is no filled picture", Name);
        }
    }

    public Color Color { get => Widget.Color; set => SetColor(value, true); }
    public float Alpha { get => Widget.Color.A; set => SetColor(UTToolBox.SetAlpha(Widget.Color, value), true); }

    /// <summary>Offset from the anchors, as everywhere in the toolkit.</summary>
    public Vector3 Position { get => Rect.Anchored3D(); set => SetPos(new Vector2(value.X, value.Y), false); }

    public Vector3 Scale { get => Rect.LocalScale; set => SetScale(new Vector2(value.X, value.Y), false); }
    public Vector2 Size { get => Rect.SizeDelta; set => SetSize(value, false); }

    /// <summary>Degrees within the parent.</summary>
    public Vector3 Rotation { get => Rect.LocalEuler; set => SetRot(value, false); }

    public void SetText(string text)
    {
        if (Text == null)
        {
            UTDebug.Warning(DebugType.Widget, "{0} is no text", Name);
            return;
        }

        _key = text;
        Text.Value = text;
    }

    public void SetImage(Sprite? sprite, bool setNativeSize)
    {
        if (Image == null)
        {
            UTDebug.Warning(DebugType.Widget, "{0} is no picture", Name);
            return;
        }

        Image.Sprite = sprite;
        if (setNativeSize && sprite != null) Rect.Size = sprite.Size;
    }

    /// <summary>Shows a picture that came as a file's bytes. What is no picture changes nothing.</summary>
    public void SetImage(byte[] bytes, bool setNativeSize)
    {
        if (EncodedPicture.Read(bytes) is { } sprite) SetImage(sprite, setNativeSize);
        else UTDebug.Warning(DebugType.Widget, "{0}: the bytes are no picture, or one that is too large", Name);
    }

    public void SetColor(Color color, bool withAlpha) => Widget.Color = withAlpha ? color : color.WithAlpha(Widget.Color.A);

    public void SetScale(Vector2 scale, bool relative)
    {
        if (relative) scale += new Vector2(Rect.LocalScale.X, Rect.LocalScale.Y);
        Rect.LocalScale = new Vector3(Vector2.Max(scale, Vector2.Zero), 1);
    }

    public void SetSize(Vector2 size, bool relative) =>
        Rect.SizeDelta = Vector2.Max(relative ? Rect.SizeDelta + size : size, Vector2.Zero);

    public void SetPos(Vector2 pos, bool relative) =>
        Rect.SetAnchored3D(new Vector3(relative ? Rect.AnchoredPosition + pos : pos, 0));

    public void SetXPos(float newX, bool relative) =>
        SetPos(Rect.AnchoredPosition with { X = relative ? Rect.AnchoredPosition.X + newX : newX }, false);

    public void SetYPos(float newY, bool relative) =>
        SetPos(Rect.AnchoredPosition with { Y = relative ? Rect.AnchoredPosition.Y + newY : newY }, false);

    public void SetRot(Vector3 rot, bool relative) => Rect.LocalEuler = relative ? Rect.LocalEuler + rot : rot;
}
