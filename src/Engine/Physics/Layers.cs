namespace Varnok.Engine;

/// <summary>
/// The game's table of layers, "layers.json": up to 32 names, and which of them do not meet. Layer 0 is "Default" also
/// where there is no table.
/// </summary>
public sealed class Layers
{
    public const int Most = 32;

    private readonly World _world;
    private readonly int[] _meets = new int[Most];
    private string[] _names = [];
    private int _read = -1;

    internal Layers(World world) => _world = world;

    /// <summary>Number of a layer. An unknown name is a fault of the game's code, and counts as "Default".</summary>
    public int Index(string name)
    {
        if (Has(name)) return Array.IndexOf(_names, name);
        Log.Error($"There is no layer '{name}'");
        return 0;
    }

    public bool Has(string name)
    {
        Refresh();
        return Array.IndexOf(_names, name) >= 0;
    }

    public string Name(int layer)
    {
        Refresh();
        return layer >= 0 && layer < _names.Length ? _names[layer] : "";
    }

    public LayerMask Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names) mask |= 1 << Index(name);
        return new LayerMask(mask);
    }

    /// <summary>A mask as content writes it: names with blanks, or "all"; null if one is unknown.</summary>
    internal LayerMask? Read(string text)
    {
        if (text == "all") return LayerMask.All;
        var mask = 0;
        foreach (var name in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            if (!Has(name)) return null;
            mask |= 1 << Array.IndexOf(_names, name);
        }

        return new LayerMask(mask);
    }

    internal bool Meet(int a, int b)
    {
        Refresh();
        return (_meets[a] & (1 << b)) != 0;
    }

    /// <summary>Reads the table when the game has changed; a faulty one throws.</summary>
    internal void Refresh()
    {
        if (_read == _world.Content.Version) return;
        _read = _world.Content.Version;
        _names = ["Default"];
        Array.Fill(_meets, -1);
        if (_world.Content.Find("", "layers", ".json") is not { } file) return;
        var table = (LayerTable)JsonByField.ReadFile(_world, typeof(LayerTable), file);
        if (table.Names.Length is 0 or > Most || table.Names[0] != "Default" || table.Names.Distinct().Count() < table.Names.Length)
            throw new ContentException(_world.Content.Shown(file), 1, $"1 to {Most} different names are needed, of which the first is Default");
        _names = table.Names;
        foreach (var (name, others) in table.Only) Restrict(file, name, others, only: true);
        foreach (var (name, others) in table.Ignore) Restrict(file, name, others, only: false);
    }

    private void Restrict(string file, string name, string others, bool only)
    {
        if (Read(name) is not { } own || Read(others) is not { } mask)
            throw new ContentException(_world.Content.Shown(file), 1, $"'{name}: {others}' names an unknown layer");
        for (var a = 0; a < Most; a++)
        {
            if (!own.Has(a)) continue;
            for (var b = 0; b < Most; b++)
            {
                if (mask.Has(b) == only) continue;
                _meets[a] &= ~(1 << b);
                _meets[b] &= ~(1 << a);
            }
        }
    }

    /// <summary>The file: "ignore" and "only" say for some layers (names with blanks) which others they never or only meet.</summary>
    private sealed class LayerTable
    {
        public string[] Names { get; init; } = [];
        public Dictionary<string, string> Ignore { get; init; } = [];
        public Dictionary<string, string> Only { get; init; } = [];
    }
}
