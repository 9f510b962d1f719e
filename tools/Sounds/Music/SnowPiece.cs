namespace Varnok.Sounds;

/// <summary>Little bells and a sledge's harness, for a sky full of snowmen.</summary>
internal static class SnowPiece
{
    private static readonly Chord[] Chords = Line.Chords("Bm | G | D | A | Bm | G | Em | F#7 | G | A | Bm | A");

    private static readonly Note[] Tune = Line.Tune(
        "F#5 2 B5 1 F#5 2 E5 1 | D5 2 G5 1 D5 3 | A5 2 F#5 1 D5 2 F#5 1 | E5 3 C#5 2 r 1 |" +
        "F#5 2 B5 1 D6 2 C#6 1 | B5 2 G5 1 D5 3 | E5 2 G5 1 B5 2 G5 1 | A#5 3 F#5 2 r 1 |" +
        "B5 2 D6 1 B5 2 G5 1 | C#6 2 A5 1 E5 3 | D6 2 B5 1 F#5 2 D5 1 | E5 4 r 2");

    public static Take Record()
    {
        var band = new Band(12, 0.205, 41);
        band.Bass(Chords, 0, 0.32, lively: true);
        band.Rock(Strings.Harp, Chords, 0, 0.14, -0.3, force: 0.5);
        band.Play(Mallets.Celesta, Tune, 0, 0.34, 0.15, force: 0.75);
        band.Beat(Drums.Shaker, 0, 12, "6.46.4", 0.2, 0.4);
        band.Beat(Drums.Frame, 0, 12, "6.....5..3..", 0.22);
        return band.Finish(-24, 0.16);
    }
}
