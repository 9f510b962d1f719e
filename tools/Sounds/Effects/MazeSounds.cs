/*
 * Makes four effects from bubbles, wood, thumps and filtered noise. Three are single chains in the
 * table, and the fourth needs a loop over its notes, so it has a method.
 */
namespace Varnok.Sounds;

/// <summary>Wet paint and a heavy little ball.</summary>
internal static class MazeSounds
{
    public static readonly Effect[] All =
    [
        new("plop", -28, 0.02, static random => new Take(0.2).Add(Water.Bubble(294, 0.07, 0.7), 0, 0.8).Add(Filters.LowPass(Noise.Burst(0.03, random), 1500), 0, 0.15)),
        new("thud", -25, 0.05, static random => new Take(0.35).Add(Drums.Thump(0.7, random), 0, 0.8).Add(Drums.Wood(170, 0.8, random, 0.08)).Add(Water.Bubble(150, 0.07, -0.4), 0, 0.5)),
        new("tick", -26, 0.02, static random => new Take(0.15).Add(Drums.Wood(620, 0.5, random, 0.04)).Add(Water.Bubble(700, 0.04, 0.3), 0, 0.3)),
        new("done", -19, 0.1, Done)
    ];

    private static Take Done(Random random)
    {
        var take = new Take(1.5);
        // Index counts from zero, so the notes start at 0, 0.085, 0.17 and 0.255. Half the
        // frequency puts the bubble an octave below its note.
        foreach (var (index, note) in new[] { "D5", "F#5", "A5", "D6" }.Index())
            take.Add(Mallets.Marimba(Pitch.Hertz(note), 0.6, 0.8, random), index * 0.085, 0.8).Add(Water.Bubble(Pitch.Hertz(note) / 2, 0.07, 0.6), index * 0.085, 0.4);
        // 0.255 is the start of the last note, 3 * 0.085, and has to follow the step and the
        // number of notes.
        return take.Damp(0.9, 0.255);
    }
}
