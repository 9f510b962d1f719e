/*
 * Holds the melodies and chord rows as shared arrays, parsed from text once when the class is
 * first used. Each melody belongs with the chord row declared just before it, and the second voice
 * with the answer, so a change to bars on one side needs the same on the other. The fields are
 * readonly but their elements are not: a piece that wrote into one would change it for the others.
 */
namespace Varnok.Sounds;

/// <summary>The game's tune, a boat song in D: both pieces of music are made of it. Each part has eight bars.</summary>
internal static class Theme
{
    public static readonly Chord[] QuestionChords = Line.Chords("D | G | D | A | Bm | G | Em | A A7");

    /// <summary>
    /// Lengths in a bar add up to six, here 2 + 1 + 2 + 1.
    /// </summary>
    public static readonly Note[] Question = Line.Tune(
        "F#5 2 E5 1 D5 2 A4 1 | B4 2 D5 1 B4 3 | A4 2 D5 1 F#5 2 A5 1 | G5 2 F#5 1 E5 3 |" +
        "F#5 2 E5 1 D5 2 F#5 1 | B5 2 A5 1 G5 2 D5 1 | G5 1 F#5 1 E5 1 B4 2 D5 1 | C#5 3 A4 2 E5 1");

    public static readonly Chord[] AnswerChords = Line.Chords("D | G | D | A | Bm | G | Em A7 | D");

    /// <summary>
    /// Bars one to six repeat the question; the end of bar seven and bar eight differ, to close on
    /// D instead of staying open on A7.
    /// </summary>
    public static readonly Note[] Answer = Line.Tune(
        "F#5 2 E5 1 D5 2 A4 1 | B4 2 D5 1 B4 3 | A4 2 D5 1 F#5 2 A5 1 | G5 2 F#5 1 E5 3 |" +
        "F#5 2 E5 1 D5 2 F#5 1 | B5 2 A5 1 G5 2 D5 1 | G5 1 F#5 1 E5 1 C#5 2 E5 1 | D5 5 r 1");

    /// <summary>A second voice below the answer.</summary>
    public static readonly Note[] Below = Line.Tune(
        "A4 3 F#4 3 | G4 6 | F#4 3 D5 3 | C#5 6 | B4 3 F#4 3 | G4 3 B4 3 | G4 3 A4 3 | F#4 5 r 1");

    public static readonly Chord[] FarShoreChords = Line.Chords("G | A | F#m | Bm | G | D/F# | Em | A A7");

    public static readonly Note[] FarShore = Line.Tune(
        "B4 1 D5 1 G5 1 B5 3 | A5 2 G5 1 E5 3 | A4 1 C#5 1 F#5 1 A5 3 | F#5 2 E5 1 D5 3 |" +
        "B4 2 D5 1 G5 2 F#5 1 | A5 2 F#5 1 D5 3 | E5 2 F#5 1 G5 2 B5 1 | A5 3 G5 2 E5 1");

    public static readonly Chord[] DanceChords = Line.Chords("Bm | G | D | A | Bm | G | Em A7 | D");

    public static readonly Note[] Dance = Line.Tune(
        "B4 1 C#5 1 D5 1 F#5 2 D5 1 | G5 1 F#5 1 G5 1 B5 2 G5 1 | F#5 1 G5 1 F#5 1 D5 2 A4 1 | E5 1 F#5 1 E5 1 C#5 3 |" +
        "B4 1 C#5 1 D5 1 F#5 2 B5 1 | A5 2 G5 1 D5 2 G5 1 | G5 1 F#5 1 E5 1 C#5 2 E5 1 | D5 5 r 1");
}
