/*
 * Builds two pieces from chord rows and tunes that are parsed once, when the class is first used.
 * Run and Stroll each join eight-bar chord rows into one array, then lay tunes over it by bar
 * number, so a tune has to start at the bar where the chords it was written for stand. Nothing but
 * those numbers ties the two together. Both pieces draw on Chords, Tune, Back and High, so a
 * changed note in one of these is heard in both.
 */
namespace Varnok.Sounds;

/// <summary>One tune for a crowd: it runs, marimba over hand drums, and in the menu it strolls past a café.</summary>
internal static class CrowdPieces
{
    /// <summary>
    /// A bar with two names, such as "G A", gives G to its first half and A to its second; a single
    /// name is entered twice. Eight bars therefore make sixteen entries.
    /// </summary>
    private static readonly Chord[] Chords = Line.Chords("D | D | G | A | D | Bm | G A | D");

    /// <summary>
    /// A bar that does not add up to six eighths makes Line.Tune throw, and in a static field that
    /// keeps the whole class from loading, so neither piece can be made. The | that closes the
    /// first string is needed too: without it "2" and "D5" would run together and fail to parse.
    /// </summary>
    private static readonly Note[] Tune = Line.Tune(
        "D5 1 F#5 1 A5 1 F#5 1 A5 2 | D6 2 A5 1 B5 1 A5 2 | G5 1 B5 1 D6 1 B5 1 D6 2 | C#6 2 A5 1 B5 1 A5 2 |" +
        "D5 1 F#5 1 A5 1 F#5 1 A5 2 | B5 2 F#5 1 B5 1 D6 2 | B5 1 A5 1 G5 1 E5 1 F#5 1 G5 1 | F#5 1 E5 1 D5 2 r 2");

    /// <summary>The same way from the other end: what climbed comes down.</summary>
    private static readonly Note[] Back = Line.Tune(
        "A5 1 F#5 1 D5 1 A5 1 F#5 1 D5 1 | F#5 2 A5 1 D6 3 | B5 1 G5 1 D5 1 B5 1 G5 1 D5 1 | E5 2 A5 1 C#6 3 |" +
        "D6 1 A5 1 F#5 1 D6 1 A5 1 F#5 1 | B5 2 F#5 1 D5 3 | G5 1 A5 1 B5 1 A5 1 B5 1 C#6 1 | D6 3 r 3");

    private static readonly Chord[] HighChords = Line.Chords("G | D | G | A | Bm | G | Em | A7");

    private static readonly Note[] High = Line.Tune(
        "B5 3 G5 1 A5 1 B5 1 | A5 3 F#5 3 | B5 3 G5 1 A5 1 B5 1 | C#6 3 A5 3 |" +
        "D6 2 C#6 1 B5 2 F#5 1 | G5 2 A5 1 B5 3 | E5 1 F#5 1 G5 1 A5 1 B5 1 C#6 1 | A5 4 r 2");

    private static readonly Chord[] SquareChords = Line.Chords("Bm | G | D | A | Bm | G | Em | A7");

    /// <summary>
    /// Has its notes in the first three eighths of each bar, while Reply has its own in the last
    /// three, so the two answer without overlapping. A change of rhythm in one needs a look at the
    /// other.
    /// </summary>
    private static readonly Note[] Call = Line.Tune(
        "B4 1 D5 1 F#5 1 r 3 | B4 1 D5 1 G5 1 r 3 | A4 1 D5 1 F#5 1 r 3 | A4 1 C#5 1 E5 1 r 3 |" +
        "B4 1 D5 1 F#5 1 r 3 | D5 1 G5 1 B5 1 r 3 | E5 1 G5 1 B5 1 r 3 | A5 3 r 3");

    private static readonly Note[] Reply = Line.Tune(
        "r 3 B5 1 A5 1 F#5 1 | r 3 B5 1 G5 1 D5 1 | r 3 A5 1 F#5 1 D5 1 | r 3 C#6 1 A5 1 E5 1 |" +
        "r 3 D6 1 B5 1 F#5 1 | r 3 D6 1 B5 1 G5 1 | r 3 B5 1 G5 1 E5 1 | r 3 A5 1 B5 1 C#6 1");

    private static readonly Chord[] HomeChords = Line.Chords("G | D | Em | Bm | G | A | D | A7");

    private static readonly Note[] Home = Line.Tune(
        "B5 3 A5 2 G5 1 | A5 3 F#5 3 | G5 3 E5 2 F#5 1 | D5 5 r 1 |" +
        "G5 2 A5 1 B5 3 | C#6 2 B5 1 A5 3 | F#5 2 A5 1 D5 3 | E5 5 r 1");

    /// <summary>48 bars: in the middle two crowds shout at each other across a square.</summary>
    public static Take Run()
    {
        Chord[] all = [.. Chords, .. HighChords, .. Chords, .. SquareChords, .. HighChords, .. Chords];
        var band = new Band(48, 0.185, 31);
        // With two entries a bar, ..48 covers bars 0 to 23 and 64.. begins at bar 32. The strings
        // thus stay silent in bars 24 to 31, over SquareChords, where Call and Reply alternate.
        band.Strum(all[..48], 0, "D.UD.U", 0.16, -0.35);
        band.Strum(all[64..], 32, "D.UD.U", 0.16, -0.35);
        band.Bass(all, 0, 0.34, lively: true);
        band.Play(Mallets.Marimba, Tune, 0, 0.4, 0.1, force: 0.85);
        band.Play(Mallets.Kalimba, High, 8, 0.34, 0.15, force: 0.8);
        band.Play(Winds.Flute, High, 8, 0.12, -0.2, force: 0.6);
        band.Play(Mallets.Marimba, Back, 16, 0.4, 0.1, force: 0.85);
        band.Play(Mallets.Marimba, Call, 24, 0.42, -0.3, force: 0.9);
        band.Play(Mallets.Kalimba, Reply, 24, 0.36, 0.3, force: 0.85);
        band.Play(Winds.Reed, High, 32, 0.13, -0.2, higher: -12, force: 0.7);
        band.Play(Mallets.Kalimba, High, 32, 0.32, 0.15, force: 0.8);
        band.Play(Mallets.Marimba, Tune, 40, 0.4, 0.1, force: 0.9);
        band.Play(Winds.Flute, Tune, 40, 0.1, -0.2, force: 0.6);
        band.Beat(Drums.Shaker, 0, 48, "735735", 0.18, 0.4);
        band.Beat(Drums.Frame, 0, 24, "8..5..8.45.3", 0.3);
        // The number after the start is a count of bars, not an end: 0 + 24, 24 + 8 and 32 + 16
        // cover the 48 bars without a gap.
        band.Beat(Drums.Frame, 24, 8, "8.58.5", 0.32);
        band.Beat(Drums.Frame, 32, 16, "8..5..8.45.3", 0.3);
        band.Beat(static (force, random) => Drums.Wood(520, force, random, 0.06), 0, 48, "..4..5", 0.3, -0.5);
        return band.Finish(-25.5, 0.1);
    }

    /// <summary>32 bars.</summary>
    public static Take Stroll()
    {
        Chord[] all = [.. Chords, .. HighChords, .. Chords, .. HomeChords];
        var band = new Band(32, 0.27, 32);
        band.Strum(all, 0, "D..D.U", 0.15, -0.3);
        band.Bass(all, 0, 0.28, lively: false);
        band.Play(Mallets.Kalimba, Tune, 0, 0.34, 0.1, force: 0.6);
        band.Play(Winds.Reed, High, 8, 0.26, 0.2, higher: -12, force: 0.65);
        band.Play(Mallets.Kalimba, Back, 16, 0.32, 0.1, force: 0.6);
        // Home fits HomeChords, the fourth row of eight in all, hence bar 24. The kalimba doubles
        // it twelve keys above the reed.
        band.Play(Winds.Reed, Home, 24, 0.2, 0.2, higher: -12, force: 0.65);
        band.Play(Mallets.Kalimba, Home, 24, 0.24, 0, force: 0.55);
        band.Beat(Drums.Shaker, 0, 32, "4..3..", 0.13, 0.4);
        band.Beat(Drums.Brush, 8, 24, "...3.2", 0.12, -0.3);
        return band.Finish(-27.5, 0.12);
    }
}
