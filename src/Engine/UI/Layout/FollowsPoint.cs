using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Keeps an object of the interface over a point of the world: a name over a head, a marker on a goal. It is not seen while
/// the point is behind the camera or outside the picture, unless it stays on the screen.
/// </summary>
public sealed class FollowsPoint : Component, ILayoutRule, IDrawScope
{
    private bool _isSeen;

    /// <summary>What it follows; without it <see cref="Offset"/> itself is the point.</summary>
    public Transform? Target { get; set; }

    /// <summary>Added to the target's place, in the world's axes.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Waits at the edge while the point is outside, this many units from it. Below 0 it goes out with the point.</summary>
    public float EdgeMargin { get; set; } = -1;

    /// <summary>It stays lower than this, which shows something else.</summary>
    public RectTransform? Below { get; set; }

    /// <summary>Turned to where the point lies, and seen only while it is outside. Its picture looks to the right.</summary>
    public RectTransform? Arrow { get; set; }

    /// <summary>Whether the point itself is in the picture.</summary>
    public bool IsInside { get; private set; }

    void ILayoutRule.Apply()
    {
        _isSeen = false;
        if (World.Stage.Camera is not { } camera || Target is { Object.IsDestroyed: true }) return;
        var screen = World.UI.Screen.Size;
        var pixels = camera.ToPixels((Target?.Position ?? Vector3.Zero) + Offset);
        var at = new Vector2(pixels.X, pixels.Y);
        // What lies behind is seen mirrored.
        if (pixels.Z < 0) at = screen - at;
        IsInside = pixels.Z > 0 && new Rect(Vector2.Zero, screen).Contains(at);
        _isSeen = IsInside || EdgeMargin >= 0;
        if (!_isSeen) return;
        var middle = screen / 2;
        var way = at - middle;
        if (EdgeMargin >= 0)
        {
            var room = Vector2.Max(middle - new Vector2(EdgeMargin * Rect.WorldScale.X), Vector2.One);
            var over = MathF.Max(MathF.Abs(way.X) / room.X, MathF.Abs(way.Y) / room.Y);
            if (over > 1 || !IsInside) at = middle + (way / MathF.Max(over, 0.001f));
        }

        if (Below != null) at.Y = MathF.Min(at.Y, Below.ToWorld(new Vector3(0, Below.Rect.Min.Y, 0)).Y - (Rect.Size.Y * 0.7f * Rect.WorldScale.Y));
        Rect.Position = new Vector3(at, 0);
        if (Arrow == null) return;
        Arrow.Object.SetActive(!IsInside);
        Arrow.LocalRotation = Angles.Turned(MathF.Atan2(way.Y, way.X) / Angles.ToRadians);
    }

    bool IDrawScope.Enter(DrawList list) => _isSeen;

    void IDrawScope.Leave(DrawList list) { }

    bool IDrawScope.LetsPointer(Vector2 screen) => _isSeen;
}
