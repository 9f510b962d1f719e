namespace Varnok.Sounds;

/// <summary>A tune that hops: marimba and kalimba over plucked strings. Twelve bars that come round.</summary>
internal static class HopperPiece
{
    private static readonly Chord[] Chords = Line.Chords("D | D | G | A7 | D | Bm | G A | D | G | D | Em | A7");

    // The short note before each beat is the hop, the long one the landing.
    private static readonly Note[] Tune = Line.Tune(
        "F#5 2 A5 1 D5 2 r 1 | F#5 2 A5 1 D6 2 r 1 | B5 2 G5 1 D5 2 G5 1 | E5 3 r 2 E5 1 |" +
        "F#5 2 A5 1 D5 2 r 1 | F#5 2 B5 1 D6 2 r 1 | B5 2 G5 1 C#6 2 A5 1 | D6 3 r 3 |" +
        "B5 1 A5 1 G5 1 B5 2 r 1 | A5 1 G5 1 F#5 1 A5 2 r 1 | G5 1 F#5 1 E5 1 G5 2 B5 1 | A5 3 r 2 E5 1");

    private static readonly Note[] Answer = Line.Tune(
        "r 4 A4 1 D5 1 | r 6 | r 4 B4 1 D5 1 | r 2 A4 1 C#5 1 E5 2 | r 4 A4 1 D5 1 | r 6 | r 6 | r 2 A4 1 D5 1 F#5 2 |" +
        "r 4 D5 1 G5 1 | r 4 D5 1 F#5 1 | r 6 | r 2 C#5 1 E5 1 G5 2");

    public static Take Record()
    {
        var band = new Band(12, 0.2, 41);
        band.Strum(Chords, 0, "..U..U", 0.13, -0.35);
        band.Bass(Chords, 0, 0.3, lively: true);
        band.Play(Mallets.Marimba, Tune, 0, 0.36, 0.1, force: 0.75);
        band.Play(Mallets.Kalimba, Answer, 0, 0.26, 0.3, force: 0.6);
        band.Beat(Drums.Shaker, 0, 12, "5.35.3", 0.13, 0.4);
        band.Beat(static (force, random) => Drums.Wood(480, force, random, 0.06), 0, 12, ".....4..5...", 0.26, -0.4);
        return band.Finish(-25, 0.1);
    }
}
