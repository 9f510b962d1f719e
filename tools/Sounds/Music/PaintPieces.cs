namespace Varnok.Sounds;

/// <summary>For battles with paint: on tiptoe round the corners, and an evening at the quay before it.</summary>
internal static class PaintPieces
{
    private static readonly Chord[] Chords = Line.Chords("Bm | Bm | Em | F#7 | Bm | G | Em F#7 | Bm");

    private static readonly Note[] Steps = Line.Tune(
        "B3 1 r 1 D4 1 F#4 1 r 2 | B3 1 r 1 D4 1 A4 1 F#4 1 r 1 | E4 1 r 1 G4 1 B4 1 r 2 | A#4 1 r 1 F#4 1 C#4 1 r 2 |" +
        "B3 1 r 1 D4 1 F#4 1 r 2 | G4 1 r 1 D4 1 B4 1 r 2 | E4 1 G4 1 B4 1 A#4 1 F#4 1 E4 1 | D4 1 r 1 B3 1 B3 1 r 2");

    private static readonly Note[] Answer = Line.Tune(
        "r 3 F#5 1 r 1 F#5 1 | D5 1 r 1 B4 1 r 3 | r 3 G5 1 r 1 G5 1 | E5 1 C#5 1 A#4 1 r 3 |" +
        "r 3 B5 1 A5 1 F#5 1 | G5 2 D5 1 r 3 | G5 1 F#5 1 E5 1 C#5 1 E5 1 F#5 1 | B4 3 r 3");

    public static Take Battle()
    {
        var band = new Band(16, 0.17, 41);
        for (var half = 0; half < 16; half += 8)
        {
            band.Play(Mallets.Marimba, Steps, half, 0.36, -0.2, force: 0.8);
            band.Bass(Chords, half, 0.36, lively: true);
        }

        band.Play(Mallets.Marimba, Answer, 8, 0.34, 0.25, force: 0.85);
        band.Play(Winds.Flute, Answer, 8, 0.1, 0.25, force: 0.6);
        band.Strum(Chords, 8, "..D..U", 0.13, 0.35);
        band.Beat(Drums.Shaker, 0, 16, "524524", 0.17, 0.4);
        band.Beat(Drums.Frame, 0, 16, "8.....6....48..3..6.44", 0.26);
        band.Beat(static (force, random) => Drums.Wood(640, force, random, 0.05), 0, 16, "...5.3", 0.26, -0.5);
        return band.Finish(-24, 0.08);
    }

    public static Take Evening()
    {
        var chords = Line.Chords("D | G | Bm | A | G | D | Em | A");
        var band = new Band(8, 0.38, 42);
        band.Rock(Strings.Ukulele, chords, 0, 0.2, -0.3, 0.5);
        band.Bass(chords, 0, 0.26, lively: false);
        band.Play(Winds.Flute, Line.Tune("F#5 3 A5 3 | B5 2 A5 1 G5 3 | F#5 3 D5 3 | E5 5 r 1 | G5 2 F#5 1 G5 3 | A5 3 F#5 3 | G5 2 E5 1 B4 3 | C#5 4 r 2"), 0, 0.16, 0.15, force: 0.6);
        band.Surf(0.1, 2);
        return band.Finish(-25, 0.2);
    }
}
