using System.Text;

namespace Varnok;

/// <summary>
/// A table of named bounded values: what a ship earns, how long a boost lasts. Its arithmetic changes the left table in
/// place and, between two tables, only the names that both have.
/// </summary>
public class Settings : ReferenceCollection
{
    public List<Setting> list = [];

    private Dictionary<SettingName, Setting>? _dictionary;

    public Settings() => type = ReferenceType.Settings;

    /// <summary>Content writes a table as {"Earning": 2, "Speed": 1}.</summary>
    public Settings(Dictionary<SettingName, Clamper> values) : this()
    {
        foreach (var (name, value) in values) list.Add(new Setting(name, value));
    }

    public Settings(JsonMap? dictionary) : this() => Deserealize(dictionary);

    /// <summary>From a list of row maps.</summary>
    public Settings(IEnumerable<object?> rows) : this()
    {
        foreach (var row in rows) list.Add(new Setting(row as JsonMap));
    }

    public int Count => list.Count;

    public List<Setting> List => list;

    public override List<IReference> Items => list.ConvertAll(IReference (row) => row);

    /// <summary>Rows by name; of two with one name the first counts.</summary>
    public Dictionary<SettingName, Setting> Dictionary
    {
        get
        {
            if (_dictionary != null) return _dictionary;
            _dictionary = [];
            foreach (var row in list) _dictionary.TryAdd(row.settingName, row);
            return _dictionary;
        }
    }

    /// <summary>The stored value of a name; a new zero, which is not stored, for an unknown one.</summary>
    public Clamper this[SettingName name]
    {
        get => Dictionary.TryGetValue(name, out var row) ? row.value : Clamper.Zero;
        set => Set(name, value);
    }

    public static Settings operator +(Settings a, Settings b) => a.Each(b, (value, other) => _ = value + other);

    public static Settings operator -(Settings a, Settings b) => a.Each(b, (value, other) => _ = value - other);

    public static Settings operator *(Settings a, float factor)
    {
        foreach (var row in a.list) _ = row.value * factor;
        return a;
    }

    public static Settings operator /(Settings a, float divisor)
    {
        foreach (var row in a.list) _ = row.value / divisor;
        return a;
    }

    public bool Contains(SettingName name) => Dictionary.ContainsKey(name);

    /// <summary>Copies the numbers into the stored value, or stores this very value under a new name.</summary>
    public void Set(SettingName name, Clamper value)
    {
        if (Dictionary.TryGetValue(name, out var row))
        {
            row.value.Set(value);
            return;
        }

        var added = new Setting(name, value);
        list.Add(added);
        Dictionary[name] = added;
    }

    public void Remove(SettingName name)
    {
        if (!Dictionary.TryGetValue(name, out var row)) return;
        list.Remove(row);
        _dictionary = null;
    }

    public Settings Clone()
    {
        var copy = new Settings();
        foreach (var row in list) copy.list.Add(new Setting(row.settingName, row.value.Clone()));
        return copy;
    }

    public void Multyply(float factor) => _ = this * factor;

    public void Multyply(Settings other) => Each(other, (value, factor) => _ = value * factor.current);

    public void Addition(Settings other) => _ = this + other;

    /// <summary>Takes over the names that this table lacks, with the other table's own value objects.</summary>
    public void Contact(Settings other)
    {
        foreach (var row in other.list.ToArray())
            if (!Contains(row.settingName)) Set(row.settingName, row.value);
    }

    /// <summary>Adds random shares of the maxima.</summary>
    public void AdditionByPercent(Settings other) => Each(other, (value, range) => value.AdditionByPercent(range));

    /// <summary>Adds the share of each maximum that the other table's value reaches in its own range.</summary>
    public void Koef(Settings other)
    {
        foreach (var row in list)
        {
            if (!other.Dictionary.TryGetValue(row.settingName, out var by)) continue;
            row.value.Plus(row.value.max * by.value.Percent);
            if (row.settingName == SettingName.Cage) row.value.current = MathF.Truncate(row.value.current);
        }
    }

    public void Replace(Settings other) => Each(other, (value, by) => value.Set(by));

    /// <summary>For tables whose values change by themselves over time.</summary>
    public void InitPeriodicImpacts(SettingsContainer container) { }

    public override void Save(List<IReference> rows)
    {
        list = rows.ConvertAll(row => (Setting)row);
        _dictionary = null;
    }

    public override IReference? CreateItem(JsonMap dictionary) => new Setting(dictionary);

    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var row in list) text.Append(row.settingName).Append(": ").Append(row.value).Append('\n');
        return text.ToString();
    }

    private Settings Each(Settings other, Action<Clamper, Clamper> change)
    {
        foreach (var row in list)
            if (other.Dictionary.TryGetValue(row.settingName, out var by)) change(row.value, by.value);
        return this;
    }
}
