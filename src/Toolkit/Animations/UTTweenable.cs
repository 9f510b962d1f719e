using Varnok.Engine;

namespace UTTools;

/// <summary>What an animation moves.</summary>
public interface ITweenable
{
    Image? Image { get; }
    Text? Text { get; }
    Graphic? Graphic { get; }
    RectTransform Rect { get; }
    CanvasGroup? Group { get; }
    bool IsText { get; }
    bool IsGraphic { get; }
    string Name { get; }
}

/// <summary>A whole view, or one of its widgets.</summary>
public sealed class UTTweenable : ITweenable
{
    public UTTweenable(RectTransform t)
    {
        Rect = t;
        Group = t.Object.GetComponent<CanvasGroup>();
    }

    public UTTweenable(Graphic gr)
    {
        Rect = gr.Rect;
        Graphic = gr;
        Image = gr as Image;
        Text = gr as Text;
    }

    public Image? Image { get; }
    public Text? Text { get; }
    public Graphic? Graphic { get; }
    public RectTransform Rect { get; }
    public CanvasGroup? Group { get; }

    /// <summary>True for everything that is no picture, a whole view too.</summary>
    public bool IsText => Image == null;

    public bool IsGraphic => Graphic != null;
    public string Name => Rect.Object.Name;
}
