using System.Numerics;
using Varnok.Engine;

namespace UTTools;

/// <summary>Other ways to say where a rectangle lies.</summary>
internal static class RectPlace
{
    /// <summary>The offset from the anchors together with the depth.</summary>
    public static Vector3 Anchored3D(this RectTransform rect) => new(rect.AnchoredPosition, rect.LocalPosition.Z);

    public static void SetAnchored3D(this RectTransform rect, Vector3 value)
    {
        rect.AnchoredPosition = new Vector2(value.X, value.Y);
        if (rect.LocalPosition.Z != value.Z) rect.LocalPosition = rect.LocalPosition with { Z = value.Z };
    }

    /// <summary>From the anchors to the lower left corner.</summary>
    public static Vector2 OffsetMin(this RectTransform rect) => rect.AnchoredPosition - (rect.SizeDelta * rect.Pivot);

    /// <summary>From the anchors to the upper right corner.</summary>
    public static Vector2 OffsetMax(this RectTransform rect) => rect.OffsetMin() + rect.SizeDelta;

    public static void SetOffsets(this RectTransform rect, Vector2 min, Vector2 max)
    {
        rect.SizeDelta = max - min;
        rect.AnchoredPosition = min + (rect.SizeDelta * rect.Pivot);
    }
}
