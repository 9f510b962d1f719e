/*
 * Shapes sound by frequency, giving back an array as long as the input. The fixed filters work out
 * coefficients and leave the loop to Run, while MovingBand has its own loop because its pitch
 * changes with each sample. Each call starts from silence, so a loop needs a run-up before its
 * first sample. Frequencies must lie above 0 and below half of Take.Rate, and q must be above 0.
 */
namespace Varnok.Sounds;

/// <summary>Filters that answer a new array and leave the given one alone.</summary>
internal static class Filters
{
    public static double[] LowPass(double[] sound, double hertz, double q = 0.707)
    {
        var (cos, alpha) = Angle(hertz, q);
        // The coefficients give a steady level a gain of exactly 1: both sums come to 2 - 2 * cos.
        return Run(sound, (1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static double[] HighPass(double[] sound, double hertz, double q = 0.707)
    {
        var (cos, alpha) = Angle(hertz, q);
        return Run(sound, (1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static double[] BandPass(double[] sound, double hertz, double q)
    {
        var (cos, alpha) = Angle(hertz, q);
        // At the middle frequency the gain is 1 whatever q is; a higher q only narrows the band.
        return Run(sound, alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>A band whose middle moves; <paramref name="hertz"/> is asked with the part of the sound that is over.</summary>
    public static double[] MovingBand(double[] sound, Func<double, double> hertz, double q)
    {
        var result = new double[sound.Length];
        // These two carry the filter's state between samples, which lets the frequency move
        // without starting over.
        double low = 0, band = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var g = Math.Tan(Math.PI * hertz((double)i / sound.Length) / Take.Rate);
            var high = (sound[i] - (1 / q + g) * band - low) / (1 + g / q + g * g);
            var middle = g * high + band;
            band = g * high + middle;
            var bottom = g * middle + low;
            low = g * middle + bottom;
            result[i] = middle / q;
        }

        return result;
    }

    /// <summary>Half as steep as <see cref="LowPass"/>.</summary>
    public static double[] SoftLowPass(double[] sound, double hertz)
    {
        // At a quarter of the rate tan is 1, and each result is the mean of a sample and the one
        // before.
        var tan = Math.Tan(Math.PI * hertz / Take.Rate);
        return Run(sound, tan, tan, 0, 1 + tan, tan - 1, 0);
    }

    /// <summary>Half as steep as <see cref="HighPass"/>.</summary>
    public static double[] SoftHighPass(double[] sound, double hertz)
    {
        var tan = Math.Tan(Math.PI * hertz / Take.Rate);
        return Run(sound, 1, -1, 0, 1 + tan, tan - 1, 0);
    }

    private static (double Cos, double Alpha) Angle(double hertz, double q)
    {
        var angle = 2 * Math.PI * hertz / Take.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }

    private static double[] Run(double[] sound, double b0, double b1, double b2, double a0, double a1, double a2)
    {
        var result = new double[sound.Length];
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            // Dividing by a0 here lets callers pass their coefficients unscaled.
            var y = (b0 * sound[i] + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2) / a0;
            (x2, x1, y2, y1) = (x1, sound[i], y1, y);
            result[i] = y;
        }

        return result;
    }
}
