using System.Numerics;

namespace Varnok.Engine;

/// <summary>Makes a picture as large as needed to cover its parent in its own proportions; what is too much reaches over the edge.</summary>
public sealed class CoverParent : Component
{
    protected internal override void OnCreate() => Fit();

    protected internal override void OnFrame() => Fit();

    private void Fit()
    {
        if (Object.Parent?.Transform is not RectTransform parent || GetComponent<Image>()?.Sprite is not { } sprite) return;
        var ratio = parent.Size / sprite.Size;
        Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = new Vector2(0.5f);
        Rect.AnchoredPosition = Vector2.Zero;
        Rect.Size = sprite.Size * MathF.Max(ratio.X, ratio.Y);
    }
}
