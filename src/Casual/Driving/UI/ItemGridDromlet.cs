using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>A page of the garage: nine cars that are had in one way.</summary>
public class ItemGridDromlet : UIBase, IUIItem
{
    public Text? title;
    public Image[] images = [];

    /// <summary>By the way in which the cars are had.</summary>
    public Color[] pagesColor = [];

    /// <summary>What the cars hang below.</summary>
    public Transform? cells;

    public UIItemType ItemType => UIItemType.ItemGrid;

    public void DestroySelf() => Object.Destroy();

    public void Initialize(params object?[] parameters)
    {
        var page = parameters.Get<PageUnlock>();
        title?.Value = $"label_{page}".ToLowerInvariant().Translate();
        if (pagesColor.Length == 0) return;
        var color = pagesColor[(int)page < pagesColor.Length ? (int)page : 0];
        foreach (var image in images) image.Color = color;
        title?.Color = color;
    }
}
