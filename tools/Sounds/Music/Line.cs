namespace Varnok.Sounds;

/// <summary>One note of a tune: where it stands and how long it lasts, in eighths.</summary>
internal readonly record struct Note(int Key, int At, int Length);

/// <summary>
/// Reads tunes and chords. A tune is written in bars of six eighths, "F#5 2 E5 1 D5 3 | ...", or of eight, and "r" rests;
/// chords stand between bars, two in a bar share it.
/// </summary>
internal static class Line
{
    /// <summary>Eighths in a bar of 6/8 and of 4/4.</summary>
    public const int SixEight = 6;
    public const int FourFour = 8;

    public static Note[] Tune(string text, int bar = SixEight)
    {
        var notes = new List<Note>();
        var at = 0;
        foreach (var notation in text.Split('|', StringSplitOptions.TrimEntries))
        {
            var start = at;
            var words = notation.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < words.Length; i += 2)
            {
                var length = int.Parse(words[i + 1]);
                if (words[i] != "r") notes.Add(new Note(Pitch.Key(words[i]), at, length));
                at += length;
            }

            if (at != start + bar) throw new FormatException($"The bar \"{notation}\" has {at - start} eighths");
        }

        return [.. notes];
    }

    /// <summary>The chord of each half bar.</summary>
    public static Chord[] Chords(string text) =>
    [
        .. text.Split('|', StringSplitOptions.TrimEntries)
            .Select(static bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .SelectMany(static names => new[] { new Chord(names[0]), new Chord(names[^1]) })
    ];
}
