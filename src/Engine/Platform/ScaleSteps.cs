namespace Varnok.Engine;

/// <summary>
/// Chooses the scale at which pixels are made. What rests at the canvas's scale is exact; for the rest a few steps do,
/// so that something that grows or shrinks is not drawn anew in each frame.
/// </summary>
internal static class ScaleSteps
{
    private static ReadOnlySpan<float> Larger => [1.5f, 2, 3, 4, 6, 8];

    public static float For(float wanted, float canvas)
    {
        var ratio = wanted / canvas;
        if (ratio <= 1)
        {
            var step = 1f;
            while (ratio < step * 0.55f && step > 1 / 32f) step *= 0.5f;
            return canvas * step;
        }

        if (ratio < 1.16f) return canvas;
        foreach (var step in Larger)
            if (ratio <= step * 1.1f) return canvas * step;
        return canvas * Larger[^1];
    }
}
