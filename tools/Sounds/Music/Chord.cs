namespace Varnok.Sounds;

/// <summary>A chord by its usual name: "D", "F#m", "A7", or "D/F#" with another bass.</summary>
internal sealed class Chord
{
    private readonly int[] _steps;

    public Chord(string name)
    {
        var parts = name.Split('/');
        var kind = parts[0][(parts[0].Length > 1 && parts[0][1] == '#' ? 2 : 1)..];
        _steps = kind switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            _ => throw new FormatException($"{name} is no chord")
        };
        Root = Pitch.Class(parts[0]);
        Bass = Pitch.Class(parts[^1]);
    }

    /// <summary>The places of the root and of the lowest note in their octave.</summary>
    public int Root { get; }

    public int Bass { get; }

    /// <summary>The chord's lowest note from this key up.</summary>
    public int From(int key)
    {
        while (!Has(key)) key++;
        return key;
    }

    public bool Has(int key) => _steps.Contains(((key - Root) % 12 + 12) % 12);

    /// <summary>Its notes upwards, the first one not below this key.</summary>
    public int[] Upwards(int key, int count)
    {
        var notes = new int[count];
        for (var i = 0; i < count; i++) notes[i] = From(i == 0 ? key : notes[i - 1] + 1);
        return notes;
    }
}
