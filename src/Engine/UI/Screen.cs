using System.Numerics;

namespace Varnok.Engine;

/// <summary>The area that the interface fills, in pixels.</summary>
public sealed class Screen(World world)
{
    public Vector2 Size => world.Renderer.Size;

    /// <summary>What a notch or a system bar covers at the left, bottom, right and top; the host knows.</summary>
    public Vector4 SafeMargins { get; set; }

    public Rect SafeArea => new(SafeMargins.X, SafeMargins.Y, Size.X - SafeMargins.X - SafeMargins.Z, Size.Y - SafeMargins.Y - SafeMargins.W);
}
