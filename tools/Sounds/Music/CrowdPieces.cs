namespace Varnok.Sounds;

/// <summary>A tune that runs: marimba over hand drums. In the menu it strolls.</summary>
internal static class CrowdPieces
{
    private static readonly Chord[] Chords = Line.Chords("D | D | G | A | D | Bm | G A | D");
    private static readonly Chord[] HighChords = Line.Chords("G | D | G | A | Bm | G | Em | A7");

    private static readonly Note[] Tune = Line.Tune(
        "D5 1 F#5 1 A5 1 F#5 1 A5 2 | D6 2 A5 1 B5 1 A5 2 | G5 1 B5 1 D6 1 B5 1 D6 2 | C#6 2 A5 1 B5 1 A5 2 |" +
        "D5 1 F#5 1 A5 1 F#5 1 A5 2 | B5 2 F#5 1 B5 1 D6 2 | B5 1 A5 1 G5 1 E5 1 F#5 1 G5 1 | F#5 1 E5 1 D5 2 r 2");

    private static readonly Note[] High = Line.Tune(
        "B5 3 G5 1 A5 1 B5 1 | A5 3 F#5 3 | B5 3 G5 1 A5 1 B5 1 | C#6 3 A5 3 |" +
        "D6 2 C#6 1 B5 2 F#5 1 | G5 2 A5 1 B5 3 | E5 1 F#5 1 G5 1 A5 1 B5 1 C#6 1 | A5 4 r 2");

    public static Take Run()
    {
        var band = new Band(16, 0.185, 31);
        band.Strum([.. Chords, .. HighChords], 0, "D.UD.U", 0.16, -0.35);
        band.Bass([.. Chords, .. HighChords], 0, 0.34, lively: true);
        band.Play(Mallets.Marimba, Tune, 0, 0.4, 0.1, force: 0.85);
        band.Play(Mallets.Kalimba, High, 8, 0.34, 0.15, force: 0.8);
        band.Play(Winds.Flute, High, 8, 0.12, -0.2, force: 0.6);
        band.Beat(Drums.Shaker, 0, 16, "735735", 0.18, 0.4);
        band.Beat(Drums.Frame, 0, 16, "8..5..8.45.3", 0.3);
        band.Beat(static (force, random) => Drums.Wood(520, force, random, 0.06), 0, 16, "..4..5", 0.3, -0.5);
        return band.Finish(-23, 0.1);
    }

    public static Take Stroll()
    {
        var band = new Band(8, 0.27, 32);
        band.Strum(Chords, 0, "D..D.U", 0.15, -0.3);
        band.Bass(Chords, 0, 0.28, lively: false);
        band.Play(Mallets.Kalimba, Tune, 0, 0.34, 0.1, force: 0.6);
        band.Beat(Drums.Shaker, 0, 8, "4..3..", 0.13, 0.4);
        return band.Finish(-25, 0.12);
    }
}
