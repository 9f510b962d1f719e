using System.Globalization;

namespace Varnok.App;

/// <summary>One option of a command, with the name of its value and what it does. The choices are looked up only for who asks.</summary>
internal readonly record struct CommandOption(string Name, string Value, string Help, Func<string>? Choices = null);

/// <summary>The options that were given; an unknown one, a missing value or a stray word is a fault.</summary>
internal sealed class Arguments
{
    private readonly Dictionary<string, string> _values = [];

    public Arguments(string verb, IReadOnlyList<CommandOption> known, ReadOnlySpan<string> words)
    {
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            var (name, value) = word.IndexOf('=') is var cut and > 0 ? (word[..cut], word[(cut + 1)..]) : (word, null);
            if (!name.StartsWith("--", StringComparison.Ordinal)) throw new Fault($"'{word}' is unexpected. Options start with two dashes; './play {verb} --help' lists them.");
            var found = known.Where(option => option.Name == name).ToList();
            if (found.Count == 0) throw new Fault($"There is no option {name}. './play {verb} --help' lists them.");
            if (found[0].Value.Length > 0)
            {
                if (value == null && i + 1 < words.Length) value = words[++i];
                if (string.IsNullOrEmpty(value)) throw new Fault($"{name} needs a value, {found[0].Value}: {found[0].Help}{found[0].Choices?.Invoke()}.");
            }

            _values[name] = value ?? "";
        }
    }

    public bool Has(string name) => _values.ContainsKey(name);

    public string? Text(string name) => _values.GetValueOrDefault(name);

    public int Number(string name, int without, int least = 0)
    {
        if (Text(name) is not { } text) return without;
        if (int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) && number >= least) return number;
        throw new Fault($"{name} needs a whole number from {least} on, not '{text}'.");
    }

    public (int Width, int Height) Size(int width, int height)
    {
        if (Text("--size") is not { } text) return (width, height);
        return ReadSize(text) ?? throw new Fault($"--size needs a width and a height in pixels like 1920x1080, not '{text}'.");
    }

    /// <summary>A window's size like 1920x1080; null for anything else.</summary>
    public static (int Width, int Height)? ReadSize(string text)
    {
        var parts = text.Split('x');
        return parts.Length == 2 && int.TryParse(parts[0], out var w) && int.TryParse(parts[1], out var h) && w is >= 100 and <= 7680 && h is >= 100 and <= 7680 ? (w, h) : null;
    }

    public DateTime? Time()
    {
        if (Text("--time") is not { } text) return null;
        if (DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)) return time;
        throw new Fault($"--time needs a date like 2030-06-12T09:00:00Z, not '{text}'.");
    }

    public CultureInfo? Language()
    {
        if (Text("--language") is not { } text) return null;
        return ReadLanguage(text) ?? throw new Fault($"--language needs a language like en, de or ja, not '{text}'.");
    }

    /// <summary>A language like en or de; null for anything else.</summary>
    public static CultureInfo? ReadLanguage(string text)
    {
        try
        {
            // Only names that the system knows: anything else would be taken as a made-up language.
            return CultureInfo.GetCultureInfo(text, predefinedOnly: true);
        }
        catch (CultureNotFoundException)
        {
            return null;
        }
    }
}
