/*
 * Turns numbers, durations, colours and whole objects into strings, for coloured labels as well as
 * for log lines. The number formats share Grouped, which puts a separator between groups of three
 * digits, while the time methods hand the work to ExtensionMethods. ColorText opens its tags
 * through ColorToString and closes them with ColorEnd. The ToStringF overload for objects sends
 * generic lists to the list overload and calls itself for members of a generic type. The methods
 * here keep nothing between calls.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>Numbers, durations and values as texts.</summary>
public static partial class UTToolBox
{
    private const string ColorEnd = "</color>";

    /// <summary>Groups of three with blanks between, or short: thousands with one digit behind the point and a "k".</summary>
    public static string CurrencyFormat(long val, bool _short)
    {
        if (!_short) return Grouped(val, " ");
        if (val is > -1000 and < 1000) return val.ToString(CultureInfo.InvariantCulture);
        // Dividing by 100 first leaves tenths of a thousand, cut and not rounded: 12345 gives 123,
        // then 12 and 3, so "12.3k", and 1999 gives "1.9k". For -1234 both parts are negative, and
        // Abs keeps a second minus out: "-1.2k".
        var (thousands, rest) = Math.DivRem(val / 100, 10);
        return FormattableString.Invariant($"{thousands}{(rest == 0 ? "" : $".{Math.Abs(rest)}")}k");
    }

    /// <summary>
    /// The cast drops the fraction, so 999.9 shows as 999, and throws an OverflowException when the
    /// value doesn't fit a long.
    /// </summary>
    public static string CurrencyFormat(decimal val, bool _short) => CurrencyFormat((long)val, _short);

    /// <summary>Groups of three with dots between.</summary>
    public static string ToDottedString(int value) => Grouped(value, ".");

    public static string GetLocatizedInclination(int value, string key, bool withNumber) => ExtensionMethods.GetLocatizedInclination(value, key, withNumber);

    public static string GetTimeString(int value, int periodsCount, bool shortening = false, bool showZeros = false, bool alwaysTwoDigits = false, bool dots = false, bool secondsOnly = false, bool spaceAfterNumber = false) =>
        ExtensionMethods.GetTimeString(value, periodsCount, shortening, showZeros, alwaysTwoDigits, dots, secondsOnly, spaceAfterNumber);

    public static string GetTimeString(long value, int periodsCount, bool shortening = false, bool showZeros = false, bool alwaysTwoDigits = false, bool dots = false, bool secondsOnly = false, bool spaceAfterNumber = false) =>
        GetTimeString((int)value, periodsCount, shortening, showZeros, alwaysTwoDigits, dots, secondsOnly, spaceAfterNumber);

    public static string GetDigitTimeString(int value, int periodsCount, bool showZeros, bool alwaysTwoDigits) =>
        ExtensionMethods.GetDigitTimeString(value, periodsCount, showZeros, alwaysTwoDigits);

    /// <summary>The tag that begins a colour.</summary>
    [SuppressMessage("Globalization", "CA1308", Justification = "tags are written in lower case")]
    public static string ColorToString(Color color) => $"<color={color.ToHex().ToLowerInvariant()}>";

    /// <summary>Colours the numbers of a text, with the points and commas in them. What stands in tags is left alone.</summary>
    public static string ColorText(string text, Color color)
    {
        var result = new StringBuilder();
        var (depth, open) = (0, false);
        foreach (var letter in text)
        {
            // Taken before the depth changes, so '<' still counts as outside and closes an open
            // colour ahead of the tag, while '>' counts as inside and is only copied.
            var inTag = depth > 0;
            if (letter == '<') depth++;
            if (letter == '>') depth--;
            if (char.IsAsciiDigit(letter))
            {
                if (!inTag && !open) result.Append(ColorToString(color));
                open |= !inTag;
            }
            else if (!inTag && open && letter is not ('.' or ','))
            {
                // A tag ends the colour too: only the innermost one can be closed.
                result.Append(ColorEnd);
                open = false;
            }

            result.Append(letter);
        }

        // In a text that ends with a number, such as "x5", no later letter closes the colour, so
        // it is closed here.
        return result.Append(open ? ColorEnd : "").ToString();
    }

    public static string Colorize(string text, Color color) => ColorText(text, color);

    /// <summary>A list for a log line.</summary>
    public static string ToStringF(IList list) => $"List({list.Count}): {{{string.Concat(list.Cast<object?>().Select(static item => $" {item ?? "NULL"}"))}}}";

    /// <summary>The keys of a map, then its values.</summary>
    public static string ToStringF(IDictionary origin) =>
        string.Concat(origin.Keys.Cast<object?>().Concat(origin.Values.Cast<object?>()).Select(static part => $"{part} "));

    /// <summary>An object with its public fields, and its properties if wanted.</summary>
    public static string ToStringF(object? obj, bool includeProperties)
    {
        if (obj == null) return "Object is null";
        if (obj is IList list && obj.GetType().IsGenericType) return ToStringF(list);
        var type = obj.GetType();
        var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public);
        // Strings, plain numbers and arrays have no public instance fields and end here with their
        // own ToString, whatever includeProperties says.
        if (fields.Length == 0) return obj.ToString() ?? "";
        var text = new StringBuilder($"{type.FullName}\n{{");
        foreach (var field in fields) Write("\n   ", field.Name, field.FieldType, field.GetValue(obj));
        if (includeProperties)
            foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
                if (property.CanRead && property.GetIndexParameters().Length == 0) Write("\n    ", property.Name, property.PropertyType, property.GetValue(obj));
        return text.Append("\n}\n").ToString();

        void Write(string indent, string name, Type declared, object? value)
        {
            // Members that are null are left out. The declared type decides the form: a field
            // declared as a generic list of int comes out as "List(2): { 1 2}".
            if (value != null) text.Append($"{indent}{name}: {(declared.IsGenericType ? ToStringF(value, false) : value)}");
        }
    }

    [SuppressMessage("Security", "CA5351", Justification = "tells texts apart, and keeps no secret")]
    public static string GetMD5Hash(string input) => System.Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(input)));

    private static string Grouped(long value, string separator)
    {
        var text = value.ToString(CultureInfo.InvariantCulture);
        // Goes from right to left, so that an insertion doesn't shift the places still to come:
        // 1234567 gets one at 4, then at 1. Negative values stop before 1, or -123456 would get a
        // separator right after its minus.
        for (var at = text.Length - 3; at > (value < 0 ? 1 : 0); at -= 3) text = text.Insert(at, separator);
        return text;
    }
}
