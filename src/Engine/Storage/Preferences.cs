using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Varnok.Engine;

/// <summary>
/// Small values by key that outlive a run: settings of this device, not the player's progress. What a frame changed is
/// handed over to be written when the frame ends.
/// </summary>
public sealed class Preferences
{
    private const string FileName = "preferences.json";

    /// <summary>The same once more, always written together with it.</summary>
    private const string Copy = FileName + ".good";

    private const string Aside = FileName + ".damaged";

    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    private readonly GameFiles _files;
    private readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);
    private bool _changed;

    /// <summary>True if there is something new to write.</summary>
    internal bool HasChanges => _changed;

    public Preferences(GameFiles files)
    {
        _files = files;
        Load();
    }

    public int Get(string key, int without) => _values.GetValueOrDefault(key) switch
    {
        int whole => whole,
        float real => (int)real,
        _ => without,
    };

    public float Get(string key, float without) => _values.GetValueOrDefault(key) switch
    {
        float real => real,
        int whole => whole,
        _ => without,
    };

    public string Get(string key, string without) => _values.GetValueOrDefault(key) as string ?? without;

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, float value) => Put(key, value);

    public void Set(string key, string value) => Put(key, value);

    public void Delete(Func<string, bool> keys)
    {
        foreach (var key in _values.Keys.Where(keys).ToArray()) _changed |= _values.Remove(key);
    }

    /// <summary>Writes what has changed since the last time.</summary>
    public void Save()
    {
        if (!_changed) return;
        _changed = false;
        var root = new JsonObject();
        foreach (var (key, value) in _values)
        {
            root[key] = value switch
            {
                int whole => whole,
                // With a fraction, so that it comes back as a real.
                float real when float.IsFinite(real) => JsonNode.Parse(real.ToString("0.0########", CultureInfo.InvariantCulture)),
                float => 0.0,
                _ => (string)value,
            };
        }

        var text = root.ToJsonString(Indented);
        _files.Commit(new Dictionary<string, string> { [FileName] = text, [Copy] = text });
    }

    private void Put(string key, object value)
    {
        if (_values.TryGetValue(key, out var old) && old.Equals(value)) return;
        _values[key] = value;
        _changed = true;
    }

    private void Load()
    {
        var text = TextOf(FileName);
        var isRead = text != null && TryRead(text);
        // Only a file that something else has emptied holds less than its copy.
        if (_values.Count > 0 || TextOf(Copy) is not { } copy || !TryRead(copy) || _values.Count == 0)
        {
            if (isRead || text == null) return;
            _files.Move(FileName, Aside);
            Log.Warning($"The settings of this device could not be read and start afresh; the old file is kept as {Aside}");
            return;
        }

        if (!isRead && text != null) _files.Move(FileName, Aside);
        var found = text == null ? "were gone" : isRead ? "were empty" : $"could not be read (the old file is kept as {Aside})";
        Log.Warning($"The settings of this device {found} and were taken from their copy");
        _changed = true;
    }

    /// <summary>A file that the disk or its owner keeps to itself is as good as damaged.</summary>
    private string? TextOf(string name)
    {
        try
        {
            return _files.Read(name);
        }
        catch (Exception broken) when (broken is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    private bool TryRead(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            foreach (var entry in document.RootElement.EnumerateObject())
            {
                var value = entry.Value;
                if (value.ValueKind == JsonValueKind.String) _values[entry.Name] = value.GetString()!;
                else if (value.ValueKind != JsonValueKind.Number) continue;
                else if (value.TryGetInt32(out var whole) && !value.GetRawText().Contains('.')) _values[entry.Name] = whole;
                else _values[entry.Name] = value.GetSingle();
            }

            return true;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            _values.Clear();
            return false;
        }
    }
}
