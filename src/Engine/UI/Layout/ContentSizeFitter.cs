using System.Numerics;

namespace Varnok.Engine;

/// <summary>Makes its object as wide or high as its text, picture or children want it.</summary>
public sealed class ContentSizeFitter : Component, ILayoutRule
{
    public bool FitWidth { get; set; }
    public bool FitHeight { get; set; }

    void ILayoutRule.Apply()
    {
        if (!Enabled) return;
        var size = Rect.Size;
        if (FitWidth) size.X = LayoutMeasure.Width(Object);
        if (FitHeight) size.Y = LayoutMeasure.Height(Object, size.X);
        if (Vector2.DistanceSquared(size, Rect.Size) > 0.0001f) Rect.Size = size;
    }
}
