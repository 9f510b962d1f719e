/*
 * Makes the sounds of the duckling game, most of them as chains inside the list. Peep is the
 * shared voice: it adds three tones to the take it is given and hands the same take on, so it can
 * wrap a chain, be wrapped by another Peep or have more added after it.
 */
namespace Varnok.Sounds;

/// <summary>A family of ducklings and the horn of a small car.</summary>
internal static class CrossingSounds
{
    /// <summary>
    /// Nested peeps read from the inside out: the reunion starts with 1175 at 0, then 1480 at 0.1
    /// and 1760 at 0.2, where the bell joins in.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("waddle", -29, 0.02, static random => Peep(new Take(0.2).Add(Drums.Wood(420, 0.4, random, 0.04), 0, 0.5), 1175, 0.05, 0.01, 0.35)),
        new("peep", -25, 0.03, static _ => Peep(new Take(0.25), 1175, 0.09)),
        new("reunion", -20, 0.06, static random => Peep(Peep(Peep(new Take(0.8), 1175, 0.08), 1480, 0.08, 0.1), 1760, 0.12, 0.2).Add(Mallets.Celesta(Pitch.Hertz("A5"), 0.5, 0.6, random), 0.2, 0.4).Damp(0.5, 0.2)),
        new("pick_coin", -23, 0.06, static random => new Take(0.5).Add(Mallets.Celesta(Pitch.Hertz("B5"), 0.4, 0.6, random)).Add(Mallets.Celesta(Pitch.Hertz("E6"), 0.4, 0.6, random), 0.07).Damp(0.4, 0.07)),
        new("honk", -18, 0.06, Honk),
        new("splash", -18, 0.08, static random => Peep(new Take(0.9).Add(Noise.Whoosh(0.45, 2600, 500, 0.15, random), 0, 0.8).Add(Water.Bubble(240, 0.12, 0.9), 0.08, 0.7).Add(Water.Bubble(330, 0.1, 0.8), 0.2, 0.5), 900, 0.2, 0.35, 0.5)),
        new("bump", -18, 0.06, static random => Peep(new Take(0.8).Add(Drums.Thump(0.5, random, 170), 0, 0.8).Add(Drums.Wood(210, 0.5, random, 0.1), 0.02, 0.5), 900, 0.2, 0.25, 0.7)),
        new("build", -19, 0.06, static random => new Take(0.7).Add(Drums.Wood(260, 0.8, random, 0.07)).Add(Drums.Wood(320, 0.8, random, 0.07), 0.12).Add(Drums.Wood(410, 0.8, random, 0.08), 0.24).Add(Mallets.Marimba(Pitch.Hertz("D6"), 0.5, 0.7, random), 0.34, 0.7).Damp(0.4, 0.34)),
        new("warning", -23, 0.05, static random => new Take(1.2).Add(Mallets.Celesta(Pitch.Hertz("A5"), 0.4, 0.7, random)).Add(Mallets.Celesta(Pitch.Hertz("F#5"), 0.4, 0.7, random), 0.3).Add(Mallets.Celesta(Pitch.Hertz("A5"), 0.4, 0.7, random), 0.6).Damp(1, 0.6)),
        new("homecoming", -19, 0.1, Home)
    ];

    /// <summary>A small bill: a short tone that rises, with a little reed in it.</summary>
    private static Take Peep(Take take, double hertz, double seconds, double at = 0, double level = 1) => take
        .Add(Water.Bubble(hertz, seconds, 0.3), at, 0.7 * level)
        .Add(Water.Bubble(hertz * 2, seconds * 0.8, 0.3), at, 0.3 * level)
        .Add(Water.Bubble(hertz * 3, seconds * 0.6, 0.3), at, 0.15 * level);

    private static Take Honk(Random random)
    {
        var take = new Take(0.9);
        // Two blasts of the same five tones: a short one of 0.12 seconds, then, after a gap of
        // 0.05, a long one of 0.3.
        foreach (var at in new[] { 0.0, 0.17 })
            foreach (var (hertz, level) in new[] { (392.0, 0.5), (494.0, 0.45), (784.0, 0.2), (988.0, 0.16), (1176.0, 0.12) }) take.Add(Water.Bubble(hertz, at > 0 ? 0.3 : 0.12, 0), at, level);
        // A lower peep than the usual 1175 answers at 0.3, while the second blast still sounds.
        return Peep(take.Add(Drums.Thump(0.6, random), 0, 0.5), 900, 0.2, 0.3, 0.6);
    }

    private static Take Home(Random random)
    {
        var take = new Take(1.6);
        // Each note gets a quiet peep at twice its pitch. The results are dropped, since Add and
        // Peep change the take itself. The sixth note starts at 5 * 0.12 = 0.6, the time given to
        // Damp.
        foreach (var (index, note) in new[] { "A4", "D5", "F#5", "A5", "F#5", "A5" }.Index())
            Peep(take.Add(Mallets.Marimba(Pitch.Hertz(note), 0.5, 0.8, random), index * 0.12, 0.8), Pitch.Hertz(note) * 2, 0.07, index * 0.12, 0.25);
        return take.Damp(0.9, 0.6);
    }
}
