/*
 * Builds one 40-bar piece from three melodies and their chord rows, written as text and parsed
 * when the class is first used. Record joins the chord rows into one row for bass and harp, then
 * lays each melody over the bars where its own chords sound. The order is the tune (12 bars), the
 * rest (8), the tune's first eight bars, the downhill part (8) and the tune's last four. A change
 * to one part's length moves the start bars of those after it.
 */
namespace Varnok.Sounds;

/// <summary>Little bells and a sledge's harness, for a sky full of snowmen. It rests, then goes downhill. 40 bars.</summary>
internal static class SnowPiece
{
    private static readonly Chord[] Chords = Line.Chords("Bm | G | D | A | Bm | G | Em | F#7 | G | A | Bm | A");

    private static readonly Note[] Tune = Line.Tune(
        "F#5 2 B5 1 F#5 2 E5 1 | D5 2 G5 1 D5 3 | A5 2 F#5 1 D5 2 F#5 1 | E5 3 C#5 2 r 1 |" +
        "F#5 2 B5 1 D6 2 C#6 1 | B5 2 G5 1 D5 3 | E5 2 G5 1 B5 2 G5 1 | A#5 3 F#5 2 r 1 |" +
        "B5 2 D6 1 B5 2 G5 1 | C#6 2 A5 1 E5 3 | D6 2 B5 1 F#5 2 D5 1 | E5 4 r 2");

    private static readonly Chord[] RestChords = Line.Chords("Em | Bm | Em | F#7 | G | D | Em | F#7");

    private static readonly Note[] Rest = Line.Tune(
        "G5 2 B5 1 E5 2 r 1 | F#5 2 D5 1 B4 3 | G5 2 B5 1 E6 2 D6 1 | C#6 3 A#5 3 |" +
        "B5 2 G5 1 D5 2 G5 1 | A5 2 F#5 1 D5 3 | G5 2 F#5 1 E5 2 G5 1 | F#5 5 r 1");

    private static readonly Chord[] DownhillChords = Line.Chords("G | A | F#m | Bm | Em | A | D | F#7");

    private static readonly Note[] Downhill = Line.Tune(
        "D5 1 G5 1 B5 1 D6 2 B5 1 | C#6 1 A5 1 E5 1 C#6 2 A5 1 | A5 1 F#5 1 C#5 1 A5 2 F#5 1 | B5 3 F#5 2 r 1 |" +
        "G5 1 B5 1 E6 1 B5 2 G5 1 | A5 1 C#6 1 E6 1 C#6 2 A5 1 | D6 2 A5 1 F#5 2 D5 1 | C#5 2 E5 1 F#5 3");

    public static Take Record()
    {
        // Notes keep their place within the whole tune, so the notes of end still begin at bar 8,
        // not at 0.
        Note[] start = [.. Tune.Where(static note => note.At < 8 * Line.SixEight)], end = [.. Tune.Except(start)];
        // A bar takes two entries, so 16 is the cut after eight bars: 12 + 8 + 8 + 8 + 4 = 40, as
        // the band is told.
        Chord[] all = [.. Chords, .. RestChords, .. Chords[..16], .. DownhillChords, .. Chords[16..]];
        var band = new Band(40, 0.205, 41);
        band.Bass(all, 0, 0.32, lively: true);
        band.Rock(Strings.Harp, all, 0, 0.14, -0.3, force: 0.5);
        band.Play(Mallets.Celesta, Tune, 0, 0.34, 0.15, force: 0.75);
        band.Hold(RestChords, 12, 0.05);
        band.Play(Winds.Clarinet, Rest, 12, 0.3, 0.1, higher: -12, force: 0.6);
        band.Play(Mallets.Kalimba, start, 20, 0.36, 0.1, force: 0.75);
        band.Play(Mallets.Celesta, start, 20, 0.1, 0.35, higher: 12, force: 0.5);
        band.Play(Mallets.Celesta, Downhill, 28, 0.34, 0.15, force: 0.8);
        band.Play(Mallets.Marimba, Downhill, 28, 0.26, -0.1, higher: -12, force: 0.7);
        // Given 28 and not 36, as these notes carry eight bars of their own: 28 + 8 = 36, where
        // the downhill part ends.
        band.Play(Mallets.Celesta, end, 28, 0.34, 0.15, force: 0.7);
        // The shaker and the frame drum leave out bars 12 to 19, where the held chords and the
        // clarinet play.
        band.Beat(Drums.Shaker, 0, 12, "6.46.4", 0.2, 0.4);
        band.Beat(Drums.Shaker, 20, 20, "635635", 0.2, 0.4);
        band.Beat(Drums.Frame, 0, 12, "6.....5..3..", 0.22);
        band.Beat(Drums.Frame, 20, 20, "6.....5..3..", 0.24);
        return band.Finish(-26.5, 0.16);
    }
}
