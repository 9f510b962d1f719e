namespace Varnok.Sounds;

/// <summary>A tune to weed by: ukulele, kalimba and a flute that hums along. Twelve bars that come round.</summary>
internal static class GardenPiece
{
    private static readonly Chord[] Chords = Line.Chords("D | D/F# | G | A | Bm | G | D | A | G | A | Bm G | A7");

    private static readonly Note[] Tune = Line.Tune(
        "F#5 1 A5 2 F#5 1 E5 2 | D5 3 A4 3 | B4 1 D5 2 G5 1 F#5 2 | E5 5 r 1 |" +
        "F#5 1 B5 2 A5 1 F#5 2 | G5 2 E5 1 D5 3 | F#5 1 E5 2 D5 1 A4 2 | E5 5 r 1 |" +
        "B5 2 A5 1 G5 3 | A5 2 G5 1 E5 3 | F#5 1 D5 2 G5 1 B5 2 | A5 3 E5 2 r 1");

    private static readonly Note[] Hum = Line.Tune("r 6 | r 6 | G4 6 | A4 6 | B4 6 | D5 6 | A4 6 | C#5 6 | D5 6 | E5 6 | D5 3 B4 3 | C#5 5 r 1");

    public static Take Record()
    {
        var band = new Band(12, 0.27, 21);
        band.Strum(Chords, 0, "D.UD..", 0.15, -0.35);
        band.Bass(Chords, 0, 0.28, lively: false);
        band.Play(Mallets.Kalimba, Tune, 0, 0.34, 0.1, force: 0.65);
        band.Play(Winds.Flute, Hum, 0, 0.1, 0.3, force: 0.5);
        band.Beat(Drums.Shaker, 0, 12, "4.23.2", 0.14, 0.4);
        band.Beat(static (force, random) => Drums.Wood(420, force, random, 0.06), 0, 12, "5.....3..2..", 0.3, -0.4);
        return band.Finish(-24, 0.12);
    }
}
