using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Where a marker stands on the screen for something in the world: over it, or at the edge on the side where it lies.</summary>
public readonly record struct EdgePlacement(Vector2 Position, bool OnScreen, float Angle)
{
    /// <summary>Both margins are in units of the interface; the offset lifts the marker.</summary>
    public static EdgePlacement Of(Vector2 viewport, Vector2 size, Vector2 offsetDown, Vector2 offsetUp, float lift)
    {
        var center = (viewport * size) + new Vector2(0, lift);
        var (x, isWide) = Keep(center.X, size.X, offsetDown.X, offsetUp.X);
        var (y, isHigh) = Keep(center.Y, size.Y, offsetDown.Y, offsetUp.Y);
        var position = new Vector2(x, y);
        var back = position - center;
        return new EdgePlacement(position, !isWide && !isHigh, isWide || isHigh ? MathF.Atan2(-back.X, back.Y) / Angles.ToRadians : 0);
    }

    private static (float Value, bool IsOutside) Keep(float value, float length, float down, float up) =>
        value > length - down || value < down ? (MathF.Min(MathF.Max(value, up), MathF.Max(up, length - down)), true) : (value, false);
}
