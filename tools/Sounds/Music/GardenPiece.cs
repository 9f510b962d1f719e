/*
 * Builds one piece from a row of twelve bars, a cloud row of eight, and the twelve again, so that
 * sections start at bars 0, 12 and 20. Tune leads the first section on the kalimba, and Neighbour
 * takes its place in the last on the clarinet. Hum goes along with both, first on the flute and
 * then on the kalimba, an octave higher.
 */
namespace Varnok.Sounds;

/// <summary>A tune to weed by. In the middle a cloud passes, then a neighbour joins in with his clarinet. 32 bars.</summary>
internal static class GardenPiece
{
    /// <summary>
    /// D/F# has no space in it and so counts as one chord for the whole bar, whereas "Bm G" is
    /// split between the halves.
    /// </summary>
    private static readonly Chord[] Chords = Line.Chords("D | D/F# | G | A | Bm | G | D | A | G | A | Bm G | A7");

    private static readonly Note[] Tune = Line.Tune(
        "F#5 1 A5 2 F#5 1 E5 2 | D5 3 A4 3 | B4 1 D5 2 G5 1 F#5 2 | E5 5 r 1 |" +
        "F#5 1 B5 2 A5 1 F#5 2 | G5 2 E5 1 D5 3 | F#5 1 E5 2 D5 1 A4 2 | E5 5 r 1 |" +
        "B5 2 A5 1 G5 3 | A5 2 G5 1 E5 3 | F#5 1 D5 2 G5 1 B5 2 | A5 3 E5 2 r 1");

    /// <summary>
    /// Moves in long notes that belong to the chords of the row above; in the eleventh bar it
    /// changes from D to B halfway, just as Bm gives way to G.
    /// </summary>
    private static readonly Note[] Hum = Line.Tune("r 6 | r 6 | G4 6 | A4 6 | B4 6 | D5 6 | A4 6 | C#5 6 | D5 6 | E5 6 | D5 3 B4 3 | C#5 5 r 1");

    private static readonly Chord[] CloudChords = Line.Chords("Bm | F#m | G | D | Em | A | Bm | A7");

    private static readonly Note[] Cloud = Line.Tune(
        "D5 1 F#5 2 B5 3 | A5 1 F#5 2 C#5 3 | D5 1 G5 2 B5 2 A5 1 | F#5 5 r 1 |" +
        "G5 1 E5 2 B4 3 | C#5 1 E5 2 A5 3 | F#5 1 D5 2 B4 2 D5 1 | E5 5 r 1");

    private static readonly Note[] Neighbour = Line.Tune(
        "F#5 1 G5 1 A5 1 F#5 1 E5 1 D5 1 | A4 1 D5 1 F#5 1 A5 3 | G5 1 B5 2 A5 1 G5 2 | E5 1 F#5 1 G5 1 E5 3 |" +
        "F#5 1 B5 1 C#6 1 D6 1 B5 2 | B5 1 A5 1 G5 1 D5 3 | F#5 1 A5 2 F#5 1 D5 2 | E5 2 C#5 1 A4 3 |" +
        "B5 2 A5 1 G5 3 | A5 2 G5 1 E5 3 | F#5 1 D5 2 G5 1 B5 2 | A5 3 E5 2 r 1");

    public static Take Record()
    {
        Chord[] all = [.. Chords, .. CloudChords, .. Chords];
        var band = new Band(32, 0.27, 21);
        band.Strum(all, 0, "D.UD..", 0.15, -0.35);
        band.Bass(all, 0, 0.28, lively: false);
        band.Play(Mallets.Kalimba, Tune, 0, 0.34, 0.1, force: 0.65);
        band.Play(Winds.Flute, Hum, 0, 0.1, 0.3, force: 0.5);
        band.Play(Winds.Flute, Cloud, 12, 0.2, 0.2, force: 0.6);
        band.Rock(Mallets.Kalimba, CloudChords, 12, 0.12, 0.3, 0.45);
        band.Play(Winds.Clarinet, Neighbour, 20, 0.2, 0.2, higher: -12, force: 0.65);
        band.Play(Mallets.Kalimba, Hum, 20, 0.2, -0.1, higher: 12, force: 0.5);
        // Keeps the notes from the ninth bar on, At 48 and later. They keep their At, so the start
        // stays 20 and they sound from bar 28, where Neighbour ends with the same four bars.
        band.Play(Mallets.Kalimba, [.. Tune.Where(static note => note.At >= 8 * Line.SixEight)], 20, 0.3, 0.1, force: 0.65);
        band.Beat(Drums.Shaker, 0, 12, "4.23.2", 0.14, 0.4);
        band.Beat(Drums.Shaker, 20, 12, "423423", 0.14, 0.4);
        band.Beat(static (force, random) => Drums.Wood(420, force, random, 0.06), 0, 32, "5.....3..2..", 0.3, -0.4);
        return band.Finish(-27, 0.12);
    }
}
