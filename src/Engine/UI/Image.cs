using System.Numerics;

namespace Varnok.Engine;

public enum ImageType
{
    /// <summary>In nine parts if the picture has a border, else whole.</summary>
    Sliced,

    /// <summary>Whole, whatever its border.</summary>
    Simple,

    /// <summary>Repeated at its own size.</summary>
    Tiled,

    /// <summary>Only a part, by the fill amount.</summary>
    Filled,
}

public enum FillMethod
{
    Horizontal,
    Vertical,
    Radial,
}

/// <summary>A picture on a rectangle. Without a sprite nothing shows, but the rectangle still takes the pointer.</summary>
public sealed class Image : Graphic, ILayoutSource
{
    private float _fill = 1;

    public Sprite? Sprite { get; set; }
    public ImageType Type { get; set; }

    /// <summary>Keeps the picture's proportions inside the rectangle.</summary>
    public bool PreserveAspect { get; set; }

    /// <summary>Factor on the widths of a sliced picture's border.</summary>
    public float BorderScale { get; set; } = 1;

    public FillMethod FillMethod { get; set; }

    /// <summary>Fills from the right, from the top, or against the clock.</summary>
    public bool FillReversed { get; set; }

    /// <summary>Where a radial fill starts, in degrees: 0 is right, 90 is up.</summary>
    public float FillAngle { get; set; } = 90;

    /// <summary>The part that shows, 0 to 1, of a filled picture.</summary>
    public float FillAmount
    {
        get => _fill;
        set => _fill = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    /// <summary>Shown in place of the own picture while the widget's state asks for it.</summary>
    internal Sprite? StateSprite;

    float ILayoutSource.PreferredWidth => Sprite?.Size.X ?? 0;

    float ILayoutSource.PreferredHeight(float width) => Sprite?.Size.Y ?? 0;

    public override void Draw(DrawList list)
    {
        var sprite = StateSprite ?? Sprite;
        if (sprite == null) return;
        var place = Rect.World;
        var rect = Shown(sprite);
        if (!list.Sees(place, rect)) return;
        if (Ring > 0) DrawRing(list, place, rect);
        if (Outline != null) DrawOutline(list, place, sprite, rect);
        if (Tint.A <= 0) return;
        Draw(list, place, sprite, rect, Tint, false);
        if (Shine > 0) Draw(list, place, sprite, rect, new Color(1, 1, 1, Shine * Tint.A), true);
    }

    internal override bool Covers(Vector2 local)
    {
        var sprite = StateSprite ?? Sprite;
        if (AlphaHitThreshold <= 0 || sprite == null) return true;
        var rect = Shown(sprite);
        if (!rect.Contains(local)) return false;
        // Parts of a stretched or repeated picture have no single place in it.
        return Type == ImageType.Tiled || sprite.HasBorder || sprite.AlphaAt((local - rect.Min) / rect.Size) >= AlphaHitThreshold;
    }

    private void Draw(DrawList list, in Matrix4x4 place, Sprite sprite, Rect rect, Color tint, bool additive)
    {
        switch (Type)
        {
            case ImageType.Sliced when sprite.HasBorder:
                list.Sliced(sprite, place, rect, tint, BorderScale, additive);
                break;
            case ImageType.Filled when _fill < 1:
                DrawFilled(list, place, sprite, rect, tint, additive);
                break;
            case ImageType.Filled when sprite.HasBorder:
                list.Sliced(sprite, place, rect, tint, BorderScale, additive);
                break;
            case ImageType.Tiled:
                DrawTiled(list, place, sprite, rect, tint, additive);
                break;
            default:
                list.Quad(sprite, place, rect, tint, additive);
                break;
        }
    }

    private void DrawFilled(DrawList list, in Matrix4x4 place, Sprite sprite, Rect rect, Color tint, bool additive)
    {
        if (_fill <= 0) return;
        if (FillMethod == FillMethod.Radial)
        {
            list.Fan(sprite, place, rect, _fill, FillAngle, !FillReversed, tint, additive);
            return;
        }

        var share = FillMethod == FillMethod.Horizontal ? new Vector2(_fill, 1) : new Vector2(1, _fill);
        var part = new Rect(FillReversed ? Vector2.One - share : Vector2.Zero, share);
        var shown = new Rect(rect.Min + (rect.Size * part.Min), rect.Size * part.Size);
        // A bar with a border keeps its round end at every length.
        if (sprite.HasBorder) list.Sliced(sprite, place, shown, tint, BorderScale, additive);
        else list.Quad(sprite, place, shown, part, tint, additive);
    }

    private static void DrawTiled(DrawList list, in Matrix4x4 place, Sprite sprite, Rect rect, Color tint, bool additive)
    {
        for (var y = 0f; y < rect.Height; y += sprite.Size.Y)
        {
            for (var x = 0f; x < rect.Width; x += sprite.Size.X)
            {
                var size = Vector2.Min(sprite.Size, rect.Size - new Vector2(x, y));
                list.Quad(sprite, place, new Rect(rect.Min + new Vector2(x, y), size), new Rect(Vector2.Zero, size / sprite.Size), tint, additive);
            }
        }
    }

    private void DrawOutline(DrawList list, in Matrix4x4 place, Sprite sprite, Rect rect)
    {
        var color = Outline!.Color * new Color(1, 1, 1, Tint.A);
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            Draw(list, place, sprite, rect with { Min = rect.Min + (new Vector2(cos, sin) * Outline.Width) }, color, false);
        }
    }

    private void DrawRing(DrawList list, in Matrix4x4 place, Rect rect)
    {
        if (World.Sprites.Get(Theme.FocusRing) is not { } ring) return;
        var reach = new Vector2(Theme.FocusReach);
        list.Sliced(ring, place, new Rect(rect.Min - reach, rect.Size + (reach * 2)), Theme.Focus.WithAlpha(Theme.Focus.A * Ring));
    }

    private Rect Shown(Sprite sprite)
    {
        var rect = Rect.Rect;
        if (!PreserveAspect) return rect;
        var scale = MathF.Min(rect.Width / sprite.Size.X, rect.Height / sprite.Size.Y);
        var size = sprite.Size * scale;
        return new Rect(rect.Center - (size * 0.5f), size);
    }
}
