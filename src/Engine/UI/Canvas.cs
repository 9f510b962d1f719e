using System.Numerics;

namespace Varnok.Engine;

public enum CanvasScaling
{
    /// <summary>As large as needed for the whole reference resolution to fit.</summary>
    Fit,

    /// <summary>Between the ratio of the widths (match 0) and that of the heights (match 1).</summary>
    Match,

    /// <summary>A unit is <see cref="Canvas.ScaleFactor"/> pixels, whatever the window's size.</summary>
    Pixels,
}

/// <summary>
/// The root of an interface: fills the screen and scales what is below it. Root canvases are drawn by their order. A
/// canvas below another with an order other than 0 is drawn after everything else of that one, by its order; with 0 it
/// stays in its place.
/// </summary>
public sealed class Canvas : Component
{
    private int _sortingOrder;
    private float _scaleFactor = 1;

    public CanvasScaling Scaling { get; set; } = CanvasScaling.Fit;
    public Vector2 ReferenceResolution { get; set; } = new(1920, 1080);
    public float Match { get; set; } = 0.5f;

    /// <summary>Pixels of a unit. Only <see cref="CanvasScaling.Pixels"/> keeps a value that is set.</summary>
    public float ScaleFactor
    {
        get => Above?.ScaleFactor ?? _scaleFactor;
        set
        {
            _scaleFactor = value;
            Fit();
        }
    }

    public int SortingOrder
    {
        get => _sortingOrder;
        set
        {
            if (_sortingOrder == value) return;
            _sortingOrder = value;
            World.UI.Changed();
        }
    }

    /// <summary>True for a canvas that lies below no other.</summary>
    public bool IsRoot => Above == null;

    private Canvas? Above => Object.Parent?.GetComponentInParent<Canvas>();

    /// <summary>A point of the screen in units from this canvas's pivot.</summary>
    public Vector2 FromScreen(Vector2 pixels)
    {
        var local = Rect.ToLocal(new Vector3(pixels, 0));
        return new Vector2(local.X, local.Y);
    }

    protected internal override void OnCreate() => Fit();

    /// <summary>Takes over the screen's size.</summary>
    internal void Fit()
    {
        if (!IsRoot) return;
        var screen = World.UI.Screen.Size;
        var ratio = screen / Vector2.Max(ReferenceResolution, Vector2.One);
        if (Scaling == CanvasScaling.Fit) _scaleFactor = MathF.Min(ratio.X, ratio.Y);
        else if (Scaling == CanvasScaling.Match) _scaleFactor = MathF.Pow(ratio.X, 1 - Match) * MathF.Pow(ratio.Y, Match);
        if (!(_scaleFactor > 0.01f)) _scaleFactor = 0.01f;
        var rect = Rect;
        rect.LocalScale = new Vector3(_scaleFactor, _scaleFactor, 1);
        rect.Size = screen / _scaleFactor;
        rect.Position = new Vector3(screen * rect.Pivot, 0);
    }
}
