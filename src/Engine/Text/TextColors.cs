namespace Varnok.Engine;

/// <summary>The colours that a text tag can name.</summary>
public static class TextColors
{
    private static readonly Dictionary<string, Color> Named = new(StringComparer.OrdinalIgnoreCase)
    {
        ["aqua"] = Of(0x00FFFF), ["black"] = Of(0x000000), ["blue"] = Of(0x0000FF), ["brown"] = Of(0xA52A2A),
        ["cyan"] = Of(0x00FFFF), ["darkblue"] = Of(0x0000A0), ["green"] = Of(0x008000), ["gray"] = Of(0x808080),
        ["grey"] = Of(0x808080), ["lightblue"] = Of(0xADD8E6), ["lime"] = Of(0x00FF00), ["magenta"] = Of(0xFF00FF),
        ["maroon"] = Of(0x800000), ["navy"] = Of(0x000080), ["olive"] = Of(0x808000), ["orange"] = Of(0xFFA500),
        ["purple"] = Of(0x800080), ["red"] = Of(0xFF0000), ["silver"] = Of(0xC0C0C0), ["teal"] = Of(0x008080),
        ["white"] = Of(0xFFFFFF), ["yellow"] = Of(0xFFFF00),
    };

    /// <summary>Reads a name or "#RRGGBB".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color) =>
        text.Length > 0 && text[0] == '#'
            ? Color.TryParseHex(text, out color)
            : Named.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out color);

    private static Color Of(int rgb) => new((rgb >> 16) / 255f, ((rgb >> 8) & 255) / 255f, (rgb & 255) / 255f);
}
