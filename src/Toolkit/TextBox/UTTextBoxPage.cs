using System.Numerics;
using Varnok.Engine;

namespace UTTools;

/// <summary>
/// A page of the text box. Its text, or the key of it, may hold groups in braces: {picture}, {picture,caption},
/// {picture,caption,page to open} and {-} for a line across.
/// </summary>
public sealed class UTTextBoxPage
{
    public UTTextBoxPage(string id, string title, string text, string titleImage, List<UTTextBoxImage>? images = null, List<UTTextBoxLink>? links = null)
        : this(id, title, text, titleImage.Length > 0 ? UTToolBox.LoadSprite(titleImage) : UTToolBox.GetEmptySprite(), images, links) { }

    public UTTextBoxPage(string id, string title, string text, Sprite? titleImage, List<UTTextBoxImage>? images = null, List<UTTextBoxLink>? links = null)
    {
        ID = id;
        Title = title;
        Text = text;
        TitleImage = titleImage;
        Images = images ?? [];
        Links = links ?? [];
        UTDebug.Log(DebugType.Temp, "[TBPage '{0}': {1}\n{2}\n{3}\n{4}\n{5}]", id, title, text, titleImage, UTToolBox.ToStringF(Images), UTToolBox.ToStringF(Links));
    }

    public string ID { get; }
    public string Title { get; }

    /// <summary>What was written; on a page that was laid out, what is shown.</summary>
    public string Text { get; private set; }

    public Sprite? TitleImage { get; }
    public List<UTTextBoxImage> Images { get; private set; }
    public List<UTTextBoxLink> Links { get; private set; }

    /// <summary>Heights of the lines across, from the text's upper edge down.</summary>
    public List<int> Separators { get; private set; } = [];

    public UTTextBoxPage SetText(string text)
    {
        Text = text;
        return this;
    }

    public UTTextBoxPage SetImages(List<UTTextBoxImage> images)
    {
        UTDebug.Log(DebugType.Temp, "Images {0}", images.Count);
        Images = images;
        return this;
    }

    public UTTextBoxPage SetLinks(List<UTTextBoxLink> links)
    {
        Links = links;
        return this;
    }

    public UTTextBoxPage SetSeparators(List<int> separators)
    {
        Separators = separators;
        return this;
    }
}

/// <summary>A small picture within the text: the middle of its left side, seen from the text's upper left corner, y down.</summary>
public sealed record UTTextBoxImage(string tag, Vector2 position);

/// <summary>
/// A place that opens a page: the middle of its left side, seen from the text's upper left corner, y down. A link that runs
/// over a line's end has one on each line.
/// </summary>
public sealed record UTTextBoxLink(string tag, Vector2 position, Vector2 size);
