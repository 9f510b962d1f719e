/*
 * Arranges the shared Theme as four parts of eight bars, with the answer heard twice. The loop
 * gives each part the same harp, held chords and bass, and the calls after it set the tunes at the
 * same start bars. At 0.335 s an eighth, 32 bars of six come to 64 seconds.
 */
namespace Varnok.Sounds;

/// <summary>An afternoon in the bay: the theme on marimba and flute over a rocking harp. 32 bars, a little over a minute.</summary>
internal static class SlowPiece
{
    public static Take Record()
    {
        var band = new Band(32, 0.335, 5);
        (Chord[] Chords, int Bar)[] parts =
        [
            (Theme.QuestionChords, 0), (Theme.AnswerChords, 8), (Theme.FarShoreChords, 16), (Theme.AnswerChords, 24)
        ];
        foreach (var (chords, bar) in parts)
        {
            band.Rock(Strings.Harp, chords, bar, 0.14, -0.3);
            band.Hold(chords, bar, 0.045);
            band.Bass(chords, bar, 0.3, lively: false);
        }

        band.Play(Mallets.Marimba, Theme.Question, 0, 0.42, 0.1);
        band.Play(Mallets.Marimba, Theme.Answer, 8, 0.42, 0.1);
        band.Play(Winds.Flute, Theme.Below, 8, 0.1, 0.35, force: 0.6);
        band.Play(Winds.Flute, Theme.FarShore, 16, 0.24, 0.05, force: 0.65);
        band.Play(Mallets.Marimba, Theme.Answer, 24, 0.4, 0.1);
        // Doubles the marimba an octave higher and very softly, which sets the second answer apart
        // from the one at bar 8.
        band.Play(Mallets.Celesta, Theme.Answer, 24, 0.07, 0.4, higher: 12, force: 0.5);
        band.Play(Winds.Flute, Theme.Below, 24, 0.1, 0.35, force: 0.6);

        // The drums wait for bar 8, so the question is heard without them; 8 + 24 reaches the end.
        band.Beat(Drums.Shaker, 8, 24, "5.24.2", 0.25, 0.4);
        band.Beat(Drums.Frame, 8, 24, "6.....4.....", 0.34);
        band.Surf(0.07, 4);
        return band.Finish(-27, 0.2, peak: -11);
    }
}
