namespace Varnok.Sounds;

/// <summary>Names of notes ("F#5"), their keys (69 is A4) and frequencies.</summary>
internal static class Pitch
{
    private const string Letters = "C D EF G A B";

    public static int Key(string note)
    {
        var sharp = note[1] == '#';
        var octave = int.Parse(note[(sharp ? 2 : 1)..]);
        return 12 * (octave + 1) + Class(note);
    }

    /// <summary>The place of a note's name in its octave, 0 for C.</summary>
    public static int Class(string name)
    {
        var place = Letters.IndexOf(name[0]);
        if (place < 0 || name[0] == ' ') throw new FormatException($"{name} is no note");
        return place + (name.Length > 1 && name[1] == '#' ? 1 : 0);
    }

    public static string Name(int key)
    {
        var place = key % 12;
        return (Letters[place] == ' ' ? $"{Letters[place - 1]}#" : $"{Letters[place]}") + (key / 12 - 1);
    }

    public static double Hertz(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);

    public static double Hertz(string note) => Hertz(Key(note));
}
