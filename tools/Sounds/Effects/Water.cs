namespace Varnok.Sounds;

/// <summary>Splashes: water sounds by the bubbles that close in it, each a short tone that rises a little.</summary>
internal static class Water
{
    public static double[] Bubble(double hertz, double decay, double rise)
    {
        var sound = new double[Take.Samples(decay)];
        var phase = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var part = (double)i / sound.Length;
            phase += 2 * Math.PI * hertz * (1 + rise * part) / Take.Rate;
            sound[i] = Math.Sin(phase) * Math.Pow(0.001, part) * Math.Min(1, i / 90.0);
        }

        return sound;
    }

    /// <summary>Many bubbles, thick at first, and the spray above them.</summary>
    public static void Splash(Take take, double at, double seconds, int bubbles, double gain, Random random)
    {
        for (var i = 0; i < bubbles; i++)
        {
            var when = seconds * Math.Pow(random.NextDouble(), 1.8);
            var hertz = 380 * Math.Pow(5, random.NextDouble());
            var level = gain * (0.25 + 0.75 * random.NextDouble()) * Math.Pow(420 / hertz, 0.4) * (1 - 0.7 * when / seconds);
            take.Add(Bubble(hertz, 0.03 + 28 / hertz, 0.15 + 0.4 * random.NextDouble()), at + when, level, random.NextDouble() - 0.5);
        }

        var spray = Filters.HighPass(Noise.Swell(seconds * 0.9, 0.2, random), 900);
        spray = Filters.LowPass(Filters.LowPass(spray, 2600), 3600);
        take.Add(spray, at, gain * 0.3);
    }
}
