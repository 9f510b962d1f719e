using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Where a marker stands on the screen for something in the world: over it, or at the edge on the side where it lies.</summary>
public readonly record struct EdgePlacement(Vector2 Position, bool OnScreen, float Angle)
{
    /// <summary>Margins are in units of the interface; the offset lifts the marker. The upper left corner can be kept free.</summary>
    public static EdgePlacement Of(Vector2 viewport, Vector2 size, Vector2 offsetDown, Vector2 offsetUp, float lift, Vector2 corner = default)
    {
        var center = (viewport * size) + new Vector2(0, lift);
        var (x, isWide) = Keep(center.X, size.X, offsetDown.X, offsetUp.X);
        var (y, isHigh) = Keep(center.Y, size.Y, offsetDown.Y, offsetUp.Y);
        var (right, below) = (corner.X - x, y - (size.Y - corner.Y));
        var isCovered = right > 0 && below > 0;
        if (isCovered && right < below) x = corner.X;
        else if (isCovered) y = size.Y - corner.Y;
        var position = new Vector2(x, y);
        var back = position - center;
        return new EdgePlacement(position, !isWide && !isHigh && !isCovered, isWide || isHigh || isCovered ? MathF.Atan2(-back.X, back.Y) / Angles.ToRadians : 0);
    }

    private static (float Value, bool IsOutside) Keep(float value, float length, float down, float up) =>
        value > length - down || value < down ? (MathF.Min(MathF.Max(value, up), MathF.Max(up, length - down)), true) : (value, false);
}
