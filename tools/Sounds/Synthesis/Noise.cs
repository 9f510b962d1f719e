namespace Varnok.Sounds;

/// <summary>Air, breath and sand.</summary>
internal static class Noise
{
    public static double[] White(double seconds, Random random)
    {
        var sound = new double[Take.Samples(seconds)];
        for (var i = 0; i < sound.Length; i++) sound[i] = random.NextDouble() * 2 - 1;
        return sound;
    }

    /// <summary>Noise that swells until <paramref name="peak"/> (a part of its length) and sinks again.</summary>
    public static double[] Swell(double seconds, double peak, Random random)
    {
        var sound = White(seconds, random);
        for (var i = 0; i < sound.Length; i++)
        {
            var part = (double)i / sound.Length;
            var level = part < peak ? part / peak : (1 - part) / (1 - peak);
            sound[i] *= level * level * (3 - 2 * level);
        }

        return sound;
    }

    /// <summary>Noise that is there at once and dies away by 60 dB within its length.</summary>
    public static double[] Burst(double seconds, Random random)
    {
        var sound = White(seconds, random);
        for (var i = 0; i < sound.Length; i++) sound[i] *= Math.Pow(0.001, (double)i / sound.Length) * Math.Min(1, i / 40.0);
        return sound;
    }

    /// <summary>Air that something moves through, from one pitch to another. Its hiss is taken away: that is what tires.</summary>
    public static double[] Whoosh(double seconds, double from, double to, double peak, Random random)
    {
        var air = Filters.MovingBand(Swell(seconds, peak, random), part => from * Math.Pow(to / from, part), 1.3);
        return Filters.LowPass(Filters.LowPass(air, 1.5 * Math.Max(from, to)), 2.5 * Math.Max(from, to));
    }
}
