namespace Varnok.Sounds;

/// <summary>What a battle with paint tells the player himself, over all the shots: short, and each with a shape of its own.</summary>
internal static class PaintSounds
{
    public static readonly Effect[] All =
    [
        new("tag", -15, 0.06, Tag),
        new("hurt", -18, 0.04, Hurt),
        new("out", -15, 0.1, Out),
        new("heart", -17, 0.08, Heart),
        new("second", -20, 0.04, Second),
        new("go", -14, 0.1, Go),
        new("victory", -13, 0.16, Victory),
        new("defeat", -15, 0.14, Defeat)
    ];

    /// <summary>A splash, and two steps up.</summary>
    private static Take Tag(Random random)
    {
        var take = new Take(0.5);
        take.Add(Noise.Whoosh(0.1, 1800, 500, 0.5, random), 0, 0.6);
        take.Add(Mallets.Marimba(Pitch.Hertz("F#5"), 0.3, 0.9, random), 0.05, 0.7);
        take.Add(Mallets.Marimba(Pitch.Hertz("B5"), 0.4, 0.9, random), 0.13, 0.9);
        return take.Damp(0.45);
    }

    private static Take Hurt(Random random)
    {
        var take = new Take(0.2);
        take.Add(Drums.Frame(0.7, random), 0, 0.8);
        take.Add(Noise.Whoosh(0.08, 1400, 300, 0.5, random), 0, 0.6);
        return take.Damp(0.18);
    }

    private static Take Out(Random random)
    {
        var take = new Take(0.9);
        take.Add(Drums.Frame(0.9, random), 0, 0.8);
        Run(take, random, 0.02, 0.1, "F#5", "D5", "B4", "F#4");
        return take.Damp(0.8);
    }

    private static Take Heart(Random random)
    {
        var take = new Take(0.6);
        Run(take, random, 0, 0.07, "D5", "F#5", "A5");
        return take.Damp(0.5);
    }

    private static Take Second(Random random)
    {
        var take = new Take(0.15);
        take.Add(Drums.Wood(700, 0.8, random, 0.05), 0, 0.9);
        return take.Damp(0.14);
    }

    private static Take Go(Random random)
    {
        var take = new Take(0.9);
        take.Add(Drums.Frame(1, random), 0, 1);
        Run(take, random, 0, 0, "D5", "A5", "D6");
        return take.Damp(0.8);
    }

    private static Take Victory(Random random)
    {
        var take = new Take(1.9);
        Run(take, random, 0, 0.13, "A4", "D5", "F#5");
        Run(take, random, 0.45, 0, "D5", "F#5", "A5", "D6");
        take.Add(Drums.Frame(0.9, random), 0, 0.7);
        take.Add(Drums.Frame(1, random), 0.45, 0.9);
        return take.Damp(1.7);
    }

    private static Take Defeat(Random random)
    {
        var take = new Take(1.4);
        Run(take, random, 0, 0.2, "F#5", "E5", "D5", "B4");
        return take.Damp(1.3);
    }

    private static void Run(Take take, Random random, double start, double step, params string[] notes)
    {
        for (var i = 0; i < notes.Length; i++) take.Add(Mallets.Marimba(Pitch.Hertz(notes[i]), 0.8, 0.8, random), start + (step * i), 0.6);
    }
}
