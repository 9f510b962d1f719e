using System.Numerics;
using Varnok.Engine;

namespace UTTools;

/// <summary>Placing, sizing and colouring the box by a bag of settings.</summary>
public partial class UTTextBox
{
    private const float SlideSeconds = 0.3f;
    private const float LineHeight = 1.25f;

    /// <summary>Margins within the box.</summary>
    public Vector2 baseOffset = new(20, 10);

    /// <summary>
    /// The settings that say where the box lies. Where two anchors of a direction differ, the offsets are margins, else
    /// place and size.
    /// </summary>
    public static UTParams GetParams(Vector2 pivot, Vector2 anchorX, Vector2 anchorY, Vector2 offsetX, Vector2 offsetY) =>
        UTParams.New().AddByID("AnchorX", anchorX).AddByID("AnchorY", anchorY).AddByID("OffsetX", offsetX).AddByID("OffsetY", offsetY).AddByID("Pivot", pivot);

    /// <summary>
    /// Sets the box up by <see cref="GetParams"/> and, as wanted, "BaseOffset", "NoImage", "NoTitle", "AutoSize", "TextSize",
    /// "TitleSize", "TextToTitleOffset", "ColorBgr", "ColorText", "ColorTitle" and a page to show.
    /// </summary>
    public void Setup(UTParams param)
    {
        if (View is not { } view || textLabel == null || titleLabel == null || main == null) return;
        baseOffset = Given("BaseOffset", baseOffset);
        var (noImage, noTitle, autoSize) = (param.ContainsByID("NoImage"), Given("NoTitle", false), Given("AutoSize", true));
        if (noImage) view.SetWidget("Image", Vector2.Zero);
        if (!autoSize) textLabel.GetComponent<ContentSizeFitter>()?.Enabled = false;
        if (noTitle) view.SetWidget("Title", WidgetAnimation.None, UTWidget.DEFAULT_ANIMATION_TIME, 0);

        PlaceView(view.Rect, param);
        main.AnchoredPosition = new Vector2(-World.UI.Screen.Size.X, 0);
        World.Tweens.To(() => main.AnchoredPosition, place => main.AnchoredPosition = place, Vector2.Zero, SlideSeconds).Target = main.Object;
        textLabel.Size = Given("TextSize", (int)textLabel.Size);
        _spacesInImage = null;
        var titleHeight = noTitle ? PlaceWithoutTitle(view, noImage, autoSize) : PlaceTitle(view, param, noImage, autoSize);

        if (param.Get<UTTextBoxPage>() is { } page)
        {
            main.Size = view.Rect.Size;
            SetPage(page, true);
            if (autoSize) view.Rect.SizeDelta += new Vector2(0, (2 * baseOffset.Y) + titleHeight + TextHeight - view.Rect.Size.Y);
        }

        main.Size = view.Rect.Size;
        foreach (var (id, widget) in (ReadOnlySpan<(string, string)>)[("ColorBgr", "Background"), ("ColorText", "Text"), ("ColorTitle", "Title")])
            if (param.ContainsByID(id) && param.TryGetByID<Color>(id, out var color)) view.SetWidget(widget, color, true);

        T Given<T>(string id, T without) => param.ContainsByID(id) && param.TryGetByID<T>(id, out var value) ? value : without;
    }

    private static void PlaceView(RectTransform rect, UTParams param)
    {
        var (x, y) = (param.GetByID<Vector2>("AnchorX"), param.GetByID<Vector2>("AnchorY"));
        var (offsetX, offsetY) = (param.GetByID<Vector2>("OffsetX"), param.GetByID<Vector2>("OffsetY"));
        rect.Pivot = param.GetByID<Vector2>("Pivot");
        rect.AnchorMin = new Vector2(x.X, y.X);
        rect.AnchorMax = new Vector2(x.Y, y.Y);
        var (placeX, width) = Along(x, offsetX, rect.Pivot.X);
        var (placeY, height) = Along(y, offsetY, rect.Pivot.Y);
        rect.AnchoredPosition = new Vector2(placeX, placeY);
        rect.SizeDelta = new Vector2(width, height);

        static (float Place, float Size) Along(Vector2 anchors, Vector2 offset, float pivot) =>
            anchors.X == anchors.Y ? (offset.X, offset.Y) : (offset.X - ((offset.X + offset.Y) * pivot), -offset.X - offset.Y);
    }

    /// <summary>Puts the picture, as high as a line, left of the text. Gives the height that the title takes: none.</summary>
    private float PlaceWithoutTitle(UTView view, bool noImage, bool autoSize)
    {
        titleLabel!.Rect.SizeDelta = Vector2.Zero;
        var text = textLabel!.Rect;
        if (!autoSize) text.Size = text.Size with { Y = view.Rect.Size.Y - (2 * baseOffset.Y) };
        var side = MathF.Truncate(MathF.Min(textLabel.Size * LineHeight, text.Size.Y));
        if (!noImage) view.SetWidget("Image", new Vector2(side));
        var picture = view.GetWidget("Image")?.Size.X ?? 0;
        text.SetOffsets(text.OffsetMin() with { X = (2 * baseOffset.X) + picture }, text.OffsetMax() with { Y = -baseOffset.Y });
        return 0;
    }

    /// <summary>Puts the text below the title. Gives the height that the title takes, with its margin.</summary>
    private float PlaceTitle(UTView view, UTParams param, bool noImage, bool autoSize)
    {
        var (title, text) = (titleLabel!.Rect, textLabel!.Rect);
        if (!param.ContainsByID("TitleSize")) return title.Size.Y + baseOffset.Y;
        titleLabel.Size = param.GetByID<int>("TitleSize");
        var height = MathF.Truncate(titleLabel.Size * LineHeight);
        title.Size = title.Size with { Y = height };
        if (!noImage) view.SetWidget("Image", new Vector2(height));
        title.SetOffsets(title.OffsetMin() with { X = baseOffset.X }, title.OffsetMax());
        text.SetOffsets(text.OffsetMin(), text.OffsetMax() with { Y = -height - (2 * baseOffset.Y) });
        if (!autoSize) text.Size = text.Size with { Y = view.Rect.Size.Y - (3 * baseOffset.Y) - height };
        if (param.ContainsByID("TextToTitleOffset") && param.GetByID<bool>("TextToTitleOffset"))
            text.SetOffsets(text.OffsetMin() + new Vector2(baseOffset.X + height, 0), text.OffsetMax());
        return height + baseOffset.Y;
    }
}
