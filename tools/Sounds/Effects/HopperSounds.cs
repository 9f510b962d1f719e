namespace Varnok.Sounds;

/// <summary>Paper, cake and little bells.</summary>
internal static class HopperSounds
{
    public static readonly Effect[] All =
    [
        new("hop", -21, 0.03, static random => new Take(0.3).Add(Water.Bubble(300, 0.1, 1.1), 0, 0.8).Add(Noise.Whoosh(0.14, 500, 2200, 0.4, random), 0, 0.35)),
        new("land", -21, 0.03, static random => new Take(0.25).Add(Drums.Frame(0.4, random), 0, 0.7).Add(Filters.LowPass(Noise.Burst(0.05, random), 1800), 0, 0.4)),
        new("pock", -14, 0.05, static random => new Take(0.4).Add(Drums.Wood(420, 1, random, 0.07)).Add(Water.Bubble(520, 0.08, -0.6), 0, 0.7).Add(Noise.Burst(0.03, random), 0, 0.25)),
        new("brick", -27, 0.03, static random => new Take(0.2).Add(Filters.LowPass(Noise.Burst(0.12, random), 900), 0, 0.9).Add(Drums.Wood(210, 0.4, random, 0.05), 0.02, 0.4)),
        new("splash", -16, 0.08, static random => new Take(0.8).Add(Noise.Whoosh(0.45, 2600, 500, 0.15, random), 0, 0.8).Add(Water.Bubble(240, 0.12, 0.9), 0.08, 0.7).Add(Water.Bubble(330, 0.1, 0.8), 0.2, 0.5)),
        new("coins", -18, 0.08, static random => Mallets.Notes(["B5", "E6"], 0.07, Mallets.Celesta, random)),
        new("chest", -16, 0.1, static random => Mallets.Notes(["G4", "C5", "E5", "G5"], 0.06, Mallets.Kalimba, random)),
        new("boss", -14, 0.12, static random => Mallets.Notes(["D3", "D3", "G#2"], 0.16, Mallets.Marimba, random).Add(Drums.Frame(1, random), 0, 0.9).Add(Drums.Frame(1, random), 0.32, 1)),
        new("victory", -14, 0.14, static random => Mallets.Notes(["C5", "E5", "G5", "C6", "G5", "C6"], 0.11, Mallets.Marimba, random)),
        new("tap", -25, 0.02, static random => new Take(0.12).Add(Drums.Wood(760, 0.5, random, 0.035)))
    ];
}
