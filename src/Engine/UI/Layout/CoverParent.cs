using System.Numerics;

namespace Varnok.Engine;

/// <summary>Makes a picture as large as needed to cover its parent in its own proportions; what is too much reaches over the edge.</summary>
public sealed class CoverParent : Component
{
    /// <summary>Where in its width the picture is worth looking at, from 0 to 1: a narrow parent shows that part.</summary>
    public float Focus { get; set; } = 0.5f;

    protected internal override void OnCreate() => Fit();

    protected internal override void OnFrame() => Fit();

    private void Fit()
    {
        if (Object.Parent?.Transform is not RectTransform parent || GetComponent<Image>()?.Sprite is not { } sprite) return;
        var ratio = parent.Size / sprite.Size;
        Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = new Vector2(0.5f);
        Rect.Size = sprite.Size * MathF.Max(ratio.X, ratio.Y);
        var hidden = MathF.Max(0, Rect.Size.X - parent.Size.X) / 2;
        Rect.AnchoredPosition = new Vector2(Math.Clamp((0.5f - Focus) * Rect.Size.X, -hidden, hidden), 0);
    }
}
