/*
 * Builds the signals that a player hears about himself, from marimba notes with thumps, wood and
 * air around them. Each table entry refers to a method that fills a fresh Take and ends with Damp.
 * Rising notes serve tag and heart, falling ones hurt, out and defeat, while go strikes its notes
 * together. The second argument of Damp equals the start of the last note or hit, so timing
 * changes have to be made in both places.
 */
namespace Varnok.Sounds;

/// <summary>What a battle with paint tells the player himself, over all the shots: short, and each with a shape of its own.</summary>
internal static class PaintSounds
{
    public static readonly Effect[] All =
    [
        new("tag", -17, 0.06, Tag),
        new("hurt", -17, 0.04, Hurt),
        new("out", -17, 0.1, Out),
        new("heart", -19, 0.08, Heart),
        new("second", -22, 0.04, Second),
        new("go", -16, 0.1, Go),
        new("victory", -15, 0.16, Victory),
        new("defeat", -17, 0.14, Defeat)
    ];

    /// <summary>A splash, and two steps up.</summary>
    private static Take Tag(Random random)
    {
        var take = new Take(0.5);
        take.Add(Noise.Whoosh(0.1, 1800, 500, 0.5, random), 0, 0.6);
        take.Add(Mallets.Marimba(Pitch.Hertz("F#5"), 0.3, 0.9, random), 0.05, 0.7);
        take.Add(Mallets.Marimba(Pitch.Hertz("B5"), 0.4, 0.9, random), 0.13, 0.9);
        return take.Damp(0.4, 0.13);
    }

    /// <summary>A slap on a hollow chest. It has to come through a whole battle, also where there is no bass.</summary>
    private static Take Hurt(Random random)
    {
        var take = new Take(0.3);
        take.Add(Drums.Thump(1, random, 210), 0, 0.9);
        take.Add(Mallets.Marimba(Pitch.Hertz("F#4"), 0.2, 0.9, random), 0, 0.5);
        take.Add(Mallets.Marimba(Pitch.Hertz("D4"), 0.2, 0.9, random), 0.05, 0.5);
        take.Add(Noise.Whoosh(0.1, 2600, 700, 0.2, random), 0, 0.6);
        return take.Damp(0.24, 0.05);
    }

    private static Take Out(Random random)
    {
        var take = new Take(0.9);
        take.Add(Drums.Thump(0.9, random), 0, 0.8);
        take.Run(Mallets.Marimba, ["F#5", "D5", "B4", "F#4"], 0.02, 0.1, random);
        // The run starts at 0.02 and steps by 0.1, so its fourth note falls on 0.02 + 3 * 0.1 =
        // 0.32.
        return take.Damp(0.6, 0.32);
    }

    private static Take Heart(Random random)
    {
        var take = new Take(0.6);
        take.Run(Mallets.Marimba, ["D5", "F#5", "A5"], 0, 0.07, random);
        // Three notes with a step of 0.07 put the last one at 0.14.
        return take.Damp(0.5, 0.14);
    }

    private static Take Second(Random random)
    {
        var take = new Take(0.15);
        take.Add(Drums.Wood(700, 0.8, random, 0.05), 0, 0.9);
        // There is one hit at the very start, so damping counts from 0.
        return take.Damp(0.14, 0);
    }

    private static Take Go(Random random)
    {
        var take = new Take(0.9);
        take.Add(Drums.Thump(1, random), 0, 1);
        // A step of 0 makes the run a chord, struck together with the thump.
        take.Run(Mallets.Marimba, ["D5", "A5", "D6"], 0, 0, random);
        return take.Damp(0.8, 0);
    }

    private static Take Victory(Random random)
    {
        var take = new Take(1.9);
        take.Run(Mallets.Marimba, ["A4", "D5", "F#5"], 0, 0.13, random);
        // The first run places its notes at 0, 0.13 and 0.26; this chord waits until 0.45, and the
        // second thump and the Damp below use the same moment.
        take.Run(Mallets.Marimba, ["D5", "F#5", "A5", "D6"], 0.45, 0, random);
        take.Add(Drums.Thump(0.9, random), 0, 0.7);
        take.Add(Drums.Thump(1, random), 0.45, 0.9);
        return take.Damp(1.4, 0.45);
    }

    private static Take Defeat(Random random)
    {
        var take = new Take(1.6);
        take.Run(Mallets.Marimba, ["F#5", "E5", "D5", "B4"], 0, 0.2, random);
        // The fourth note starts at 3 * 0.2 = 0.6.
        return take.Damp(1, 0.6);
    }
}
