namespace Varnok.Engine;

public static class EasingCurves
{
    private const float Overshoot = 1.70158f;

    /// <summary>The share of the change that is reached at a share of the time, both from 0 to 1.</summary>
    public static float At(this Easing easing, float t)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (easing <= Easing.Linear) return t;

        // The names come in threes: in, out, in and out of the same shape.
        var shape = ((int)easing - (int)Easing.InSine) / 3;
        return (((int)easing - (int)Easing.InSine) % 3) switch
        {
            0 => In(shape, t),
            1 => 1 - In(shape, 1 - t),
            _ => t < 0.5f ? In(shape, t * 2) / 2 : 1 - (In(shape, 2 - (t * 2)) / 2),
        };
    }

    private static float In(int shape, float t) => shape switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - (t * t)),
        7 => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / 0.3f),
        8 => t * t * (((Overshoot + 1) * t) - Overshoot),
        _ => 1 - Bounce(1 - t),
    };

    private static float Bounce(float t)
    {
        const float Strength = 7.5625f;
        const float Part = 1 / 2.75f;
        if (t < Part) return Strength * t * t;
        if (t < 2 * Part) return (Strength * (t -= 1.5f * Part) * t) + 0.75f;
        if (t < 2.5f * Part) return (Strength * (t -= 2.25f * Part) * t) + 0.9375f;
        return (Strength * (t -= 2.625f * Part) * t) + 0.984375f;
    }
}
