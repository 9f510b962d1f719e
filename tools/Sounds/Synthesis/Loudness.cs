namespace Varnok.Sounds;

/// <summary>How loud a recording is to an ear, which hears bass less and needs a fifth of a second to judge.</summary>
internal static class Loudness
{
    /// <summary>Decibels of the loudest fifth of a second, or of the whole for a loop.</summary>
    public static double Of(Take take)
    {
        var left = Weigh(take.Left);
        var right = Weigh(take.Right);
        var window = take.Loops ? take.Length : Take.Samples(0.2);
        double sum = 0, most = 0;
        for (var i = 0; i < left.Length; i++)
        {
            sum += left[i] * left[i] + right[i] * right[i];
            if (i >= window) sum -= left[i - window] * left[i - window] + right[i - window] * right[i - window];
            most = Math.Max(most, sum);
        }

        return 10 * Math.Log10(most / window + 1e-12);
    }

    public static double Peak(Take take) => 20 * Math.Log10(take.Left.Concat(take.Right).Max(Math.Abs) + 1e-9);

    /// <summary>Brings a recording to a loudness, as far as its peak stays below -1.5 dB.</summary>
    public static void Set(Take take, double decibels)
    {
        var gain = Math.Min(decibels - Of(take), -1.5 - Peak(take));
        take.Scale(Math.Pow(10, gain / 20));
    }

    private static double[] Weigh(double[] side) => Filters.HighPass(Filters.HighShelf(side, 1500, 4), 60);
}
