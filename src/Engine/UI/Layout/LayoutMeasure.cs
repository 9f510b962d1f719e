using System.Numerics;

namespace Varnok.Engine;

/// <summary>Asks an object how large it wants to be.</summary>
internal static class LayoutMeasure
{
    public static float Width(SceneObject item)
    {
        var element = item.GetComponent<LayoutElement>();
        var wanted = element is { PreferredWidth: >= 0 } ? element.PreferredWidth : Source(item)?.PreferredWidth ?? item.Rect.Size.X;
        return MathF.Max(wanted, element?.MinWidth ?? 0);
    }

    public static float Height(SceneObject item, float width)
    {
        var element = item.GetComponent<LayoutElement>();
        var wanted = element is { PreferredHeight: >= 0 } ? element.PreferredHeight : Source(item)?.PreferredHeight(width) ?? item.Rect.Size.Y;
        return MathF.Max(wanted, element?.MinHeight ?? 0);
    }

    /// <summary>True for a text and for a row that may hold one, unless a width is set for it.</summary>
    public static bool CanShrink(SceneObject item) =>
        item.GetComponent<LayoutElement>() is not ({ PreferredWidth: >= 0 } or { MinWidth: > 0 }) && Source(item) is Text { BestFit: true } or LineLayout;

    public static bool TakesPart(SceneObject item) =>
        item.ActiveSelf && item.Transform is RectTransform && item.GetComponent<LayoutElement>() is not { IgnoreLayout: true };

    /// <summary>Puts a child's rectangle into its parent's, seen from the parent's upper left corner, downwards.</summary>
    public static void Place(RectTransform child, Vector2 corner, Vector2 size)
    {
        var top = new Vector2(0, 1);
        child.AnchorMin = top;
        child.AnchorMax = top;
        child.SizeDelta = size;
        child.AnchoredPosition = new Vector2(corner.X + (size.X * child.Pivot.X), -corner.Y - (size.Y * (1 - child.Pivot.Y)));
    }

    /// <summary>A layout's word counts more than that of the picture that lies behind its children.</summary>
    private static ILayoutSource? Source(SceneObject item)
    {
        ILayoutSource? found = null;
        foreach (var component in item.Components)
        {
            if (component.IsDestroyed || component is not ILayoutSource source) continue;
            if (component is LayoutGroup) return source;
            found ??= source;
        }

        return found;
    }
}
