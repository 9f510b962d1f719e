namespace Varnok.Sounds;

/// <summary>What happens on the board: boxes land and open, ships merge, move and go.</summary>
internal static class BoardSounds
{
    public static readonly Effect[] All =
    [
        new("merge", -16, 0.16, Merge),
        new("open_box", -17, 0.14, OpenBox),
        new("landing", -21, 0.06, Landing),
        new("into_slot", -22, 0.05, IntoSlot),
        new("trash", -21, 0.08, Trash)
    ];

    /// <summary>Two hulls meet, and a warm fifth with a little shine rises from them.</summary>
    private static Take Merge(Random random)
    {
        var take = new Take(1.6);
        take.Add(Drums.Wood(330, 0.5, random), 0, 0.5);
        take.Add(Noise.Whoosh(0.26, 500, 2400, 0.55, random), 0, 0.35);
        take.Add(Mallets.Marimba(Pitch.Hertz("D5"), 1, 0.75, random), 0.035, 0.75, -0.2);
        take.Add(Mallets.Marimba(Pitch.Hertz("A5"), 1, 0.8, random), 0.115, 0.8, 0.2);
        take.Add(Mallets.Celesta(Pitch.Hertz("D6"), 1, 0.5, random), 0.115, 0.3, -0.3);
        take.Add(Mallets.Celesta(Pitch.Hertz("F#6"), 1, 0.45, random), 0.175, 0.2, 0.4);
        return take.Damp(1.1, 0.175);
    }

    /// <summary>The lid gives way, and what is inside runs up a few thin steps.</summary>
    private static Take OpenBox(Random random)
    {
        var take = new Take(1.5);
        take.Add(Drums.Wood(240, 0.8, random), 0, 0.8, -0.15);
        take.Add(Drums.Wood(410, 0.5, random, 0.07), 0.045, 0.5, 0.2);
        take.Add(Noise.Whoosh(0.2, 700, 1900, 0.3, random), 0.03, 0.4);
        string[] steps = ["D5", "F#5", "A5", "B5", "D6"];
        for (var i = 0; i < steps.Length; i++)
        {
            take.Add(Mallets.Kalimba(Pitch.Hertz(steps[i]), 1, 0.5 + 0.05 * i, random), 0.075 + 0.038 * i, 0.42, -0.4 + 0.2 * i);
        }

        return take.Damp(1, 0.23);
    }

    /// <summary>A wooden box comes down on planks and settles.</summary>
    private static Take Landing(Random random)
    {
        var take = new Take(0.8);
        take.Add(Drums.Thump(0.8, random), 0, 0.8);
        take.Add(Drums.Wood(165, 0.8, random, 0.16), 0.002, 0.9, -0.1);
        take.Add(Drums.Wood(290, 0.4, random, 0.08), 0.075, 0.4, 0.25);
        take.Add(Drums.Wood(250, 0.3, random, 0.07), 0.125, 0.25, -0.2);
        take.Add(Filters.LowPass(Noise.Swell(0.16, 0.15, random), 1100), 0.01, 0.22);
        return take;
    }

    private static Take IntoSlot(Random random)
    {
        var take = new Take(0.7);
        take.Add(Drums.Wood(270, 0.6, random, 0.1), 0, 0.9);
        take.Add(Mallets.Marimba(Pitch.Hertz("A4"), 1, 0.35, random), 0.004, 0.3);
        take.Add(Water.Bubble(620, 0.07, 0.3), 0.05, 0.16);
        return take.Damp(0.4, 0);
    }

    /// <summary>Over the side: a slide down, a plop, and the bubbles after it.</summary>
    private static Take Trash(Random random)
    {
        var take = new Take(1);
        take.Add(Noise.Whoosh(0.2, 1500, 420, 0.6, random), 0, 0.7);
        take.Add(Water.Bubble(250, 0.2, 0.7), 0.15, 0.9);
        Water.Splash(take, 0.17, 0.3, 14, 0.3, random);
        return take;
    }
}
