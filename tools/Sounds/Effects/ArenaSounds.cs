namespace Varnok.Sounds;

/// <summary>Crowds that grow and shrink. Who joins is heard several times a second, so that is no more than a plop.</summary>
internal static class ArenaSounds
{
    public static readonly Effect[] All =
    [
        new("join", -24, 0.03, Join),
        new("steal", -17, 0.05, Steal),
        new("lost", -17, 0.05, Lost),
        new("leader", -13, 0.12, Leader),
        new("pickup", -17, 0.08, PickUp),
        new("tick", -18, 0.05, static random => Tick("A5", random)),
        new("time", -15, 0.08, static random => Tick("D6", random)),
        new("won", -13, 0.16, Won),
        new("over", -15, 0.14, Over),
        new("press", -22, 0.03, Press)
    ];

    private static Take Join(Random random)
    {
        var take = new Take(0.22);
        take.Add(Mallets.Marimba(Pitch.Hertz("D5"), 0.2, 0.6, random), 0, 0.8);
        take.Add(Noise.Whoosh(0.06, 900, 2200, 0.3, random), 0, 0.2);
        return take.Damp(0.2);
    }

    /// <summary>Snatched away: a swish and two quick steps up.</summary>
    private static Take Steal(Random random)
    {
        var take = new Take(0.45);
        take.Add(Noise.Whoosh(0.14, 600, 3200, 0.5, random), 0, 0.6);
        take.Add(Mallets.Marimba(Pitch.Hertz("A5"), 0.3, 0.8, random), 0.07, 0.7, -0.2);
        take.Add(Mallets.Marimba(Pitch.Hertz("D6"), 0.3, 0.8, random), 0.13, 0.8, 0.2);
        return take.Damp(0.4);
    }

    /// <summary>The same way down, and dull.</summary>
    private static Take Lost(Random random)
    {
        var take = new Take(0.45);
        take.Add(Drums.Frame(0.5, random), 0, 0.6);
        take.Add(Mallets.Marimba(Pitch.Hertz("F#4"), 0.3, 0.8, random), 0.02, 0.8);
        take.Add(Mallets.Marimba(Pitch.Hertz("B3"), 0.35, 0.8, random), 0.1, 0.9);
        return take.Damp(0.4);
    }

    private static Take Leader(Random random)
    {
        var take = new Take(1.1);
        take.Add(Drums.Frame(0.9, random), 0, 0.9);
        take.Add(Noise.Whoosh(0.3, 500, 3500, 0.5, random), 0, 0.4);
        Run(take, random, 0.05, 0.065, "D5", "F#5", "A5", "D6", "F#6");
        return take.Damp(1);
    }

    private static Take PickUp(Random random)
    {
        var take = new Take(0.6);
        Run(take, random, 0, 0.05, "A5", "D6", "E6");
        return take.Damp(0.5);
    }

    private static Take Tick(string note, Random random)
    {
        var take = new Take(0.4);
        take.Add(Drums.Wood(620, 0.8, random, 0.06), 0, 0.7);
        take.Add(Mallets.Celesta(Pitch.Hertz(note), 0.35, 0.8, random), 0, 0.7);
        return take.Damp(0.35);
    }

    private static Take Won(Random random)
    {
        var take = new Take(1.8);
        take.Add(Drums.Frame(0.9, random), 0, 0.8);
        Run(take, random, 0, 0.12, "D5", "A5", "D6");
        Run(take, random, 0.4, 0, "D5", "F#5", "A5", "D6", "F#6");
        take.Add(Drums.Frame(0.9, random), 0.4, 0.9);
        return take.Damp(1.6);
    }

    private static Take Over(Random random)
    {
        var take = new Take(1.3);
        Run(take, random, 0, 0.18, "A5", "F#5", "E5", "D5");
        return take.Damp(1.2);
    }

    private static Take Press(Random random)
    {
        var take = new Take(0.16);
        take.Add(Drums.Wood(520, 0.6, random, 0.05), 0, 0.8);
        return take.Damp(0.15);
    }

    private static void Run(Take take, Random random, double start, double step, params string[] notes)
    {
        for (var i = 0; i < notes.Length; i++) take.Add(Mallets.Marimba(Pitch.Hertz(notes[i]), 0.8, 0.7, random), start + (step * i), 0.6, -0.3 + (0.2 * i));
    }
}
