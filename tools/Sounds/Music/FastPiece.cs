/*
 * Arranges the shared Theme as six parts of eight bars. The loop lays strumming, bass and some
 * held chords under each part; the calls after it place the tunes and drums by bar number.
 * SlowPiece uses the same Theme, so a change there alters both pieces.
 */
namespace Varnok.Sounds;

/// <summary>The same theme with wind in the sails: strummed strings, hand drum, and a dance at the end. 48 bars.</summary>
internal static class FastPiece
{
    public static Take Record()
    {
        var band = new Band(48, 0.2, 8);
        (Chord[] Chords, int Bar)[] parts =
        [
            (Theme.QuestionChords, 0), (Theme.AnswerChords, 8), (Theme.FarShoreChords, 16), (Theme.AnswerChords, 24),
            (Theme.DanceChords, 32), (Theme.DanceChords, 40)
        ];
        foreach (var (chords, bar) in parts)
        {
            // The tests on bar pick out parts by where they start: 16 is the far shore with its
            // thinner strumming, 32 the first dance. If a part moves, these tests and the Play
            // calls below must move with it.
            band.Strum(chords, bar, bar == 16 ? "D..D.." : "D.UD.U", 0.18, -0.35);
            band.Bass(chords, bar, 0.31, lively: true);
            if (bar is 16 or 32) band.Hold(chords, bar, 0.03);
        }

        band.Play(Mallets.Marimba, Theme.Question, 0, 0.4, 0.1, force: 0.8);
        band.Play(Mallets.Marimba, Theme.Answer, 8, 0.4, 0.1, force: 0.8);
        band.Play(Winds.Flute, Theme.Below, 8, 0.1, 0.35, force: 0.6);
        band.Play(Winds.Flute, Theme.FarShore, 16, 0.27, 0.1, force: 0.65);
        band.Rock(Mallets.Kalimba, Theme.FarShoreChords, 16, 0.12, 0.4, 0.5);
        band.Play(Mallets.Marimba, Theme.Answer, 24, 0.38, 0.1, force: 0.8);
        band.Play(Winds.Flute, Theme.Answer, 24, 0.1, -0.1, force: 0.6);
        band.Play(Mallets.Kalimba, Theme.Dance, 32, 0.34, 0.15, force: 0.7);
        band.Play(Mallets.Marimba, Theme.Dance, 40, 0.38, 0.1, force: 0.8);
        // Leaves out the first note. The others keep their own At, so they stay in place and do
        // not move forward.
        band.Play(Winds.Flute, Theme.Below[1..], 40, 0.11, 0.35, force: 0.6);

        band.Beat(Drums.Shaker, 0, 48, "725735", 0.17, 0.4);
        band.Beat(Drums.Frame, 0, 48, "7..4..7..4.3", 0.25);
        band.Beat(static (force, random) => Drums.Wood(520, force, random, 0.06), 8, 40, "...4.....4.2", 0.36, -0.5);
        return band.Finish(-25.5, 0.13, peak: -9.5);
    }
}
