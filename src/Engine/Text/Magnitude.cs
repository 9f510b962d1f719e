namespace Varnok.Engine;

/// <summary>
/// The letters behind a shortened number, such as the "m" of "1.4m": smaller than the digits, a little apart and in a colour
/// of their own, so that millions and thousands are told apart at a glance.
/// </summary>
internal static class Magnitude
{
    /// <summary>Share of the digits' size.</summary>
    public const float Size = 0.78f;

    /// <summary>Space between digits and letters, as a share of the digits' size.</summary>
    public const float Gap = 0.06f;

    private const string Letters = "kmbt";

    // For light digits, which lie on dark or coloured ground, and for dark ones on cream. From a trillion on they come again.
    private static readonly Color[] Light = [Theme.Hex("#D3E8FF"), Theme.Hex("#FFE45C"), Theme.Hex("#FFB9EC"), Theme.Hex("#8DF3FF"), Theme.Hex("#FFB27A"), Theme.Hex("#B9F28C")];
    private static readonly Color[] Dark = [Theme.Hex("#4F7396"), Theme.Hex("#B36B00"), Theme.Hex("#B0379A"), Theme.Hex("#00808F"), Theme.Hex("#C2461D"), Theme.Hex("#2F8A35")];

    /// <summary>The magnitude that begins at a place behind a digit, if there is one: its length and colour.</summary>
    public static (int Length, Color Color)? At(string text, int start, Color digits)
    {
        var end = start;
        while (end < text.Length && char.IsLetterOrDigit(text[end])) end++;
        var order = (end - start) switch
        {
            1 => Letters.IndexOf(text[start]),
            // "aa", "bb" and so on.
            2 when char.IsAsciiLetterLower(text[start]) && text[start] == text[start + 1] => Letters.Length + text[start] - 'a',
            _ => -1,
        };
        if (order < 0 || IsMinutes(text, start)) return null;
        var isLight = digits.R + digits.G + digits.B > 1.5f;
        return (end - start, (isLight ? Light : Dark)[order % Light.Length]);
    }

    /// <summary>The "m" of "1h 30m" and "4m 12s" is no million.</summary>
    private static bool IsMinutes(string text, int start)
    {
        if (text[start] != 'm') return false;
        var digits = start;
        while (digits > 0 && char.IsAsciiDigit(text[digits - 1])) digits--;
        return text.AsSpan(0, digits).EndsWith("h ") || (start + 2 < text.Length && text[start + 1] == ' ' && char.IsAsciiDigit(text[start + 2]));
    }
}
