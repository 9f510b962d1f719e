/*
 * Makes the sounds of the crowd game by laying notes, knocks and noise over each other in a Take.
 * Effect.Make runs a recipe from the list with dice seeded by the effect's name, then adds the
 * room and sets the loudness. Each recipe closes with Damp, whose second number is the time at
 * which its last note or knock starts, so the two must be changed together.
 */
namespace Varnok.Sounds;

/// <summary>Crowds that grow and shrink. Who joins is heard several times a second, so that is no more than a plop.</summary>
internal static class ArenaSounds
{
    /// <summary>
    /// The name is also the seed of the dice, so renaming an effect changes its sound a little.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("join", -26, 0.03, Join),
        new("steal", -19, 0.05, Steal),
        new("lost", -20, 0.05, Lost),
        new("leader", -15, 0.12, Leader),
        new("pickup", -19, 0.08, PickUp),
        new("tick", -20, 0.05, static random => Tick("A5", random)),
        new("time", -17, 0.08, static random => Tick("D6", random)),
        new("won", -15, 0.16, Won),
        new("over", -17, 0.14, Over),
        new("press", -24, 0.03, Press)
    ];

    private static Take Join(Random random)
    {
        var take = new Take(0.22);
        take.Add(Mallets.Marimba(Pitch.Hertz("D5"), 0.2, 0.6, random), 0, 0.8);
        take.Add(Noise.Whoosh(0.06, 900, 2200, 0.3, random), 0, 0.2);
        return take.Damp(0.2, 0);
    }

    /// <summary>Snatched away: a swish and two quick steps up.</summary>
    private static Take Steal(Random random)
    {
        var take = new Take(0.45);
        take.Add(Noise.Whoosh(0.14, 600, 3200, 0.5, random), 0, 0.6);
        // The two notes lie on opposite sides, so the step up also moves across.
        take.Add(Mallets.Marimba(Pitch.Hertz("A5"), 0.3, 0.8, random), 0.07, 0.7, -0.2);
        take.Add(Mallets.Marimba(Pitch.Hertz("D6"), 0.3, 0.8, random), 0.13, 0.8, 0.2);
        return take.Damp(0.4, 0.13);
    }

    /// <summary>The same way down, and dull.</summary>
    private static Take Lost(Random random)
    {
        // Mirrors Steal: a thump instead of the swish, and the notes fall from F#4 to B3.
        var take = new Take(0.45);
        take.Add(Drums.Thump(0.5, random), 0, 0.6);
        take.Add(Mallets.Marimba(Pitch.Hertz("F#4"), 0.3, 0.8, random), 0.02, 0.8);
        take.Add(Mallets.Marimba(Pitch.Hertz("B3"), 0.35, 0.8, random), 0.1, 0.9);
        return take.Damp(0.4, 0.1);
    }

    private static Take Leader(Random random)
    {
        var take = new Take(1.1);
        take.Add(Drums.Thump(0.9, random), 0, 0.9);
        take.Add(Noise.Whoosh(0.3, 500, 3500, 0.5, random), 0, 0.4);
        // Five notes, 0.065 apart from 0.05 on: the last starts at 0.05 + 4 * 0.065 = 0.31, the
        // time that Damp gets.
        take.Run(Mallets.Marimba, ["D5", "F#5", "A5", "D6", "F#6"], 0.05, 0.065, random);
        return take.Damp(0.8, 0.31);
    }

    private static Take PickUp(Random random)
    {
        var take = new Take(0.6);
        take.Run(Mallets.Marimba, ["A5", "D6", "E6"], 0, 0.05, random);
        return take.Damp(0.5, 0.1);
    }

    /// <summary>
    /// The note is what tells the two clock sounds apart: A5 for the tick, and D6, listed 3 dB
    /// louder, for the time.
    /// </summary>
    private static Take Tick(string note, Random random)
    {
        var take = new Take(0.4);
        take.Add(Drums.Wood(620, 0.8, random, 0.06), 0, 0.7);
        take.Add(Mallets.Celesta(Pitch.Hertz(note), 0.35, 0.8, random), 0, 0.7);
        return take.Damp(0.35, 0);
    }

    private static Take Won(Random random)
    {
        var take = new Take(1.8);
        take.Add(Drums.Thump(0.9, random), 0, 0.8);
        take.Run(Mallets.Marimba, ["D5", "A5", "D6"], 0, 0.12, random);
        // A step of 0 strikes all five notes at once, as a chord on the second thump. The run
        // before it starts its last note at 0.24, which leaves a short wait.
        take.Run(Mallets.Marimba, ["D5", "F#5", "A5", "D6", "F#6"], 0.4, 0, random);
        take.Add(Drums.Thump(0.9, random), 0.4, 0.9);
        return take.Damp(1.4, 0.4);
    }

    private static Take Over(Random random)
    {
        var take = new Take(1.5);
        // The fourth note starts at 3 * 0.18 = 0.54.
        take.Run(Mallets.Marimba, ["A5", "F#5", "E5", "D5"], 0, 0.18, random);
        return take.Damp(0.95, 0.54);
    }

    private static Take Press(Random random)
    {
        var take = new Take(0.16);
        take.Add(Drums.Wood(520, 0.6, random, 0.05), 0, 0.8);
        return take.Damp(0.15, 0);
    }
}
