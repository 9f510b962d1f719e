using System.Numerics;

namespace Varnok.Engine;

/// <summary>Places the children of its object in their order.</summary>
public abstract class LayoutGroup : Component, ILayoutSource, ILayoutRule
{
    /// <summary>Room kept free at the left, bottom, right and top.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Where the children gather if there is room left: 0 is left or top, 0.5 the middle, 1 right or bottom.</summary>
    public Vector2 ChildAlign { get; set; }

    public abstract float PreferredWidth { get; }

    public abstract float PreferredHeight(float width);

    void ILayoutRule.Apply()
    {
        if (Enabled) Arrange();
    }

    protected abstract void Arrange();

    protected Vector2 InnerSize => Vector2.Max(Rect.Size - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W), Vector2.Zero);
}
