namespace Varnok.Sounds;

/// <summary>Plucked strings.</summary>
internal static class Strings
{
    public static double[] Harp(double hertz, double seconds, double velocity, Random random) =>
        Pluck(hertz, 3.2 * Math.Pow(220 / hertz, 0.5), 0.38, 1.5, velocity, random);

    public static double[] Ukulele(double hertz, double seconds, double velocity, Random random) =>
        Filters.HighPass(Pluck(hertz, Math.Min(0.95, seconds * 2.4), 0.27, 1.35, velocity, random), 180);

    public static double[] Bass(double hertz, double seconds, double velocity, Random random) =>
        Filters.LowPass(Pluck(hertz, Math.Min(2.2, seconds * 2 + 0.3), 0.3, 1.7, velocity, random), 700);

    /// <summary>
    /// Overtones are weak where the finger was and dull when the string was touched gently; high ones die first.
    /// </summary>
    private static double[] Pluck(double hertz, double decay, double place, double dullness, double velocity, Random random)
    {
        var partials = new List<Partial>();
        var softness = dullness + 0.6 * (1 - velocity);
        for (var n = 1; n <= 14 && n * hertz < 9000; n++)
        {
            var level = velocity * Math.Abs(Math.Sin(n * Math.PI * place)) / Math.Pow(n, softness);
            var tone = n * hertz * Math.Sqrt(1 + 0.00012 * n * n);
            var length = decay / (1 + 0.3 * (n - 1));
            partials.Add(new Partial(tone, level * 0.7, length));

            // A string swings in two directions that are never quite equal: that makes its tone alive.
            if (n <= 4) partials.Add(new Partial(tone * (1.0006 + 0.0005 * random.NextDouble()), level * 0.35, length * 0.8));
        }

        return Partial.Ring(partials, 0.0025);
    }
}
