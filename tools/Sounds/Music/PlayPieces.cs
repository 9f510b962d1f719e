namespace Varnok.Sounds;

/// <summary>Loops for the small games, half a minute each: a tune, another one, and both come round.</summary>
internal static class PlayPieces
{
    /// <summary>A taxi in the morning traffic: walking bass, wooden clicks, a marimba that is in a hurry.</summary>
    public static Take Taxi()
    {
        var chords = Line.Chords("Bm | Bm | G | A | Bm | D | Em | A7 | G | D | Em | Bm | G | D | Em A | Bm");
        var band = new Band(16, 0.19, 41);
        band.Bass(chords, 0, 0.4, lively: true);
        band.Strum(chords, 0, "..U.DU", 0.13, -0.4);
        band.Play(Mallets.Marimba, Line.Tune(
            "F#5 1 F#5 1 B5 1 r 1 A5 1 F#5 1 | D5 2 B4 1 r 3 | G5 1 G5 1 B5 1 r 1 A5 1 G5 1 | E5 2 C#5 1 r 3 |" +
            "F#5 1 F#5 1 B5 1 r 1 A5 1 F#5 1 | A5 2 D5 1 r 3 | G5 1 F#5 1 E5 1 r 1 D5 1 B4 1 | C#5 2 E5 1 r 3"), 0, 0.4, 0.1, force: 0.85);
        band.Play(Winds.Flute, Line.Tune(
            "B5 3 D6 3 | A5 5 r 1 | G5 3 B5 3 | F#5 5 r 1 | B5 3 D6 3 | A5 3 F#5 3 | G5 2 E5 1 C#5 2 E5 1 | B4 5 r 1"), 8, 0.17, -0.1, force: 0.65);
        band.Play(Mallets.Marimba, Line.Tune(
            "r 3 D5 1 G5 1 B5 1 | r 3 D5 1 F#5 1 A5 1 | r 3 B4 1 E5 1 G5 1 | r 3 B4 1 D5 1 F#5 1 |" +
            "r 3 D5 1 G5 1 B5 1 | r 3 D5 1 F#5 1 A5 1 | r 3 E5 1 C#5 1 A4 1 | B4 2 F#5 1 B5 3"), 8, 0.26, 0.3, force: 0.7);
        band.Beat(Drums.Shaker, 0, 16, "634634", 0.16, 0.4);
        band.Beat(Drums.Frame, 0, 16, "8.....5..8..", 0.3);
        band.Beat(static (force, random) => Drums.Wood(680, force, random, 0.05), 0, 16, "...5....5.35", 0.3, -0.5);
        return band.Finish(-24, 0.08);
    }

    /// <summary>A ball that thinks about its way: bells over a slow harp.</summary>
    public static Take Maze()
    {
        var chords = Line.Chords("G | Em | D | A | G | Bm | Em | A | Em | G | D | F#m | G | Em | A | D");
        var band = new Band(16, 0.33, 42);
        band.Rock(Strings.Harp, chords, 0, 0.15, -0.3, 0.45);
        band.Bass(chords, 0, 0.24, lively: false);
        band.Play(Mallets.Celesta, Line.Tune(
            "B4 2 D5 1 G5 3 | E5 2 G5 1 B5 3 | A5 2 F#5 1 D5 3 | E5 5 r 1 | B5 2 A5 1 G5 3 | F#5 2 D5 1 B4 3 | G4 2 B4 1 E5 3 | C#5 5 r 1"), 0, 0.24, 0.15);
        band.Play(Mallets.Kalimba, Line.Tune(
            "G5 1 E5 2 B4 3 | B5 1 G5 2 D5 3 | A5 1 F#5 2 D5 3 | C#5 1 F#5 2 A5 3 | B5 3 D6 2 B5 1 | G5 3 B5 2 G5 1 | E5 3 C#5 2 A4 1 | D5 5 r 1"), 8, 0.32, 0.1);
        band.Beat(static (force, random) => Drums.Wood(430, force, random, 0.08), 0, 16, "....3.....2.", 0.24, 0.4);
        return band.Finish(-26, 0.22);
    }

    /// <summary>Ducklings in a row: they waddle on low wood, and now and then one whistles.</summary>
    public static Take Ducklings()
    {
        var chords = Line.Chords("D | D | G | D | A | A7 | D | A | G | G | D | Bm | Em | A7 | D | D");
        var band = new Band(16, 0.26, 43);
        band.Bass(chords, 0, 0.38, lively: true);
        band.Play(Mallets.Marimba, Line.Tune(
            "D4 1 r 1 A4 1 F#4 1 r 2 | D4 1 r 1 A4 1 F#4 1 r 1 A4 1 | G4 1 r 1 D5 1 B4 1 r 2 | A4 1 r 1 F#4 1 D4 1 r 2 |" +
            "A4 1 r 1 E5 1 C#5 1 r 2 | A4 1 r 1 G4 1 E4 1 r 1 G4 1 | F#4 1 r 1 A4 1 D5 1 r 2 | E5 1 C#5 1 A4 1 r 3"), 0, 0.42, 0.1, force: 0.75);
        band.Play(Winds.Flute, Line.Tune(
            "B5 2 G5 1 D5 3 | B5 1 C#6 1 D6 1 B5 3 | A5 2 F#5 1 D5 3 | F#5 1 G5 1 F#5 1 D5 3 | G5 2 E5 1 B4 3 | C#5 1 E5 1 G5 1 A5 3 | F#5 2 E5 1 D5 3 | r 6"), 8, 0.2, -0.1, force: 0.6);
        band.Strum(chords, 0, "..U..U", 0.12, -0.35);
        band.Beat(static (force, random) => Drums.Wood(360, force, random, 0.07), 0, 16, "5..3..5..3.4", 0.34, 0.45);
        band.Beat(Drums.Shaker, 8, 8, "4.24.2", 0.14, 0.4);
        return band.Finish(-25, 0.1);
    }

    /// <summary>A rainy afternoon with a box of blocks: a musical clock that nobody winds up too far.</summary>
    public static Take Blocks()
    {
        var chords = Line.Chords("D | G | D | A | Bm | G | Em | A | G | D/F# | Em | D | G | Bm | Em A | D");
        var band = new Band(16, 0.36, 44);
        band.Rock(Mallets.Celesta, chords, 0, 0.09, -0.4, 0.4);
        band.Hold(chords, 0, 0.05);
        band.Bass(chords, 0, 0.2, lively: false);
        band.Play(Mallets.Kalimba, Line.Tune(
            "F#5 3 A5 3 | G5 2 D5 1 B4 3 | A4 3 F#5 3 | E5 5 r 1 | D5 3 F#5 3 | B5 2 A5 1 G5 3 | E5 3 G5 3 | A5 5 r 1 |" +
            "B5 3 G5 3 | A5 2 F#5 1 D5 3 | G5 3 E5 3 | F#5 5 r 1 | B4 3 D5 3 | F#5 2 D5 1 B4 3 | G5 2 E5 1 C#5 3 | D5 5 r 1"), 0, 0.3, 0.1, force: 0.6);
        return band.Finish(-27, 0.25);
    }
}
