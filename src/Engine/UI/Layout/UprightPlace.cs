using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Where an object stands while the <see cref="UprightScreen"/> above it is upright; otherwise it stands as its template
/// says. Each corner is an anchor in the parent's rectangle with an offset.
/// </summary>
public sealed class UprightPlace : Component
{
    private (Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Size, Vector2 Position)? _usual;

    // Lower left corner
    public Vector2 AnchorMin { get; set; }
    public Vector2 OffsetMin { get; set; }

    // Upper right corner
    public Vector2 AnchorMax { get; set; } = Vector2.One;
    public Vector2 OffsetMax { get; set; }

    /// <summary>What is made while its screen stands already takes its place at once.</summary>
    protected internal override void OnCreate()
    {
        if (Object.GetComponentInParent<UprightScreen>()?.IsUpright == true) Apply(true);
    }

    internal void Apply(bool upright)
    {
        var rect = Rect;
        _usual ??= (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition);
        var size = OffsetMax - OffsetMin;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition) =
            upright ? (AnchorMin, AnchorMax, size, OffsetMin + (size * rect.Pivot)) : _usual.Value;
    }
}
