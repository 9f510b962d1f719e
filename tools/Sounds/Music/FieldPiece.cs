/*
 * Builds one piece in 4/4 from two chord rows, laid out as field, field, hill, field. The tune is
 * played over each field row by another instrument: flute at 0, kalimba at 8, marimba at 24. The
 * hill at 16 has a tune of its own and a ukulele rocking its chords. From the second round on,
 * answer is set against the tune.
 */
namespace Varnok.Sounds;

/// <summary>An afternoon out in the fields with nothing to hurry for: a ukulele, somebody who whistles, a hill, and home. 32 bars of 4/4.</summary>
internal static class FieldPiece
{
    public static Take Record()
    {
        var field = Line.Chords("D | G | D | A | Bm | G | A | D");
        var hill = Line.Chords("G | A | D | Bm | G | Em | A | A7");
        Chord[] all = [.. field, .. field, .. hill, .. field];
        var tune = Line.Tune(
            "F#5 2 A5 1 F#5 1 D5 2 r 2 | B4 1 D5 1 G5 2 F#5 1 D5 1 r 2 | F#5 2 A5 1 B5 1 A5 2 F#5 2 | E5 3 C#5 1 A4 2 r 2 |" +
            "D5 2 F#5 1 B5 1 A5 2 F#5 2 | G5 1 F#5 1 D5 1 B4 1 D5 2 r 2 | E5 1 F#5 1 G5 1 E5 1 C#5 2 E5 2 | D5 4 r 4", Line.FourFour);
        // In the first, second and sixth bars its two notes fall just in the two eighths of rest
        // that end the tune's bar. In the third and seventh it is silent.
        var answer = Line.Tune(
            "r 6 D5 1 F#5 1 | r 6 B4 1 D5 1 | r 8 | r 4 E5 1 C#5 1 A4 2 | r 6 F#5 1 D5 1 | r 6 G4 1 B4 1 | r 8 | r 3 A4 1 D5 1 F#5 1 A5 2", Line.FourFour);
        // Band is told the bar length just as Line.Tune is, because notes count eighths and the
        // parts start at bars; 32 bars of 8 eighths at 0.215 s make 55 seconds.
        var band = new Band(32, 0.215, 47, Line.FourFour, swing: 0.15);
        band.Bass(all, 0, 0.3, lively: true);
        band.Strum(all, 0, "D..UD.DU", 0.12, -0.35);
        band.Play(Winds.Flute, tune, 0, 0.2, 0.1, force: 0.6);
        band.Play(Mallets.Kalimba, tune, 8, 0.34, 0.15, force: 0.75);
        band.Play(Winds.Clarinet, answer, 8, 0.16, -0.25, higher: -12, force: 0.6);
        band.Play(Winds.Flute, Line.Tune(
            "B5 3 G5 1 D5 2 G5 2 | C#6 3 A5 1 E5 2 A5 2 | D6 2 A5 1 F#5 1 A5 2 D5 2 | B5 2 F#5 1 D5 1 F#5 4 |" +
            "G5 1 B5 1 D6 2 B5 2 G5 2 | E5 1 G5 1 B5 2 G5 2 E5 2 | A5 2 E5 1 C#5 1 E5 2 A5 2 | G5 2 E5 2 C#5 2 r 2", Line.FourFour), 16, 0.2, -0.1, force: 0.65);
        band.Rock(Strings.Ukulele, hill, 16, 0.14, 0.3, 0.5);
        band.Play(Mallets.Marimba, tune, 24, 0.34, 0.1, force: 0.8);
        band.Play(Winds.Flute, answer, 24, 0.16, 0.25, force: 0.6);
        band.Beat(Drums.Shaker, 0, 32, "4.324.32", 0.14, 0.4);
        band.Beat(Drums.Frame, 8, 24, "6...4...6..34...", 0.2);
        band.Beat(static (force, random) => Drums.Wood(520, force, random, 0.05), 16, 16, "..4...4.", 0.2, -0.5);
        return band.Finish(-29, 0.1);
    }
}
