using System.Numerics;

namespace Varnok.Engine;

/// <summary>Makes its object a square, as large as its parent is high or wide, whichever is less.</summary>
public sealed class SquareInParent : Component
{
    /// <summary>Part of the parent's size.</summary>
    public float Share { get; set; } = 1;

    /// <summary>It gets no smaller than this, even if it then reaches over its parent.</summary>
    public float Least { get; set; }

    private int _seen = -1;

    protected internal override void OnCreate() => Fit();

    protected internal override void OnFrame()
    {
        if (Rect.Shape != _seen) Fit();
    }

    private void Fit()
    {
        if (Object.Parent?.Transform is RectTransform parent) Rect.Size = new Vector2(MathF.Max(MathF.Min(parent.Size.X, parent.Size.Y) * Share, Least));
        _seen = Rect.Shape;
    }
}
