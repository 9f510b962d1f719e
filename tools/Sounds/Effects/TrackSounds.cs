namespace Varnok.Sounds;

/// <summary>What happens on the water: ships set out, are sped up, come back and earn.</summary>
internal static class TrackSounds
{
    public static readonly Effect[] All =
    [
        new("place", -18, 0.1, Place),
        new("return", -19, 0.1, Return),
        new("earning", -28, 0.05, Earning),
        new("tap_boost", -21, 0.08, TapBoost),
        new("random_bonus", -19, 0.22, RandomBonus)
    ];

    /// <summary>The hull slides in, and two notes up see it off.</summary>
    private static Take Place(Random random)
    {
        var take = new Take(1.1);
        take.Add(Drums.Wood(210, 0.5, random), 0, 0.5);
        Water.Splash(take, 0.02, 0.32, 22, 0.34, random);
        take.Add(Mallets.Marimba(Pitch.Hertz("A4"), 1, 0.6, random), 0.03, 0.5, -0.2);
        take.Add(Mallets.Marimba(Pitch.Hertz("D5"), 1, 0.65, random), 0.12, 0.5, 0.2);
        return take.Damp(0.8, 0.12);
    }

    /// <summary>The same two notes down, and wood on wood at the end.</summary>
    private static Take Return(Random random)
    {
        var take = new Take(1.1);
        Water.Splash(take, 0, 0.2, 10, 0.26, random);
        take.Add(Mallets.Marimba(Pitch.Hertz("D5"), 1, 0.6, random), 0.01, 0.5, 0.2);
        take.Add(Mallets.Marimba(Pitch.Hertz("A4"), 1, 0.6, random), 0.1, 0.5, -0.2);
        take.Add(Drums.Wood(230, 0.6, random), 0.17, 0.5);
        return take.Damp(0.8, 0.1);
    }

    /// <summary>Heard several times a second all day: one small coin on felt, and no more.</summary>
    private static Take Earning(Random random)
    {
        var take = new Take(0.4);
        take.Add(Filters.LowPass(Coins.Clink(1480, 0.07), 3800), 0, 0.35);
        take.Add(Mallets.Marimba(Pitch.Hertz("F#5"), 1, 0.3, random), 0, 0.7);
        return take.Damp(0.22, 0);
    }

    /// <summary>A gust into the sail.</summary>
    private static Take TapBoost(Random random)
    {
        var take = new Take(0.7);
        take.Add(Drums.Wood(300, 0.4, random, 0.06), 0, 0.45);
        take.Add(Noise.Whoosh(0.3, 450, 1800, 0.3, random), 0, 0.9);
        take.Add(Strings.Ukulele(Pitch.Hertz("D5"), 0.2, 0.5, random), 0.01, 0.3, -0.2);
        take.Add(Strings.Ukulele(Pitch.Hertz("A5"), 0.2, 0.5, random), 0.05, 0.3, 0.2);
        return take;
    }

    /// <summary>Something drifts in on the wind and would like to be noticed.</summary>
    private static Take RandomBonus(Random random)
    {
        var take = new Take(2.6);
        take.Add(Noise.Whoosh(0.9, 380, 1300, 0.5, random), 0, 0.4);
        string[] chimes = ["A5", "F#5", "B5", "A5", "D6"];
        for (var i = 0; i < chimes.Length; i++)
        {
            take.Add(Mallets.Celesta(Pitch.Hertz(chimes[i]), 1, 0.45 + 0.04 * i, random), 0.12 + 0.13 * i, 0.4, i % 2 == 0 ? -0.4 : 0.4);
        }

        take.Add(Strings.Harp(Pitch.Hertz("D4"), 1, 0.5, random), 0.64, 0.35);
        return take;
    }
}
