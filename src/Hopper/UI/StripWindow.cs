using Varnok.Engine;
using Wimbre.UI;

namespace Varnok.VENNIC;

/// <summary>A row of things to choose from, with arrows, and what can be done with the chosen one below it.</summary>
public abstract class StripWindow : Window
{
    /// <summary>Share of the screen's width that the row takes at least.</summary>
    private const float LeastShare = 0.9f;

    public DragSnapper? dragger;

    private bool? _isHorizontal;

    /// <summary>Place of the chosen one in the row.</summary>
    protected int CurrentItem { get; set; }

    /// <summary>Its width, which follows the screen's.</summary>
    protected abstract LayoutElement? Strip { get; }

    protected abstract int ItemCount { get; }

    public void OnScrollLeftSkins() => Scroll(-1);

    public void OnScrollRightSkins() => Scroll(1);

    public void UpdateMinimalContainerWidth() => Strip?.MinWidth = LeastShare * World.UI.Screen.Size.X;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateMinimalContainerWidth();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var screen = World.UI.Screen.Size;
        if (_isHorizontal == screen.Y < screen.X) return;
        if (_isHorizontal != null) UpdateMinimalContainerWidth();
        _isHorizontal = screen.Y < screen.X;
    }

    protected void Snap()
    {
        dragger?.ItemCount = Math.Max(1, ItemCount);
        dragger?.SetItem(CurrentItem);
    }

    protected abstract void SelectItem(int index);

    private void Scroll(int by)
    {
        if (ItemCount == 0) return;
        CurrentItem = Math.Clamp(CurrentItem + by, 0, ItemCount - 1);
        Snap();
        SelectItem(CurrentItem);
    }
}
