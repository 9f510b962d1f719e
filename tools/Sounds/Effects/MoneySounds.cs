/*
 * Builds longer, layered effects, most of them from coins, wood and plucked or struck notes. The
 * table refers to one method per entry, and each method creates its own Take, adds its layers at
 * fixed offsets and returns it. Coins.Pour writes into the take it is given, so that take must
 * exist first and the call stands outside any chain.
 */
namespace Varnok.Sounds;

/// <summary>What is bought, exchanged, claimed and won.</summary>
internal static class MoneySounds
{
    public static readonly Effect[] All =
    [
        new("buy", -18, 0.12, Buy),
        new("exchange", -18, 0.12, Exchange),
        new("gems", -17, 0.22, Gems),
        new("chest", -17, 0.18, Chest),
        new("level_up", -16, 0.25, LevelUp),
        new("new_ship", -16, 0.25, NewShip)
    ];

    /// <summary>Coins on the counter, and a friendly nod.</summary>
    private static Take Buy(Random random)
    {
        var take = new Take(1.2);
        take.Add(Drums.Wood(290, 0.5, random, 0.08), 0, 0.6);
        Coins.Pour(take, 0.01, 0.12, 3, 0.28, random);
        take.Add(Mallets.Marimba(Pitch.Hertz("F#5"), 1, 0.6, random), 0.07, 0.5, -0.2);
        take.Add(Mallets.Marimba(Pitch.Hertz("B5"), 1, 0.6, random), 0.15, 0.5, 0.2);
        // 0.15 is the start of the second note, the B5 above; move both together.
        return take.Damp(1, 0.15);
    }

    /// <summary>Many coins run out of one hand, and one note comes back.</summary>
    private static Take Exchange(Random random)
    {
        var take = new Take(1.5);
        Coins.Pour(take, 0, 0.34, 9, 0.26, random);
        // The air lasts 0.34, as long as the pour, and the first note enters at 0.3, just before
        // both end.
        take.Add(Noise.Whoosh(0.34, 1500, 700, 0.4, random), 0, 0.16);
        take.Add(Mallets.Marimba(Pitch.Hertz("A4"), 1, 0.6, random), 0.3, 0.5);
        take.Add(Mallets.Celesta(Pitch.Hertz("D6"), 1, 0.5, random), 0.38, 0.35);
        return take;
    }

    private static Take Gems(Random random)
    {
        var take = new Take(2.2);
        string[] steps = ["D5", "A5", "D6", "F#6"];
        for (var i = 0; i < steps.Length; i++)
        {
            // The notes climb while they get softer and move across: levels run 0.5, 0.44, 0.38,
            // 0.32 and the last argument from -0.45 to 0.45. A fifth note would carry on to 0.75.
            take.Add(Mallets.Celesta(Pitch.Hertz(steps[i]), 1, 0.6, random), 0.07 * i, 0.5 - 0.06 * i, -0.45 + 0.3 * i);
        }

        take.Add(Strings.Harp(Pitch.Hertz("D4"), 1, 0.5, random), 0, 0.4);
        return take;
    }

    /// <summary>A heavy lid, and the light of the gold below it.</summary>
    private static Take Chest(Random random)
    {
        var take = new Take(2.4);
        take.Add(Drums.Wood(140, 0.8, random, 0.2), 0, 0.8);
        take.Add(Drums.Wood(225, 0.5, random, 0.12), 0.11, 0.5, 0.2);
        Coins.Pour(take, 0.15, 0.42, 8, 0.15, random);
        string[] steps = ["D4", "A4", "D5", "F#5", "A5", "D6"];
        for (var i = 0; i < steps.Length; i++)
        {
            // Six strings start between 0.14 and 0.39, inside the coins that pour from 0.15 for
            // 0.42. The last argument runs evenly from -0.5 to 0.5, which holds only for six
            // notes.
            take.Add(Strings.Harp(Pitch.Hertz(steps[i]), 1, 0.6, random), 0.14 + 0.05 * i, 0.42, -0.5 + 0.2 * i);
        }

        return take;
    }

    /// <summary>A short call, answered by the full chord.</summary>
    private static Take LevelUp(Random random)
    {
        var take = new Take(3.2);
        (string Note, double At)[] call = [("A4", 0), ("D5", 0.13), ("F#5", 0.26), ("A5", 0.46)];
        foreach (var (note, at) in call)
        {
            take.Add(Mallets.Marimba(Pitch.Hertz(note), 1, 0.75, random), at, 0.6, -0.15);
            // Twice the frequency doubles the marimba an octave higher.
            take.Add(Mallets.Celesta(Pitch.Hertz(note) * 2, 1, 0.4, random), at, 0.18, 0.3);
        }

        // The chord, the flute and the thump share the 0.46 of the last note in the call, so all
        // of them have to move with it. The cast gives the collection expression the type that
        // foreach needs.
        foreach (var note in (string[])["D3", "A3", "D4", "F#4", "A4"]) take.Add(Strings.Harp(Pitch.Hertz(note), 1, 0.6, random), 0.46, 0.3);
        take.Add(Winds.Flute(Pitch.Hertz("D6"), 0.7, 0.5, random), 0.46, 0.14);
        take.Add(Drums.Thump(0.7, random), 0.46, 0.5);
        return take;
    }

    /// <summary>The curtain opens on a ship that was never seen before: a sweep over the harp, then two bells.</summary>
    private static Take NewShip(Random random)
    {
        var take = new Take(3.4);
        string[] sweep = ["D4", "F#4", "A4", "B4", "D5", "F#5", "A5", "B5", "D6"];
        for (var i = 0; i < sweep.Length; i++)
        {
            // Nine strings take 0.36 to start, and their strength grows from 0.45 to 0.69, so the
            // sweep swells towards the top. The first bell at 0.5 leaves a small gap after it.
            take.Add(Strings.Harp(Pitch.Hertz(sweep[i]), 1, 0.45 + 0.03 * i, random), 0.045 * i, 0.4, -0.6 + 0.15 * i);
        }

        take.Add(Mallets.Celesta(Pitch.Hertz("A5"), 1, 0.6, random), 0.5, 0.45, -0.2);
        take.Add(Mallets.Celesta(Pitch.Hertz("D6"), 1, 0.6, random), 0.68, 0.45, 0.2);
        take.Add(Mallets.Marimba(Pitch.Hertz("D4"), 1, 0.6, random), 0.68, 0.5);
        return take;
    }
}
