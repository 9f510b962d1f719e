/*
 * Builds two pieces in different metres. Battle is in 4/4, and its sections of eight bars go
 * corner, corner, charge, corner; it uses the tunes kept in fields. Evening is in 6/8 and parses
 * its own. A tune in 4/4 needs Line.FourFour, and so does its Band, while Line.Chords takes no bar
 * length: it gives two chords a bar in either metre, so a half bar is four eighths in one piece
 * and three in the other.
 */
namespace Varnok.Sounds;

/// <summary>For battles with paint: on tiptoe round the corners in 4/4, and an evening at the quay before it.</summary>
internal static class PaintPieces
{
    /// <summary>
    /// The seventh bar changes from G to F#7 on its fifth eighth, and the three tunes over this row
    /// turn there as well: Steps, Lookout and Found each go to F# at that point and later touch A#,
    /// a note of F#7. Whoever changes this bar has to change all three.
    /// </summary>
    private static readonly Chord[] CornerChords = Line.Chords("Bm | Bm | G | F#7 | Bm | Em | G F#7 | Bm");

    /// <summary>What goes on below everything else.</summary>
    private static readonly Note[] Steps = Line.Tune(
        "B3 1 r 1 B3 1 D4 1 r 1 F#4 1 E4 1 D4 1 | B3 1 r 1 B3 1 D4 1 r 1 A4 1 F#4 1 r 1 |" +
        "G3 1 r 1 G3 1 B3 1 r 1 D4 1 B3 1 G3 1 | F#3 1 r 1 F#3 1 A#3 1 r 1 C#4 1 E4 1 r 1 |" +
        "B3 1 r 1 B3 1 D4 1 r 1 F#4 1 E4 1 D4 1 | E4 1 r 1 E4 1 G4 1 r 1 B4 1 G4 1 E4 1 |" +
        "G4 1 r 1 D4 1 B3 1 F#4 1 r 1 C#4 1 A#3 1 | B3 2 r 2 F#4 1 r 1 B3 1 r 1", Line.FourFour);

    private static readonly Note[] Lookout = Line.Tune(
        "F#5 2 r 1 F#5 1 E5 1 D5 1 r 2 | B4 1 D5 1 F#5 2 r 4 | G5 2 r 1 G5 1 F#5 1 D5 1 r 2 | C#5 1 E5 1 A#4 2 r 4 |" +
        "B5 2 r 1 A5 1 F#5 1 D5 1 r 2 | E5 1 G5 1 B5 2 r 4 | D5 1 G5 1 B5 1 G5 1 F#5 1 C#5 1 A#4 1 C#5 1 | B4 3 r 5", Line.FourFour);

    /// <summary>
    /// Stands in for Lookout when the corner chords return, with more notes in the same eight bars.
    /// </summary>
    private static readonly Note[] Found = Line.Tune(
        "F#5 1 E5 1 D5 1 F#5 1 B5 2 r 2 | F#5 1 E5 1 D5 1 B4 1 F#4 2 r 2 | G5 1 F#5 1 D5 1 G5 1 B5 2 r 2 | A#5 1 F#5 1 E5 1 C#5 1 A#4 2 r 2 |" +
        "B4 1 D5 1 F#5 1 B5 1 D6 2 r 2 | B5 1 G5 1 E5 1 B4 1 G4 2 r 2 | G5 1 D5 1 B4 1 D5 1 F#5 1 E5 1 C#5 1 A#4 1 | B4 3 r 5", Line.FourFour);

    private static readonly Chord[] ChargeChords = Line.Chords("G | A | F#m | Bm | G | A | Em | F#7");

    private static readonly Note[] Charge = Line.Tune(
        "B5 3 A5 1 G5 2 D5 2 | C#6 3 B5 1 A5 2 E5 2 | A5 3 G5 1 F#5 2 C#5 2 | D5 2 F#5 2 B5 2 r 2 |" +
        "D6 3 B5 1 G5 2 B5 2 | E6 3 C#6 1 A5 2 C#6 2 | B5 2 G5 2 E5 2 G5 2 | F#5 4 A#5 2 r 2", Line.FourFour);

    /// <summary>32 bars: steps, somebody who looks round the corner, the charge, and hide-and-seek again.</summary>
    public static Take Battle()
    {
        Chord[] all = [.. CornerChords, .. CornerChords, .. ChargeChords, .. CornerChords];
        var band = new Band(32, 0.195, 41, Line.FourFour);
        band.Bass(all, 0, 0.34, lively: true);
        // Steps fits CornerChords only, so it leaves out bar 16, where the charge has other chords
        // and the marimba rocks them instead. The cast is needed because a bare collection
        // expression has no type that foreach could take.
        foreach (var bar in (int[])[0, 8, 24]) band.Play(Mallets.Marimba, Steps, bar, 0.34, -0.2, force: 0.8);
        band.Play(Winds.Clarinet, Lookout, 8, 0.2, 0.25, higher: -12, force: 0.75);
        band.Play(Mallets.Kalimba, Lookout, 8, 0.24, 0.2, force: 0.7);
        band.Rock(Mallets.Marimba, ChargeChords, 16, 0.2, -0.3, 0.65);
        band.Play(Mallets.Kalimba, Charge, 16, 0.3, 0.15, force: 0.85);
        band.Play(Winds.Reed, Charge, 16, 0.14, 0, higher: -12, force: 0.75);
        band.Play(Mallets.Marimba, Found, 24, 0.36, 0.25, force: 0.85);
        band.Play(Winds.Flute, Found, 24, 0.1, 0.25, force: 0.6);
        // Gets ChargeChords and not all: the first chord given sounds at the start bar, so passing
        // all with 16 would play the corner chords under the charge.
        band.Strum(ChargeChords, 16, "..D...DU", 0.13, 0.35);
        band.Beat(Drums.Shaker, 0, 32, "52425242", 0.16, 0.4);
        band.Beat(Drums.Frame, 0, 16, "8.....5.7..5....", 0.26);
        // Between two stretches of one pattern the charge has its own; the three together cover
        // the 32 bars.
        band.Beat(Drums.Frame, 16, 8, "8..58...", 0.3);
        band.Beat(Drums.Frame, 24, 8, "8.....5.7..5....", 0.26);
        band.Beat(Drums.Brush, 8, 24, "..6...6.", 0.3, 0.1);
        band.Beat(static (force, random) => Drums.Wood(640, force, random, 0.05), 0, 32, "...5..3.", 0.24, -0.5);
        return band.Finish(-27, 0.08);
    }

    /// <summary>24 bars: a flute on one side of the water, an accordion on the other.</summary>
    public static Take Evening()
    {
        var quay = Line.Chords("D | G | Bm | A | G | D | Em | A");
        var water = Line.Chords("Bm | F#m | G | D | Em | Bm | G | A");
        // The quay row comes twice, and the flute plays over it both times, with a new tune at bar
        // 16. The reed has the water row to itself.
        Chord[] all = [.. quay, .. water, .. quay];
        var band = new Band(24, 0.38, 42);
        band.Rock(Strings.Ukulele, all, 0, 0.19, -0.3, 0.5);
        band.Bass(all, 0, 0.26, lively: false);
        band.Play(Winds.Flute, Line.Tune("F#5 3 A5 3 | B5 2 A5 1 G5 3 | F#5 3 D5 3 | E5 5 r 1 | G5 2 F#5 1 G5 3 | A5 3 F#5 3 | G5 2 E5 1 B4 3 | C#5 4 r 2"), 0, 0.16, 0.15, force: 0.6);
        band.Play(Winds.Reed, Line.Tune("D5 3 F#5 3 | C#5 2 A4 1 F#4 3 | G4 2 B4 1 D5 3 | A4 5 r 1 | B4 2 E5 1 G5 3 | F#5 2 D5 1 B4 3 | B4 2 D5 1 G5 2 F#5 1 | E5 5 r 1"), 8, 0.21, -0.2, force: 0.6);
        band.Play(Winds.Flute, Line.Tune("F#5 2 G5 1 A5 3 | D6 2 B5 1 G5 3 | F#5 2 E5 1 D5 3 | C#5 2 D5 1 E5 3 | B5 2 A5 1 G5 3 | A5 2 F#5 1 D5 3 | E5 2 G5 1 B5 2 G5 1 | A5 4 r 2"), 16, 0.15, 0.15, force: 0.6);
        // Each long note belongs to its chord, such as D over D, G over G and F# over Bm, so the
        // reed can lie under the second flute tune without clashing with the harmony.
        band.Play(Winds.Reed, Line.Tune("D4 6 | G4 6 | F#4 6 | E4 6 | B4 6 | A4 6 | G4 6 | E4 5 r 1"), 16, 0.07, -0.2, force: 0.5);
        band.Surf(0.1, 2);
        return band.Finish(-28.5, 0.2);
    }
}
