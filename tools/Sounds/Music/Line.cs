namespace Varnok.Sounds;

/// <summary>One note of a tune: where it stands and how long it lasts, in eighths.</summary>
internal readonly record struct Note(int Key, int At, int Length);

/// <summary>
/// Reads tunes and chords. A tune is written in bars of six eighths, "F#5 2 E5 1 D5 3 | ...", and "r" rests; chords stand
/// between bars, two in a bar share it.
/// </summary>
internal static class Line
{
    public const int Bar = 6;

    public static Note[] Tune(string text)
    {
        var notes = new List<Note>();
        var at = 0;
        foreach (var bar in text.Split('|', StringSplitOptions.TrimEntries))
        {
            var start = at;
            var words = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < words.Length; i += 2)
            {
                var length = int.Parse(words[i + 1]);
                if (words[i] != "r") notes.Add(new Note(Pitch.Key(words[i]), at, length));
                at += length;
            }

            if (at != start + Bar) throw new FormatException($"The bar \"{bar}\" has {at - start} eighths");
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
