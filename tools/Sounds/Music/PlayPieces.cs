/*
 * Builds four separate pieces, each in one method that shares no state with the others. The order
 * is the same in each: chord rows are joined into all, a Band is made for that many bars,
 * accompaniment, tunes and drums are laid on by bar number, and Finish gives the Take. The Taxi is
 * in 4/4 and the others are in 6/8. Bars times eighths times the second argument of Band give the
 * length in seconds: 32 x 8 x 0.2 is about 51 for the Taxi, 24 x 6 x 0.33 about 48 for the Maze.
 */
namespace Varnok.Sounds;

/// <summary>Music of the small games, some fifty seconds each.</summary>
internal static class PlayPieces
{
    /// <summary>A taxi in the morning traffic: a walking bass that swings, a tune twice, another street, and home. 32 bars of 4/4.</summary>
    public static Take Taxi()
    {
        // Most bars here change chord on the fifth eighth, and the tunes over this row are written
        // to suit. Its three places in all are bars 0, 8 and 24.
        var street = Line.Chords("D Bm | Em A7 | F#m Bm | Em A7 | G | D Bm | Em A7 | D");
        var bridge = Line.Chords("G | G A | F#m | Bm | G | Em | A A7 | A7");
        Chord[] all = [.. street, .. street, .. bridge, .. street];
        var tune = Line.Tune(
            "F#5 1 A5 2 F#5 1 D5 1 F#5 2 r 1 | G5 1 B5 2 G5 1 E5 2 r 2 | A5 1 C#6 2 A5 1 F#5 1 D5 2 r 1 | E5 1 G5 2 E5 1 C#5 2 A4 2 |" +
            "B5 2 A5 1 G5 2 r 1 D5 1 G5 1 | A5 2 F#5 1 D5 1 B4 2 r 2 | E5 1 F#5 1 G5 1 B5 1 A5 1 G5 1 E5 1 C#5 1 | D5 3 r 5", Line.FourFour);
        // Takes the place of tune in the last round over the same chords, but busier: eight notes
        // in the first bar where tune has five.
        var rush = Line.Tune(
            "F#5 1 A5 1 D6 1 A5 1 F#5 1 D5 1 B4 1 D5 1 | E5 1 G5 1 B5 1 G5 1 E5 2 r 2 | C#5 1 F#5 1 A5 1 C#6 1 B5 2 F#5 2 | G5 1 E5 1 B4 1 E5 1 C#5 2 r 2 |" +
            "D6 2 B5 1 G5 2 r 1 B5 1 G5 1 | A5 2 F#5 1 A5 1 D5 2 r 2 | B5 1 G5 1 E5 1 G5 1 C#6 1 A5 1 G5 1 E5 1 | D5 3 r 5", Line.FourFour);
        // Line.FourFour goes both to Band and to the tunes. Line.Tune checks a bar only against
        // the length it is given, so the two have to be changed together.
        var band = new Band(32, 0.2, 41, Line.FourFour, swing: 0.3);
        band.Walk(all, 0, 0.4);
        band.Strum(all, 0, "..D...U.", 0.13, -0.4);
        band.Play(Mallets.Marimba, tune, 0, 0.38, 0.1, force: 0.85);
        band.Play(Winds.Clarinet, tune, 8, 0.29, -0.1, higher: -12, force: 0.75);
        // Fills in while the clarinet has the tune. It comes in at the end of a bar or not at all,
        // until the last: there tune stops after three eighths, and these five notes take up the
        // five of rest.
        band.Play(Mallets.Marimba, Line.Tune(
            "r 6 A5 1 D6 1 | r 6 G5 1 C#6 1 | r 6 F#5 1 B5 1 | r 8 | r 8 | r 6 F#5 1 B5 1 | r 8 | r 3 A5 1 B5 1 A5 1 F#5 1 D5 1", Line.FourFour), 8, 0.28, 0.3, force: 0.7);
        band.Play(Winds.Flute, Line.Tune(
            "B5 3 D6 1 B5 2 G5 2 | B5 2 G5 2 C#6 2 A5 2 | A5 3 C#6 1 A5 2 F#5 2 | D5 4 F#5 2 r 2 |" +
            "G5 3 B5 1 D6 2 B5 2 | G5 2 E5 2 B4 4 | C#5 1 D5 1 E5 1 F#5 1 G5 2 E5 2 | A5 2 E5 2 C#5 2 r 2", Line.FourFour), 16, 0.25, -0.1, force: 0.65);
        band.Rock(Mallets.Kalimba, bridge, 16, 0.13, 0.3, 0.5);
        band.Play(Mallets.Marimba, rush, 24, 0.4, 0.1, force: 0.9);
        band.Beat(Drums.Shaker, 0, 32, "5.435.43", 0.16, 0.4);
        band.Beat(Drums.Brush, 0, 32, "..5...5.", 0.24, 0.1);
        band.Beat(Drums.Frame, 0, 32, "6...4...6...4..3", 0.26);
        band.Beat(static (force, random) => Drums.Wood(680, force, random, 0.05), 24, 8, "...5..5.", 0.26, -0.5);
        return band.Finish(-27, 0.08, peak: -11);
    }

    /// <summary>A ball that thinks about its way: bells over a slow harp. 24 bars.</summary>
    public static Take Maze()
    {
        // Sixteen bars, enough for two tunes of eight: the celesta takes the first half, and the
        // kalimba at bar 8 plays over the second, which begins on Em.
        var there = Line.Chords("G | Em | D | A | G | Bm | Em | A | Em | G | D | F#m | G | Em | A | D");
        var thought = Line.Chords("Bm | F#m | G | D | Em | Bm | G | A");
        Chord[] all = [.. there, .. thought];
        var band = new Band(24, 0.33, 42);
        band.Rock(Strings.Harp, all, 0, 0.15, -0.3, 0.45);
        band.Bass(all, 0, 0.24, lively: false);
        band.Play(Mallets.Celesta, Line.Tune(
            "B4 2 D5 1 G5 3 | E5 2 G5 1 B5 3 | A5 2 F#5 1 D5 3 | E5 5 r 1 | B5 2 A5 1 G5 3 | F#5 2 D5 1 B4 3 | G4 2 B4 1 E5 3 | C#5 5 r 1"), 0, 0.24, 0.15);
        band.Play(Mallets.Kalimba, Line.Tune(
            "G5 1 E5 2 B4 3 | B5 1 G5 2 D5 3 | A5 1 F#5 2 D5 3 | C#5 1 F#5 2 A5 3 | B5 3 D6 2 B5 1 | G5 3 B5 2 G5 1 | E5 3 C#5 2 A4 1 | D5 5 r 1"), 8, 0.32, 0.1);
        // Only thought is held, from bar 16, so the chords lie under the clarinet and leave the
        // bells before it bare.
        band.Hold(thought, 16, 0.05);
        band.Play(Winds.Clarinet, Line.Tune(
            "F#5 3 r 1 D5 1 B4 1 | C#5 4 r 2 | D5 2 G5 1 B5 3 | A5 3 F#5 3 | G5 2 E5 1 B4 3 | D5 2 F#5 1 B5 3 | G5 2 D5 1 B4 3 | E5 5 r 1"), 16, 0.23, 0.1, higher: -12, force: 0.55);
        band.Beat(static (force, random) => Drums.Wood(430, force, random, 0.08), 0, 24, "....3.....2.", 0.24, 0.4);
        return band.Finish(-29, 0.22);
    }

    /// <summary>Ducklings in a row: they waddle on low wood, one whistles, and their uncle plays the clarinet. 32 bars.</summary>
    public static Take Ducklings()
    {
        var waddle = Line.Chords("D | D | G | D | A | A7 | D | A");
        var whistle = Line.Chords("G | G | D | Bm | Em | A7 | D | D");
        var parade = Line.Chords("G | D | A | Bm | G | D | Em A7 | D");
        Chord[] all = [.. waddle, .. whistle, .. waddle, .. parade];
        // Written for waddle and used wherever that row stands, at bars 0 and 16. The other two
        // rows have tunes of their own.
        var steps = Line.Tune(
            "D4 1 r 1 A4 1 F#4 1 r 2 | D4 1 r 1 A4 1 F#4 1 r 1 A4 1 | G4 1 r 1 D5 1 B4 1 r 2 | A4 1 r 1 F#4 1 D4 1 r 2 |" +
            "A4 1 r 1 E5 1 C#5 1 r 2 | A4 1 r 1 G4 1 E4 1 r 1 G4 1 | F#4 1 r 1 A4 1 D5 1 r 2 | E5 1 C#5 1 A4 1 r 3");
        var march = Line.Tune(
            "B5 1 r 1 G5 1 D5 1 r 2 | A5 1 r 1 F#5 1 D5 1 r 2 | C#6 1 r 1 A5 1 E5 1 r 2 | D6 2 B5 1 F#5 3 |" +
            "G5 1 A5 1 B5 1 D6 2 B5 1 | A5 1 B5 1 A5 1 F#5 2 D5 1 | E5 1 G5 1 B5 1 C#5 1 E5 1 A5 1 | D5 3 r 3");
        var band = new Band(32, 0.26, 43);
        band.Bass(all, 0, 0.38, lively: true);
        band.Play(Mallets.Marimba, steps, 0, 0.42, 0.1, force: 0.75);
        // The last bar is a rest written out as "r 6", since Line.Tune rejects an empty bar. It
        // leaves a breath before the steps return at bar 16.
        band.Play(Winds.Flute, Line.Tune(
            "B5 2 G5 1 D5 3 | B5 1 C#6 1 D6 1 B5 3 | A5 2 F#5 1 D5 3 | F#5 1 G5 1 F#5 1 D5 3 | G5 2 E5 1 B4 3 | C#5 1 E5 1 G5 1 A5 3 | F#5 2 E5 1 D5 3 | r 6"), 8, 0.25, -0.1, force: 0.6);
        // Softer than the first time, 0.26 against 0.42, because the clarinet now has the tune and
        // the steps only accompany it.
        band.Play(Mallets.Marimba, steps, 16, 0.26, 0.3, force: 0.65);
        band.Play(Winds.Clarinet, Line.Tune(
            "D5 1 E5 1 F#5 1 A5 2 F#5 1 | D5 1 r 1 F#5 1 A4 3 | B4 1 D5 1 G5 1 B5 2 G5 1 | A5 2 F#5 1 D5 3 |" +
            "C#5 1 E5 1 A5 1 C#6 2 A5 1 | G5 1 E5 1 C#5 1 A4 3 | F#5 1 A5 1 F#5 1 D5 2 F#5 1 | E5 3 r 3"), 16, 0.22, -0.1, higher: -12, force: 0.75);
        band.Play(Mallets.Marimba, march, 24, 0.36, 0.1, force: 0.8);
        // Plays along with the marimba twelve keys lower. In the seventh bar march turns from Em
        // to A7 after three eighths, as parade does.
        band.Play(Winds.Clarinet, march, 24, 0.16, -0.2, higher: -12, force: 0.7);
        band.Strum(all, 0, "..U..U", 0.12, -0.35);
        band.Beat(static (force, random) => Drums.Wood(360, force, random, 0.07), 0, 32, "5..3..5..3.4", 0.34, 0.45);
        band.Beat(Drums.Shaker, 8, 24, "4.24.2", 0.14, 0.4);
        band.Beat(Drums.Brush, 24, 8, "...5..", 0.2, 0.1);
        return band.Finish(-28.5, 0.1);
    }

    /// <summary>A rainy afternoon with a box of blocks: a musical clock that nobody winds up too far. 24 bars.</summary>
    public static Take Blocks()
    {
        // Sixteen bars with a kalimba tune of the same length. "Em A" is shared by two chords;
        // D/F# is a single name and fills its bar.
        var box = Line.Chords("D | G | D | A | Bm | G | Em | A | G | D/F# | Em | D | G | Bm | Em A | D");
        var window = Line.Chords("Em | A | D | Bm | G | D | Em | A");
        Chord[] all = [.. box, .. window];
        // No Beat follows: the celesta rocking through all the chords and the bass keep time by
        // themselves.
        var band = new Band(24, 0.36, 44);
        band.Rock(Mallets.Celesta, all, 0, 0.09, -0.4, 0.4);
        band.Hold(all, 0, 0.05);
        band.Bass(all, 0, 0.2, lively: false);
        band.Play(Mallets.Kalimba, Line.Tune(
            "F#5 3 A5 3 | G5 2 D5 1 B4 3 | A4 3 F#5 3 | E5 5 r 1 | D5 3 F#5 3 | B5 2 A5 1 G5 3 | E5 3 G5 3 | A5 5 r 1 |" +
            "B5 3 G5 3 | A5 2 F#5 1 D5 3 | G5 3 E5 3 | F#5 5 r 1 | B4 3 D5 3 | F#5 2 D5 1 B4 3 | G5 2 E5 1 C#5 3 | D5 5 r 1"), 0, 0.3, 0.1, force: 0.6);
        // Starts at bar 16, when the kalimba tune has ended, and follows window, so the two tunes
        // do not overlap.
        band.Play(Winds.Flute, Line.Tune(
            "G5 3 B5 3 | A5 2 E5 1 C#5 3 | F#5 3 A5 3 | D5 5 r 1 | B4 2 D5 1 G5 3 | F#5 2 D5 1 A4 3 | B4 2 E5 1 G5 3 | E5 5 r 1"), 16, 0.13, 0.1, force: 0.5);
        return band.Finish(-30.5, 0.25);
    }
}
