namespace Varnok.Sounds;

/// <summary>Two short loops to drift along: one for the warm epochs, one for those of frost, clouds and stars. 8 bars each.</summary>
internal static class DriftPieces
{
    public static Take Warm()
    {
        var chords = Line.Chords("D | Bm | G | A | D | F#m | G | A");
        var band = new Band(8, 0.4, 11);
        band.Rock(Mallets.Kalimba, chords, 0, 0.2, -0.3, 0.5);
        band.Hold(chords, 0, 0.06);
        band.Bass(chords, 0, 0.28, lively: false);
        band.Play(Mallets.Marimba, Line.Tune("A4 3 F#5 3 | E5 2 D5 1 B4 3 | B4 2 D5 1 G5 3 | E5 5 r 1 | F#5 3 A5 3 | A5 2 F#5 1 C#5 3 | D5 2 B4 1 G4 3 | A4 4 r 2"), 0, 0.36, 0.1);
        band.Beat(Drums.Shaker, 0, 8, "4.13.1", 0.16, 0.4);
        return band.Finish(-24, 0.24);
    }

    public static Take Clear()
    {
        var chords = Line.Chords("Bm | G | D | A | Em | G | Bm | A");
        var band = new Band(8, 0.4, 12);
        band.Rock(Strings.Harp, chords, 0, 0.15, -0.3, 0.5);
        band.Hold(chords, 0, 0.08);
        band.Bass(chords, 0, 0.24, lively: false);
        band.Play(Mallets.Celesta, Line.Tune("F#5 4 D5 2 | B4 3 D5 3 | A5 4 F#5 2 | E5 5 r 1 | G5 3 E5 3 | D5 2 B4 1 G4 3 | F#5 3 B5 3 | A5 4 r 2"), 0, 0.26, 0.2);
        return band.Finish(-24, 0.3);
    }
}
