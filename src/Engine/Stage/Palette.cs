/*
 * Holds named colours sorted by name and unchanged after construction, so palettes compare and
 * hash by content and can be part of the key for a colour row in StageColors.
 */
using System.Collections.ObjectModel;

namespace Varnok.Engine;

/// <summary>Colours by name that take the place of a model's own: a team's shirt, a car's paint. Content writes it as "shirt=#D9614A hair=#222".</summary>
public sealed class Palette : IEquatable<Palette>
{
    private readonly SortedList<string, Color> _colors;

    public Palette(params IEnumerable<KeyValuePair<string, Color>> colors)
    {
        _colors = new SortedList<string, Color>(StringComparer.Ordinal);
        // A name given twice keeps its last colour, which is how With replaces one.
        foreach (var (name, color) in colors) _colors[name] = color;
    }

    public IReadOnlyDictionary<string, Color> Colors => new ReadOnlyDictionary<string, Color>(_colors);

    /// <summary>The same with one colour changed or added.</summary>
    public Palette With(string name, Color color) => new([.. _colors, new(name, color)]);

    public static bool TryParse(string text, out Palette? palette)
    {
        palette = null;
        var colors = new List<KeyValuePair<string, Color>>();
        foreach (var part in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            var cut = part.IndexOf('=');
            // A cut of -1 means no '=', 0 an empty name; "shirt=#222" cuts at 5.
            if (cut <= 0 || !TextValues.TryRead(null, typeof(Color), part[(cut + 1)..], out var color)) return false;
            colors.Add(new(part[..cut], (Color)color!));
        }

        // Blank text has no parts and gives an empty palette, not null.
        palette = new Palette(colors);
        return true;
    }

    /// <summary>
    /// Pairs are compared in sorted order, so "a=#222 b=#333" equals "b=#333 a=#222".
    /// </summary>
    public bool Equals(Palette? other) => other != null && _colors.SequenceEqual(other._colors);

    public override bool Equals(object? other) => Equals(other as Palette);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        // Same order as in Equals, so equal palettes hash alike.
        foreach (var (name, color) in _colors)
        {
            hash.Add(name);
            hash.Add(color);
        }

        return hash.ToHashCode();
    }
}
