namespace Varnok.Sounds;

/// <summary>The water of a bay: what goes on all the time, so it is soft and has no beat.</summary>
internal static class FieldSounds
{
    public static readonly Effect[] All = [new("surf", -36, 0, Surf), new("wash", -33, 0, Wash)];

    /// <summary>Three waves on sand, each its own length, and some bubbles that they leave.</summary>
    private static Take Surf(Random random)
    {
        var take = new Take(12, loops: true);
        foreach (var (at, seconds, pan) in ((double, double, double)[])[(0, 5.5, -0.4), (3.8, 6.2, 0.4), (8.2, 5, 0)])
        {
            var wave = Filters.MovingBand(Noise.Swell(seconds, 0.4, random), static part => 380 + (800 * Math.Sin(Math.PI * part)), 0.6);
            take.Add(Filters.LowPass(wave, 2000), at, 0.9, pan);
            for (var i = 0; i < 5; i++) take.Add(Water.Bubble(420 + (500 * random.NextDouble()), 0.08, 0.4), at + (seconds * (0.5 + (0.4 * random.NextDouble()))), 0.04, pan);
        }

        return take;
    }

    /// <summary>Water that runs along planks.</summary>
    private static Take Wash(Random random)
    {
        const double Seconds = 2.6;
        var take = new Take(Seconds, loops: true);
        for (var i = 0; i < 4; i++) take.Add(Filters.LowPass(Filters.HighPass(Noise.Swell(Seconds * 0.9, 0.5, random), 300), 1500), Seconds * i / 4, 0.5, (i % 2) - 0.5);
        for (var i = 0; i < 14; i++) take.Add(Water.Bubble(300 + (700 * random.NextDouble()), 0.09, 0.5), Seconds * random.NextDouble(), 0.07, random.NextDouble() - 0.5);
        return take;
    }
}
