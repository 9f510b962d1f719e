/*
 * Makes snow effects from low-passed noise, thumps and bubbles, and short tunes from marimba and
 * celesta. Everything sits in the table as a static function that captures nothing and gets its
 * Random from the caller. Chained Add calls lay sounds over one another, and their offsets decide
 * which layers start together.
 */
namespace Varnok.Sounds;

/// <summary>Snow that flies, bursts and lands in a face.</summary>
internal static class SnowSounds
{
    /// <summary>
    /// The bubbles bend by a share of their pitch: pop rises from 190 to 418 hertz, while splat
    /// sinks from 150 to 75. In burst the second noise comes at 0.09 with a lower cut, 1200 after
    /// 2200, so the tail is duller than the hit. The second thump in boss sits on the third note, 2
    /// * 0.17 = 0.34, and has to follow the step.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("pop", -21, 0.04, static random => new Take(0.35).Add(Water.Bubble(190, 0.09, 1.2)).Add(Drums.Thump(0.8, random), 0, 0.7).Add(Noise.Whoosh(0.2, 2400, 700, 0.1, random), 0.01, 0.5)),
        new("twang", -20, 0.06, static random => new Take(0.45).Add(Strings.Ukulele(Pitch.Hertz("B3"), 0.35, 1, random)).Add(Noise.Whoosh(0.18, 3200, 1500, 0.1, random), 0, 0.4).Add(Mallets.Celesta(Pitch.Hertz("F#6"), 0.3, 0.5, random), 0, 0.3)),
        new("burst", -20, 0.05, static random => new Take(0.45).Add(Filters.LowPass(Noise.Burst(0.22, random), 2200), 0, 1).Add(Drums.Thump(0.9, random), 0, 0.6).Add(Filters.LowPass(Noise.Burst(0.12, random), 1200), 0.09, 0.4)),
        new("knock", -16, 0.08, static random => new Take(0.7).Add(Drums.Wood(470, 1, random, 0.08)).Add(Filters.LowPass(Noise.Burst(0.15, random), 2600), 0, 0.6).Add(Mallets.Celesta(Pitch.Hertz("B5"), 0.5, 0.8, random), 0.03, 0.6).Add(Mallets.Celesta(Pitch.Hertz("F#6"), 0.5, 0.8, random), 0.1, 0.6)),
        new("throw", -25, 0.04, static random => new Take(0.4).Add(Noise.Whoosh(0.34, 500, 1700, 0.6, random))),
        new("splat", -17, 0.05, static random => new Take(0.6).Add(Filters.LowPass(Noise.Burst(0.3, random), 1300)).Add(Drums.Thump(1, random), 0, 0.9).Add(Water.Bubble(150, 0.12, -0.5), 0.03, 0.7)),
        new("laugh", -23, 0.08, static random => Mallets.Notes(["B4", "F#4", "B4", "F#4"], 0.085, Mallets.Marimba, random)),
        new("boss", -18, 0.14, static random => Mallets.Notes(["B3", "B3", "F#3"], 0.17, Mallets.Marimba, random).Add(Drums.Thump(1, random), 0, 0.9).Add(Drums.Thump(1, random), 0.34, 1)),
        new("clear", -16, 0.14, static random => Mallets.Notes(["F#5", "B5", "D6", "F#6"], 0.1, Mallets.Celesta, random)),
        new("snowed", -18, 0.1, static random => Mallets.Notes(["F#4", "D4", "B3"], 0.17, Mallets.Marimba, random).Add(Filters.LowPass(Noise.Swell(0.8, 0.3, random), 900), 0, 0.5)),
        new("tick", -27, 0.02, static random => new Take(0.12).Add(Drums.Wood(900, 0.5, random, 0.03)))
    ];
}
