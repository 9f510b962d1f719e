namespace Varnok.Sounds;

/// <summary>Streets and rails: everything on wheels has a horn in the key of the music.</summary>
internal static class TaxiSounds
{
    private const double Seconds = 2;
    private const double Hertz = 74;

    public static readonly Effect[] All =
    [
        new("engine", -32, 0, Engine),
        new("skid", -23, 0.02, Skid),
        new("door", -23, 0.03, static random => new Take(0.35).Add(Drums.Thump(0.7, random, 150), 0, 0.7).Add(Drums.Wood(310, 0.6, random, 0.05), 0.005, 0.5).Add(Drums.Wood(540, 0.4, random, 0.03), 0.07, 0.3)),
        new("pay", -16, 0.1, Pay),
        new("crash", -16, 0.06, Crash),
        new("horn_car", -20, 0.05, static random => Horn(random, 0.32, "B4", "D5")),
        new("horn_train", -17, 0.12, static random => Horn(random, 0.9, "B3", "D4", "F#4")),
        new("bell", -23, 0.05, static random => new Take(0.5).Add(Mallets.Celesta(Pitch.Hertz("B5"), 0.5, 0.6, random), 0, 0.9).Add(Mallets.Celesta(Pitch.Hertz("B6"), 0.5, 0.4, random), 0, 0.12).Damp(0.45, 0)),
        new("click", -24, 0.02, static random => new Take(0.12).Add(Drums.Wood(587, 0.5, random, 0.045)))
    ];

    /// <summary>It is heard all the time, so it purrs; the game bends it with the speed.</summary>
    private static Take Engine(Random random)
    {
        var purr = new double[Take.Samples(Seconds)];
        for (var i = 0; i < purr.Length; i++)
        {
            // Whole numbers of waves fit into the loop. Every second stroke is a little weaker, as in a real engine.
            var wave = 2 * Math.PI * Hertz * i / Take.Rate;
            var stroke = 1 + (0.25 * Math.Sin(wave / 2)) + (0.08 * Math.Sin(2 * Math.PI * 3 * i / purr.Length));
            for (var overtone = 1; overtone <= 16; overtone++) purr[i] += stroke * Math.Sin((overtone * wave) + overtone) / Math.Pow(overtone, 0.8);
        }

        var take = new Take(Seconds, loops: true).Add(purr, 0, 0.5).Add(Noise.White(Seconds, random), 0, 0.12);
        take.Filter(static side => Filters.LowPass(side, 1200));
        return take;
    }

    /// <summary>Rubber that sings: a band of air around one tone that sinks and trembles.</summary>
    private static Take Skid(Random random)
    {
        var air = Noise.Swell(0.42, 0.25, random);
        var song = Filters.MovingBand(air, static part => 1180 - (260 * part) + (40 * Math.Sin(part * 60)), 9);
        return new Take(0.45).Add(song, 0, 1).Add(Filters.LowPass(air, 1500), 0, 0.12);
    }

    /// <summary>The fare: coins into a hand, and three steps home.</summary>
    private static Take Pay(Random random)
    {
        var take = new Take(1.3);
        Coins.Pour(take, 0, 0.2, 5, 0.16, random);
        take.Run(Mallets.Marimba, ["D5", "F#5", "B5"], 0.06, 0.085, random);
        take.Run(Mallets.Celesta, ["D6", "F#6"], 0.315, 0, random);
        return take.Damp(0.9, 0.315);
    }

    /// <summary>Tin toys that meet: a bump, a bent bonnet, and a hubcap that comes to rest.</summary>
    private static Take Crash(Random random)
    {
        var take = new Take(0.9)
            .Add(Drums.Thump(1, random, 130))
            .Add(Filters.LowPass(Noise.Burst(0.2, random), 2600), 0, 0.8)
            .Add(Partial.Ring([new(410, 0.4, 0.25), new(690, 0.35, 0.2), new(1130, 0.2, 0.14)]), 0.01, 0.8);
        for (var i = 0; i < 6; i++) take.Add(Drums.Wood(1020, 0.4, random, 0.03), 0.24 + (0.26 * (1 - Math.Pow(0.72, i))), 0.3 - (0.03 * i), 0.3);
        return take;
    }

    /// <summary>Reeds in a tin trumpet, all at once.</summary>
    private static Take Horn(Random random, double seconds, params string[] notes)
    {
        var take = new Take(seconds + 0.15);
        foreach (var note in notes) take.Add(Winds.Reed(Pitch.Hertz(note), seconds, 0.8, random), 0, 0.5);
        return take;
    }
}
