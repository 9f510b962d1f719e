namespace Varnok.Sounds;

/// <summary>
/// How loud a recording is to an ear in dB(A), which hears bass less and needs a fifth of a second to judge. Unless it is
/// asked otherwise it listens to a laptop, whose small loudspeakers give little below 250 Hz.
/// </summary>
internal static class Loudness
{
    /// <summary>No peak is higher than this.</summary>
    public const double Ceiling = -2;

    /// <summary>Decibels of the loudest fifth of a second, or of the whole for a loop.</summary>
    public static double Of(Take take, bool onLaptop = true)
    {
        var left = Weigh(take.Left, onLaptop);
        var right = Weigh(take.Right, onLaptop);
        var window = take.Loops ? take.Length : Take.Samples(0.2);
        double sum = 0, most = 0;
        for (var i = 0; i < left.Length; i++)
        {
            sum += left[i] * left[i] + right[i] * right[i];
            if (i >= window) sum -= left[i - window] * left[i - window] + right[i - window] * right[i - window];
            most = Math.Max(most, sum);
        }

        return Decibels(most / window);
    }

    public static double Peak(Take take) => 20 * Math.Log10(take.Left.Concat(take.Right).Max(Math.Abs) + 1e-9);

    /// <summary>
    /// Brings a recording to a loudness. Peaks above the highest allowed are pressed flat, as a drum does under a hard hand.
    /// Answers how many decibels are missing then.
    /// </summary>
    public static double Set(Take take, double decibels, double highest)
    {
        for (var round = 0; round < 6; round++)
        {
            take.Scale(Math.Pow(10, (decibels - Of(take)) / 20));
            if (Peak(take) <= highest) return 0;
            take.Press(Math.Pow(10, highest / 20));
        }

        return decibels - Of(take);
    }

    public static double Decibels(double power) => 10 * Math.Log10(power + 1e-12);

    /// <summary>Takes away what an ear hears less, and what a laptop doesn't give.</summary>
    public static double[] Weigh(double[] side, bool onLaptop)
    {
        // The corners of the A curve; 2 dB bring 1000 Hz back to where it was.
        var heard = Filters.HighPass(Filters.SoftLowPass(Filters.SoftLowPass(side, 12194), 12194), 20.6, 0.5);
        heard = Filters.SoftHighPass(Filters.SoftHighPass(heard, 107.7), 737.9);
        if (onLaptop) heard = Filters.HighPass(Filters.HighPass(heard, 250), 250);
        for (var i = 0; i < heard.Length; i++) heard[i] *= 1.259;
        return heard;
    }
}
