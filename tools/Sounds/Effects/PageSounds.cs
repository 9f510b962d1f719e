/*
 * Makes dry bell effects for single touches and a short run of notes. Tap and turn share one
 * method and differ only in the pitches they pass.
 */
namespace Varnok.Sounds;

/// <summary>The shell with pages to read: small bells, clear and dry.</summary>
internal static class PageSounds
{
    public static readonly Effect[] All =
    [
        new("tap", -26, 0.02, static random => Bells(random, 880)),
        new("turn", -26, 0.05, static random => Bells(random, 587, 880)),
        new("solved", -22, 0.08, static random => Mallets.Notes(["D5", "F#5", "A5", "D6"], 0.08, Mallets.Kalimba, random, 0.7))
    ];

    private static Take Bells(Random random, params double[] notes)
    {
        // The take grows by 0.07 a note while starts lie 0.065 apart, so two bells get 0.49.
        var take = new Take(0.35 + (notes.Length * 0.07));
        for (var i = 0; i < notes.Length; i++)
        {
            var bell = Mallets.Kalimba(notes[i], 0.3, 0.7, random);
            // Fades the samples in place before they are added; after 0.3 seconds about 7 percent
            // is left.
            for (var at = 0; at < bell.Length; at++) bell[at] *= Math.Exp(-9.0 * at / Take.Rate);
            take.Add(bell, i * 0.065, 0.8);
        }

        return take;
    }
}
