using System.Numerics;

namespace Varnok.Engine;

/// <summary>Something visible on a rectangle that can take the pointer.</summary>
public abstract class Graphic : Component, IDrawable
{
    public virtual Color Color { get; set; } = Color.White;

    /// <summary>The colour's alpha alone.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Whether the pointer stops here. A picture that follows the pointer turns this off.</summary>
    public bool RaycastTarget { get; set; } = true;

    /// <summary>Where a picture is fainter than this, the pointer goes through; 0 takes the whole rectangle.</summary>
    public float AlphaHitThreshold { get; set; }

    /// <summary>Colour of the widget's state, on top of the own one.</summary>
    internal Color StateTint = Color.White;

    /// <summary>How much light the widget's state adds, 0 to 1.</summary>
    internal float Shine;

    /// <summary>Strength of the ring that shows the keyboard's focus, 0 to 1.</summary>
    internal float Ring;

    internal Outline? Outline;

    protected virtual Color Tint => Color * StateTint;

    public abstract void Draw(DrawList list);

    /// <summary>Whether a point inside the rectangle, in own coordinates, is on the graphic.</summary>
    internal virtual bool Covers(Vector2 local) => true;
}
