/*
 * Makes the sounds of the creature game. Simple runs of notes are written straight into the list,
 * while the fuller recipes are methods that fill a Take layer by layer. The voices in them come
 * from Call, which computes its samples itself; its pitch, length and bend make one creature
 * differ from another. Effect.Make later runs each recipe and sets its loudness.
 */
namespace Varnok.Sounds;

/// <summary>A sea of small creatures: round little voices, shells that crack, glass bells for what is new.</summary>
internal static class CreatureSounds
{
    public static readonly Effect[] All =
    [
        new("voice", -27, 0.06, Voice),
        new("merge", -17, 0.16, Merge),
        new("hatch", -18, 0.12, Hatch),
        new("buy", -19, 0.08, static random => Mallets.Notes(["D5", "A5"], 0.055, Mallets.Celesta, random, 1.2)),
        new("gems", -18, 0.16, static random => Mallets.Notes(["A5", "D6", "F#6"], 0.07, Mallets.Celesta, random, 1.2)),
        new("chest", -18, 0.16, static random => Mallets.Notes(["D4", "A4", "D5", "F#5", "A5"], 0.06, Mallets.Celesta, random, 1.2)),
        new("click", -25, 0.03, static random => new Take(0.3).Add(Water.Bubble(740, 0.09, 0.3), 0, 0.9).Add(Drums.Wood(520, 0.3, random, 0.05), 0, 0.3)),
        new("new_friend", -17, 0.2, static random => Mallets.Notes(["D5", "F#5", "A5", "D6", "A5", "D6"], 0.1, Mallets.Celesta, random, 1.2)),
        new("new_epoch", -17, 0.24, NewEpoch)
    ];

    /// <summary>A short "wip" through a small throat.</summary>
    private static Take Voice(Random random)
    {
        var take = new Take(0.35);
        take.Add(Call(520, 0.14, 0.75), 0, 0.8);
        take.Add(Water.Bubble(880, 0.08, 0.4), 0.05, 0.25);
        return take;
    }

    /// <summary>Two voices meet, and a third one answers higher.</summary>
    private static Take Merge(Random random)
    {
        var take = new Take(1.3);
        // The two parents call from opposite sides, 0.02 apart; the answer comes from the middle
        // at 0.13, just as they end.
        take.Add(Call(390, 0.12, 0.5), 0, 0.6, -0.5);
        take.Add(Call(440, 0.12, 0.5), 0.02, 0.6, 0.5);
        take.Add(Call(590, 0.24, 0.9), 0.13, 0.7);
        take.Add(Mallets.Kalimba(Pitch.Hertz("D5"), 1, 0.7, random), 0.13, 0.6);
        take.Add(Mallets.Celesta(Pitch.Hertz("A5"), 1, 0.6, random), 0.2, 0.45);
        return take.Damp(1, 0.2);
    }

    /// <summary>The shell gives way, piece by piece, and somebody says hello.</summary>
    private static Take Hatch(Random random)
    {
        var take = new Take(1);
        // Six cracks start between 0 and 0.11, each with a pitch from 900 to 1600 and a random
        // place between the sides. The dice are shared with the layers below, so another count of
        // cracks changes the whoosh too.
        for (var i = 0; i < 6; i++) take.Add(Drums.Wood(900 + (700 * random.NextDouble()), 0.5, random, 0.03), 0.022 * i, 0.5, random.NextDouble() - 0.5);
        take.Add(Noise.Whoosh(0.16, 900, 2200, 0.3, random), 0.08, 0.3);
        take.Add(Call(620, 0.2, 0.7), 0.2, 0.7);
        return take;
    }

    private static Take NewEpoch(Random random)
    {
        var take = new Take(3);
        string[] chord = ["D3", "A3", "D4", "F#4", "A4", "D5", "F#5", "A5", "D6"];
        // Nine strings start from 0 to 0.56 and spread from -0.6 to 0.6. The spread is fitted to
        // nine: a longer chord would go on past 0.6.
        for (var i = 0; i < chord.Length; i++) take.Add(Strings.Harp(Pitch.Hertz(chord[i]), 1, 0.6, random), 0.07 * i, 0.4, -0.6 + (0.15 * i));
        foreach (var note in (string[])["D4", "A4", "F#5"]) take.Add(Winds.Pad(Pitch.Hertz(note), 1.4, 0.6, random), 0.3, 0.14);
        take.Add(Mallets.Celesta(Pitch.Hertz("D6"), 1, 0.6, random), 0.7, 0.5);
        return take.Damp(2.3, 0.7);
    }

    /// <summary>A soft tone that bends up and down again, with a second one an octave above.</summary>
    private static double[] Call(double hertz, double seconds, double bend)
    {
        var sound = new double[Take.Samples(seconds)];
        var phase = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var part = (double)i / sound.Length;
            // The phase is summed sample by sample because the pitch moves; working it out from
            // the time alone would bend it wrongly. With 520 and a bend of 0.75 the pitch starts
            // at 520, peaks at 910 after five eighths of the sound and ends near 749.
            phase += 2 * Math.PI * hertz * (1 + (bend * Math.Sin(Math.PI * part * 0.8))) / Take.Rate;
            // The second factor starts at zero, is fullest about a third of the way in and fades
            // out, so neither end clicks. As part stays below 1 the sine isn't negative, which the
            // power of 1.3 needs to give a number.
            sound[i] = (Math.Sin(phase) + (0.3 * Math.Sin(2 * phase)) + (0.12 * Math.Sin(3 * phase))) * Math.Pow(Math.Sin(Math.PI * Math.Pow(part, 0.6)), 1.3);
        }

        return sound;
    }
}
