using System.Globalization;
using System.Text;

namespace Varnok;

/// <summary>Numbers as the player sees them.</summary>
public static partial class ExtensionMethods
{
    private static readonly string[] Suffixes = ["", "k", "m", "b", "t", "aa", "bb", "cc", "dd", "ee", "ff", "gg", "hh", "ii"];

    public static string ToFormatNumber(this float number) => ToFormatNumber(number, 6, 0, false);

    public static string ToFormatNumber(this long number) => ToFormatNumber(number, 6, 0, false);

    /// <summary>
    /// A large number with a magnitude suffix: at most <paramref name="digits"/> digits before it and, where there is
    /// room, <paramref name="dotDigits"/> after the point.
    /// </summary>
    public static string ToFormatNumber(this double number, int digits, int dotDigits, bool hideZero)
    {
        var limit = (double)MathF.Pow(10, digits);
        var rest = number;
        var divisions = 0;
        while (rest >= limit && double.IsFinite(rest))
        {
            rest = Thousandth(rest);
            divisions++;
        }

        var whole = (long)rest;
        var text = Grouped(whole, DeviceText.GroupSeparator);
        if (dotDigits >= 1 && text.Length < digits && number > 999)
            text += Fraction(number, Plain(whole).Length, dotDigits, hideZero);
        return divisions < Suffixes.Length ? text + Suffixes[divisions] : text;
    }

    /// <summary>The crop-growing game's form: a fixed number of digits, filled up with zeros, and a suffix.</summary>
    public static string ToFormatNumberLorrish(this double number, int digits)
    {
        var value = number;
        var divisions = 0;
        if (number < 1000) value = Math.Round(number, MidpointRounding.ToEven);
        else
            while (value >= 1000 && double.IsFinite(value))
            {
                value = Thousandth(value);
                divisions++;
            }

        var scale = Math.Pow(10, digits - Plain((long)value).Length);
        var text = DeviceText.Real(Math.Truncate(value * scale) / scale);
        if (number > 999)
        {
            var pointed = text.AsSpan().IndexOfAny(",. ") >= 0;
            var missing = digits - (text.Length - (pointed ? 1 : 0));
            if (missing > 0) text += (pointed ? "" : DeviceText.Culture.NumberFormat.NumberDecimalSeparator) + new string('0', missing);
        }

        return text + LorrishSuffix(divisions);
    }

    /// <summary>The whole part in groups of three, without a suffix.</summary>
    public static string ToFormatNumberSimple(this double number) => Grouped((long)number, DeviceText.GroupSeparator);

    /// <summary>Groups of three, always with a blank between.</summary>
    public static string FormatNumber(this long value) => Grouped(value, " ");

    public static int GetPow(double number) => (int)MathF.Log10((float)number);

    /// <summary>To decimal places; halves go to the even neighbour.</summary>
    public static float Round(float value, int power)
    {
        var scale = MathF.Pow(10, power);
        return MathF.Round(value * scale, MidpointRounding.ToEven) / scale;
    }

    /// <summary>To decimal places; halves go to the even neighbour.</summary>
    public static double Round(double value, int power)
    {
        var scale = Math.Pow(10, power);
        return Math.Round(value * scale, MidpointRounding.ToEven) / scale;
    }

    /// <summary>To tens, hundreds and so on; halves go to the even neighbour.</summary>
    public static int Round(int value, int power)
    {
        var scale = Math.Pow(10, power);
        return (int)(Math.Round(value / scale, MidpointRounding.ToEven) * scale);
    }

    public static string Suffix(SettingName setting) => setting == SettingName.HP ? "%" : "";

    private static string Plain(long value) => value.ToString(CultureInfo.InvariantCulture);

    private static string Grouped(long value, string separator)
    {
        var text = Plain(value);
        if (value < 1000) return text;
        var grouped = new StringBuilder(text);
        for (var at = text.Length - 3; at > 0; at -= 3) grouped.Insert(at, separator);
        return grouped.ToString();
    }

    /// <summary>A hair more than the division gives, which may fall just short: 1160 would become 1.15.</summary>
    private static double Thousandth(double value) => Math.BitIncrement(value / 1000);

    /// <summary>The digits that follow the shown ones in the number as it was given.</summary>
    private static string Fraction(double number, int shown, int count, bool hideZero)
    {
        // A decimal holds every digit without an exponent; beyond its range the number has more digits than are shown.
        var all = Math.Abs(number) < 7e27
            ? ((decimal)number).ToString(CultureInfo.InvariantCulture).Replace(".", "").TrimStart('-')
            : number.ToString("E14", CultureInfo.InvariantCulture).Split('E')[0].Replace(".", "").TrimStart('-');
        var taken = "";
        for (var i = 0; i < count; i++)
        {
            var digit = shown + i < all.Length ? all[shown + i] : '0';
            if (digit == '0' && hideZero) break;
            taken += digit;
        }

        return taken.Length > 0 ? "." + taken : "";
    }

    private static string LorrishSuffix(int divisions)
    {
        if (divisions < 5) return Suffixes[divisions];
        var at = divisions - 5;
        var lower = (char)('a' + (at % 26));
        return at < 26 ? $"{lower}{lower}" : $"{(char)('A' + ((at / 26) - 1))}{lower}";
    }
}
