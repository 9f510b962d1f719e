/*
 * Builds one piece from rows of 12, 8, 12 and 8 bars, starting at 0, 12, 20 and 32. Tune and
 * Answer open it, LookDown follows over its own chords, and the third section brings the first row
 * back with Skips in place of Tune's first eight bars. Top closes it on marimba and flute
 * together. The shaker pauses for LookDown, and the frame drum joins only at bar 20.
 */
namespace Varnok.Sounds;

/// <summary>A tune that hops. It comes back with more notes in it, after a look down from the clouds. 40 bars.</summary>
internal static class HopperPiece
{
    private static readonly Chord[] Chords = Line.Chords("D | D | G | A7 | D | Bm | G A | D | G | D | Em | A7");

    // The short note before each beat is the hop, the long one the landing.
    private static readonly Note[] Tune = Line.Tune(
        "F#5 2 A5 1 D5 2 r 1 | F#5 2 A5 1 D6 2 r 1 | B5 2 G5 1 D5 2 G5 1 | E5 3 r 2 E5 1 |" +
        "F#5 2 A5 1 D5 2 r 1 | F#5 2 B5 1 D6 2 r 1 | B5 2 G5 1 C#6 2 A5 1 | D6 3 r 3 |" +
        "B5 1 A5 1 G5 1 B5 2 r 1 | A5 1 G5 1 F#5 1 A5 2 r 1 | G5 1 F#5 1 E5 1 G5 2 B5 1 | A5 3 r 2 E5 1");

    /// <summary>
    /// Enters late in the bar, never before the third eighth, where Tune holds its long note or
    /// rests. Four of the twelve bars are left empty.
    /// </summary>
    private static readonly Note[] Answer = Line.Tune(
        "r 4 A4 1 D5 1 | r 6 | r 4 B4 1 D5 1 | r 2 A4 1 C#5 1 E5 2 | r 4 A4 1 D5 1 | r 6 | r 6 | r 2 A4 1 D5 1 F#5 2 |" +
        "r 4 D5 1 G5 1 | r 4 D5 1 F#5 1 | r 6 | r 2 C#5 1 E5 1 G5 2");

    private static readonly Chord[] LookDownChords = Line.Chords("Bm | F#m | G | D | Em | Bm | G | A7");

    private static readonly Note[] LookDown = Line.Tune(
        "B5 2 F#5 1 D5 2 r 1 | A5 2 F#5 1 C#5 2 r 1 | G5 2 B5 1 D6 2 B5 1 | A5 3 r 2 F#5 1 |" +
        "G5 2 E5 1 B4 2 r 1 | F#5 2 D5 1 B4 2 r 1 | B5 1 A5 1 G5 1 D5 2 G5 1 | E5 3 r 3");

    /// <summary>The first eight bars of the tune by someone who has got the knack of it.</summary>
    private static readonly Note[] Skips = Line.Tune(
        "F#5 1 G5 1 A5 1 D5 2 r 1 | F#5 1 G5 1 A5 1 D6 2 A5 1 | B5 1 A5 1 G5 1 D5 1 G5 1 B5 1 | C#6 1 A5 1 G5 1 E5 2 r 1 |" +
        "F#5 1 G5 1 A5 1 D5 2 F#5 1 | F#5 1 D6 1 C#6 1 B5 2 F#5 1 | B5 1 A5 1 G5 1 C#6 1 B5 1 A5 1 | D6 3 r 3");

    private static readonly Chord[] TopChords = Line.Chords("G | A | F#m | Bm | G | A | D | A7");

    private static readonly Note[] Top = Line.Tune(
        "B5 2 A5 1 G5 2 B5 1 | C#6 2 B5 1 A5 2 r 1 | A5 2 G5 1 F#5 2 A5 1 | D6 3 r 2 D6 1 |" +
        "D6 1 B5 1 G5 1 B5 2 r 1 | C#6 1 A5 1 E5 1 A5 2 r 1 | F#5 2 A5 1 D6 2 A5 1 | E5 3 r 3");

    public static Take Record()
    {
        // Band is given 40 bars, the sum of these four rows; the start bars below are the running
        // totals 12, 20 and 32.
        Chord[] all = [.. Chords, .. LookDownChords, .. Chords, .. TopChords];
        var band = new Band(40, 0.2, 41);
        band.Strum(all, 0, "..U..U", 0.13, -0.35);
        band.Bass(all, 0, 0.3, lively: true);
        band.Play(Mallets.Marimba, Tune, 0, 0.36, 0.1, force: 0.75);
        band.Play(Mallets.Kalimba, Answer, 0, 0.26, 0.3, force: 0.6);
        band.Play(Winds.Flute, LookDown, 12, 0.26, 0.1, force: 0.65);
        band.Rock(Mallets.Kalimba, LookDownChords, 12, 0.13, 0.3, 0.5);
        band.Play(Mallets.Kalimba, Skips, 20, 0.36, 0.1, force: 0.75);
        band.Play(Mallets.Marimba, Answer, 20, 0.22, 0.3, force: 0.6);
        // The notes kept here begin at eighth 48 and hold on to that position, so with a start of
        // 20 they come in at bar 28, right when Skips is over.
        band.Play(Mallets.Marimba, [.. Tune.Where(static note => note.At >= 8 * Line.SixEight)], 20, 0.36, 0.1, force: 0.75);
        band.Play(Mallets.Marimba, Top, 32, 0.38, 0.1, force: 0.85);
        band.Play(Winds.Flute, Top, 32, 0.12, -0.1, force: 0.65);
        band.Beat(Drums.Shaker, 0, 12, "5.35.3", 0.13, 0.4);
        band.Beat(Drums.Shaker, 20, 20, "535535", 0.14, 0.4);
        band.Beat(static (force, random) => Drums.Wood(480, force, random, 0.06), 0, 40, ".....4..5...", 0.26, -0.4);
        band.Beat(Drums.Frame, 20, 20, "6.....4..3..", 0.24);
        return band.Finish(-27.5, 0.1);
    }
}
