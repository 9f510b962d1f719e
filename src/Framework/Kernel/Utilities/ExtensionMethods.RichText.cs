using System.Diagnostics.CodeAnalysis;
using Varnok.Engine;

namespace Varnok;

/// <summary>Tags of the styled text renderer, which the log understands too.</summary>
public static partial class ExtensionMethods
{
    /// <summary>"#RRGGBB"; the alpha is not written.</summary>
    public static string ToHex(this Color colour) =>
        $"#{(int)(colour.R * 255):X2}{(int)(colour.G * 255):X2}{(int)(colour.B * 255):X2}";

    public static string Color(this string text, Color colour) => text.Color(colour.ToHex());

    public static string Color(this string text, string colour) => $"<color={colour}>{text}</color>";

    public static Color SetAlpha(this Color colour, float alpha) => colour.WithAlpha(alpha);

    /// <summary>The colour's name as a tag wants it.</summary>
    [SuppressMessage("Globalization", "CA1308", Justification = "tags are written in lower case")]
    public static string ToStringColor(this RichColor colour) => colour.ToString().ToLowerInvariant();

    /// <summary>Wraps a text in a colour, then a size, then the styles named in a list like "b,i".</summary>
    public static string FormatString(this string text, Dictionary<TextParameter, string> parameters)
    {
        if (parameters.TryGetValue(TextParameter.Color, out var colour)) text = text.Color(colour);
        if (parameters.TryGetValue(TextParameter.Size, out var size)) text = $"<size={size}>{text}</size>";
        if (parameters.TryGetValue(TextParameter.Style, out var styles))
            foreach (var style in styles.Split(','))
                text = $"<{style}>{text}</{style}>";
        return text;
    }

    /// <summary>The same from one text, such as "color:cyan" or "size:30;style:b,i".</summary>
    public static string FormatString(this string text, string format)
    {
        var parameters = new Dictionary<TextParameter, string>();
        foreach (var entry in format.Split(';'))
        {
            var colon = entry.IndexOf(':');
            if (colon < 0) continue;
            foreach (var known in Enum.GetValues<TextParameter>())
                if (entry.AsSpan(0, colon).Trim().Equals(known.ToString(), StringComparison.OrdinalIgnoreCase))
                    parameters[known] = entry[(colon + 1)..];
        }

        return text.FormatString(parameters);
    }
}
