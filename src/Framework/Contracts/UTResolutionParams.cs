using System.Numerics;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>How the screen relates to the size for which the interface is laid out; worked out once.</summary>
public sealed class UTResolutionParams
{
    public UTResolutionParams(Vector2 current, Vector2 design, Canvas? canvasScaler)
    {
        this.canvasScaler = canvasScaler;
        if (canvasScaler?.Match == 0) matchWidthDifHeight = design.X / current.X;
        else if (canvasScaler?.Match == 1) matchHeightDifWidth = design.Y / current.Y;

        this.current = current;
        previous = design;
        dif = current - design;
        proportionalWidth = (int)(current.Y / design.Y * design.X);
        clampedX = current.X < proportionalWidth;
        clampedY = current.X > proportionalWidth;
        proportionalWidthForWidthScreen = (int)(MathF.Max(current.Y, design.Y) / MathF.Min(current.Y, design.Y) * design.X);
        difference = (int)(current.X - proportionalWidth);
        widthPercent = current.X / proportionalWidth;
        differencePercent = difference / (float)proportionalWidth;
        correctionX = differencePercent * design.X;
        expectedHeight = (int)(current.X / design.X * design.Y);
        expectedHeightPercent = expectedHeight / current.Y;
        fitInHeight = (int)(clampedX ? (differencePercent + 1) * current.Y : current.Y);
        fitInHeightPercent = fitInHeight / current.Y;
    }

    /// <summary>The screen in pixels.</summary>
    public Vector2 current { get; }

    /// <summary>The size of the layout.</summary>
    public Vector2 previous { get; }

    public Vector2 dif { get; }

    /// <summary>The width that a screen of this height would have in the layout's proportions.</summary>
    public int proportionalWidth { get; }

    /// <summary>The height that a screen of this width would have in the layout's proportions.</summary>
    public int expectedHeight { get; }

    public float expectedHeightPercent { get; }
    public float matchHeightDifHeight => 1;
    public float matchWidthDifWidth => 1;
    public float matchHeightDifWidth { get; }
    public float matchWidthDifHeight { get; }
    public int proportionalWidthForWidthScreen { get; }
    public int difference { get; }
    public float widthPercent { get; }
    public float differencePercent { get; }
    public float correctionX { get; }

    /// <summary>The screen is narrower than the layout.</summary>
    public bool clampedX { get; }

    /// <summary>The screen is wider than the layout.</summary>
    public bool clampedY { get; }

    /// <summary>The height that the layout must take to fit the screen's width.</summary>
    public int fitInHeight { get; }

    public float fitInHeightPercent { get; }
    public Canvas? canvasScaler { get; }

    public float difWidth => canvasScaler?.Match == 0 ? previous.X / current.X : matchHeightDifWidth;
    public float difHeight => canvasScaler?.Match == 1 ? previous.Y / current.Y : matchWidthDifHeight;

    public override string ToString() =>
        FormattableString.Invariant($" Resolution {current}, expectedWidth: {proportionalWidth}({differencePercent}%), clampedX {clampedX}, height to fit: {fitInHeight} ").Color("brown");
}
