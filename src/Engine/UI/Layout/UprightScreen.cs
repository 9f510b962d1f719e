using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Fills its parent and gives a screen two arrangements: the usual one, and another for windows that are higher than
/// wide, where everything gets larger and moves to its <see cref="UprightPlace"/>.
/// </summary>
public sealed class UprightScreen : Component
{
    /// <summary>The room that the upright arrangement needs; it gets more in one direction.</summary>
    public Vector2 Least { get; set; } = new(1080, 1600);

    internal bool? IsUpright { get; private set; }

    protected internal override void OnCreate() => Fit();

    protected internal override void OnFrame() => Fit();

    private void Fit()
    {
        if (Object.Parent?.Transform is not RectTransform parent) return;
        var room = parent.Size;
        var upright = room.X < room.Y;
        var scale = upright ? MathF.Min(room.X / Least.X, room.Y / Least.Y) : 1;
        Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = new Vector2(0.5f);
        Rect.AnchoredPosition = Vector2.Zero;
        Rect.LocalScale = new Vector3(scale);
        Rect.Size = room / scale;
        if (IsUpright == upright) return;
        IsUpright = upright;
        foreach (var place in Object.GetComponentsInChildren<UprightPlace>(includeInactive: true)) place.Apply(upright);
    }
}
