using System.Numerics;
using Varnok.Engine;

namespace UTTools;

/// <summary>The offset of a rectangle from its anchors together with its depth.</summary>
internal static class RectPlace
{
    public static Vector3 Anchored3D(this RectTransform rect) => new(rect.AnchoredPosition, rect.LocalPosition.Z);

    public static void SetAnchored3D(this RectTransform rect, Vector3 value)
    {
        rect.AnchoredPosition = new Vector2(value.X, value.Y);
        if (rect.LocalPosition.Z != value.Z) rect.LocalPosition = rect.LocalPosition with { Z = value.Z };
    }
}
