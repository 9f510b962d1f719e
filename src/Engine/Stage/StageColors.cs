namespace Varnok.Engine;

/// <summary>The colours of all looks that were seen: a row for each model and palette.</summary>
public sealed class StageColors
{
    internal const int MostRows = 1024;

    private readonly Dictionary<(Model, Palette?), int> _rows = [];
    private readonly uint[] _colors = new uint[MostRows * Model.MostColors];

    /// <summary>Grows when rows were added: the renderer's copy is then out of date.</summary>
    public int Version { get; private set; }

    /// <summary>Grows when all rows were given up; numbers from before are void.</summary>
    internal int Generation { get; private set; }

    public int RowCount => _rows.Count;

    public ReadOnlySpan<uint> Pixels => _colors;

    internal int RowOf(Model model, Palette? palette)
    {
        if (_rows.TryGetValue((model, palette), out var row)) return row;
        if (_rows.Count == MostRows)
        {
            _rows.Clear();
            Generation++;
        }

        row = _rows.Count;
        _rows.Add((model, palette), row);
        Version++;
        for (var i = 0; i < model.Colors.Count; i++)
        {
            var (name, color) = model.Colors[i];
            if (palette != null && palette.Colors.TryGetValue(name, out var other)) color = other;
            _colors[(row * Model.MostColors) + i] = color.Packed;
        }

        return row;
    }
}
