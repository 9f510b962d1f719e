/*
 * Builds short effects by layering drums, bubbles, filtered noise and mallet notes. The table
 * pairs a name and two numbers with a function from Random to Take, so nothing is synthesised
 * until an entry's function is called. One entry is borrowed: bang calls WeaponSounds.Explosion,
 * so a change there is heard here too.
 */
namespace Varnok.Sounds;

/// <summary>Paper, cake and little bells.</summary>
internal static class HopperSounds
{
    /// <summary>
    /// In boss the second thump falls on the third note, 2 * 0.16 = 0.32, so the step and that
    /// offset have to change together. The last number of Water.Bubble bends the pitch by a share
    /// of its start: in pock, -0.5 slides 560 hertz down to 280.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("hop", -26, 0.03, static random => new Take(0.3).Add(Water.Bubble(300, 0.1, 1.1), 0, 0.8).Add(Noise.Whoosh(0.14, 500, 2200, 0.4, random), 0, 0.35)),
        new("land", -28, 0.03, static random => new Take(0.25).Add(Drums.Thump(0.4, random, 170), 0, 0.7).Add(Filters.LowPass(Noise.Burst(0.05, random), 1800), 0, 0.4).Damp(0.2, 0)),
        new("pock", -16, 0.05, static random => new Take(0.5).Add(Drums.Wood(420, 1, random, 0.22)).Add(Water.Bubble(560, 0.22, -0.5), 0, 0.9).Add(Noise.Burst(0.03, random), 0, 0.12)),
        new("caught", -17, 0.08, static random => Mallets.Notes(["D5", "A4", "D4"], 0.1, Mallets.Marimba, random, 0.7).Add(Noise.Whoosh(0.3, 1800, 500, 0.3, random), 0, 0.4)),
        new("bang", -16, 0.1, static random => WeaponSounds.Explosion(random)),
        new("brick", -29, 0.03, static random => new Take(0.2).Add(Filters.LowPass(Noise.Burst(0.12, random), 900), 0, 0.9).Add(Drums.Wood(210, 0.4, random, 0.05), 0.02, 0.4)),
        new("splash", -18, 0.08, static random => new Take(0.8).Add(Noise.Whoosh(0.45, 2600, 500, 0.15, random), 0, 0.8).Add(Water.Bubble(240, 0.12, 0.9), 0.08, 0.7).Add(Water.Bubble(330, 0.1, 0.8), 0.2, 0.5)),
        new("coins", -20, 0.08, static random => Mallets.Notes(["B5", "E6"], 0.07, Mallets.Celesta, random)),
        new("chest", -18, 0.1, static random => Mallets.Notes(["A4", "D5", "F#5", "A5"], 0.06, Mallets.Kalimba, random)),
        new("boss", -18, 0.12, static random => Mallets.Notes(["C#4", "C#4", "G3"], 0.16, Mallets.Marimba, random).Add(Drums.Thump(1, random), 0, 0.9).Add(Drums.Thump(1, random), 0.32, 1)),
        new("victory", -16, 0.14, static random => Mallets.Notes(["D5", "F#5", "A5", "D6", "A5", "D6"], 0.11, Mallets.Marimba, random)),
        new("tap", -27, 0.02, static random => new Take(0.12).Add(Drums.Wood(760, 0.5, random, 0.035)))
    ];
}
