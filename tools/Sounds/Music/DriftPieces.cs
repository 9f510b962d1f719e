/*
 * Builds two calm pieces of the same shape: an eight-bar chord row, a second one, and the first
 * again. In both, a rocking pattern, held chords and a bass run through the whole array, while the
 * tunes enter at bars 0, 8 and 16, each written for the row that stands there. The tunes are
 * parsed inside the methods, so a miscounted bar in one piece does not keep the other from being
 * made.
 */
namespace Varnok.Sounds;

/// <summary>Two pieces to drift along: one for the warm epochs, one for those of frost, clouds and stars. 24 bars each.</summary>
internal static class DriftPieces
{
    public static Take Warm()
    {
        var shore = Line.Chords("D | Bm | G | A | D | F#m | G | A");
        var deep = Line.Chords("Em | A | F#m | Bm | G | D | Em | A");
        // Three rows of eight fill the 24 bars given to Band. If a row changes length, the tunes
        // at bars 8 and 16 end up over the wrong chords.
        Chord[] all = [.. shore, .. deep, .. shore];
        var band = new Band(24, 0.4, 11);
        band.Rock(Mallets.Kalimba, all, 0, 0.18, -0.3, 0.5);
        band.Hold(all, 0, 0.06);
        band.Bass(all, 0, 0.28, lively: false);
        band.Play(Mallets.Marimba, Line.Tune("A4 3 F#5 3 | E5 2 D5 1 B4 3 | B4 2 D5 1 G5 3 | E5 5 r 1 | F#5 3 A5 3 | A5 2 F#5 1 C#5 3 | D5 2 B4 1 G4 3 | A4 4 r 2"), 0, 0.36, 0.1);
        band.Play(Winds.Flute, Line.Tune("G5 3 E5 3 | C#5 2 E5 1 A4 3 | A4 2 C#5 1 F#5 3 | D5 5 r 1 | B4 2 D5 1 G5 3 | F#5 2 D5 1 A4 3 | G4 2 B4 1 E5 3 | C#5 5 r 1"), 8, 0.2, 0.1, force: 0.6);
        band.Play(Mallets.Marimba, Line.Tune("A5 2 F#5 1 D5 3 | F#5 2 E5 1 D5 2 B4 1 | B4 1 D5 1 G5 1 B5 3 | A5 2 G5 1 E5 3 | F#5 2 A5 1 D6 3 | C#6 2 A5 1 F#5 3 | G5 2 D5 1 B4 2 D5 1 | C#5 2 E5 1 A4 3"), 16, 0.36, 0.1);
        // One long note to a bar, taken from the chord below it: F# for D and for Bm, G for G, C#
        // for A. It starts with the marimba tune at bar 16 and has to change along with shore.
        band.Play(Winds.Flute, Line.Tune("F#4 6 | F#4 6 | G4 6 | C#5 6 | D5 6 | C#5 6 | B4 6 | A4 5 r 1"), 16, 0.1, 0.3, force: 0.5);
        band.Beat(Drums.Shaker, 0, 24, "4.13.1", 0.16, 0.4);
        return band.Finish(-27.5, 0.24);
    }

    public static Take Clear()
    {
        var frost = Line.Chords("Bm | G | D | A | Em | G | Bm | A");
        var clouds = Line.Chords("G | D | Em | Bm | G | F#m | Em | A");
        Chord[] all = [.. frost, .. clouds, .. frost];
        var band = new Band(24, 0.4, 12);
        band.Rock(Strings.Harp, all, 0, 0.15, -0.3, 0.5);
        band.Hold(all, 0, 0.08);
        band.Bass(all, 0, 0.24, lively: false);
        band.Play(Mallets.Celesta, Line.Tune("F#5 4 D5 2 | B4 3 D5 3 | A5 4 F#5 2 | E5 5 r 1 | G5 3 E5 3 | D5 2 B4 1 G4 3 | F#5 3 B5 3 | A5 4 r 2"), 0, 0.26, 0.2);
        band.Play(Winds.Flute, Line.Tune("D5 3 G5 3 | A5 4 F#5 2 | G5 3 B5 3 | F#5 5 r 1 | B5 4 G5 2 | A5 3 C#5 3 | E5 3 G5 2 B4 1 | C#5 5 r 1"), 8, 0.18, 0.1, force: 0.55);
        band.Play(Mallets.Celesta, Line.Tune("F#5 2 B5 1 D6 3 | B5 2 G5 1 D5 3 | F#5 2 A5 1 D6 3 | C#6 2 A5 1 E5 3 | G5 2 B5 1 E6 3 | D6 2 B5 1 G5 3 | F#5 2 D5 1 B4 3 | C#5 4 r 2"), 16, 0.25, 0.2, force: 0.7);
        // This piece calls no Beat, so its pulse comes from the harp and the bass alone.
        return band.Finish(-28, 0.3);
    }
}
