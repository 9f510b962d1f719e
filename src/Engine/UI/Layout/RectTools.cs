using System.Numerics;

namespace Varnok.Engine;

/// <summary>Common questions about rectangles on the screen.</summary>
public static class RectTools
{
    /// <summary>True if a point in pixels lies inside; also gives it in own coordinates.</summary>
    public static bool Hit(this RectTransform rect, Vector2 screen, out Vector2 local)
    {
        // Interface rectangles lie flat, so two dimensions of the matrix are enough; this runs for every target per frame.
        var place = rect.World;
        var d = screen - new Vector2(place.M41, place.M42);
        var area = (place.M11 * place.M22) - (place.M12 * place.M21);
        local = default;
        if (MathF.Abs(area) < 1e-9f) return false;
        local = new Vector2(((d.X * place.M22) - (d.Y * place.M21)) / area, ((d.Y * place.M11) - (d.X * place.M12)) / area);
        return rect.Rect.Contains(local);
    }

    /// <summary>The upright rectangle on the screen that holds this one, in pixels.</summary>
    public static Rect OnScreen(this RectTransform rect)
    {
        var own = rect.Rect;
        var place = rect.World;
        var center = Vector3.Transform(new Vector3(own.Center, 0), place);
        var half = new Vector2(
            (MathF.Abs(place.M11) * own.Width) + (MathF.Abs(place.M21) * own.Height),
            (MathF.Abs(place.M12) * own.Width) + (MathF.Abs(place.M22) * own.Height)) * 0.5f;
        return new Rect(new Vector2(center.X, center.Y) - half, half * 2);
    }
}
