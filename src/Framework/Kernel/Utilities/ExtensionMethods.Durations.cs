/*
 * Turns a count of seconds into text, either in a fixed layout (ToTime, ToTimeFull) or with a
 * chosen number of units (GetTimeString, GetDigitTimeString). The latter two split the duration,
 * render all four units with their separators and let Assemble pick those that appear. Words get
 * the form that suits their count from GetLocatizedInclination.
 */
using System.Globalization;

namespace Varnok;

/// <summary>Durations as clocks and as words. Unit names come from the localization table.</summary>
public static partial class ExtensionMethods
{
    private const int Minute = 60;
    private const int Hour = 3600;
    private const int Day = 86400;

    /// <summary>A number with a leading zero below 10.</summary>
    public static string TimeFormat(int value) => value < 10 ? "0" + Plain(value) : Plain(value);

    /// <summary>
    /// The cast cuts the fraction off instead of rounding: 59.9 gives "00:59".
    /// </summary>
    public static string ToTime(this float seconds) => ToTime((int)seconds);

    public static string ToTime(this double seconds) => ToTime((int)seconds);

    /// <summary>"mm:ss", with the hours before it from the first hour on.</summary>
    public static string ToTime(this int seconds)
    {
        // The remainder of the hour is taken first, so minutes stay below 60: 3725 leaves 125,
        // which gives "02:05".
        var text = $"{TimeFormat(seconds % Hour / Minute)}:{TimeFormat(seconds % Minute)}";
        // Hours are not split into days: 90000 seconds read "25:00:00".
        return seconds >= Hour ? $"{TimeFormat(seconds / Hour)}:{text}" : text;
    }

    public static string ToTimeFull(this double seconds) => ToTimeFull((int)seconds);

    /// <summary>The two largest units with their short names.</summary>
    public static string ToTimeFull(this int seconds)
    {
        var (days, hours, minutes, rest) = Units(seconds);
        // The smaller unit is padded and the larger is not: 125 seconds give 2 minutes and 05
        // seconds.
        if (seconds < Hour) return $"{Plain(minutes)}{Translate("label_minutes")} {TimeFormat(rest)}{Translate("label_seconds")}";
        if (seconds < Day) return $"{Plain(hours)}{Translate("label_hours")} {TimeFormat(minutes)}{Translate("label_minutes")}";
        // Minutes and seconds are dropped and the hours stay unpadded: 93784 seconds give 1 day
        // and 2 hours.
        return $"{Plain(days)}{Translate("label_days")} {Plain(hours)}{Translate("label_hours")}";
    }

    public static string GetTimeString(DateTime time) => time.ToString("HH':'mm':'ss", CultureInfo.InvariantCulture);

    public static string GetTimeString(long seconds, int periodsCount, bool shortening = false, bool showZeros = false, bool alwaysTwoDigits = false, bool dots = false, bool secondsOnly = false, bool spaceAfterNumber = false) =>
        GetTimeString((int)seconds, periodsCount, shortening, showZeros, alwaysTwoDigits, dots, secondsOnly, spaceAfterNumber);

    /// <summary>A duration in words with up to <paramref name="periodsCount"/> units.</summary>
    public static string GetTimeString(int seconds, int periodsCount, bool shortening = false, bool showZeros = false, bool alwaysTwoDigits = false, bool dots = false, bool secondsOnly = false, bool spaceAfterNumber = false)
    {
        if (seconds < 0) return "<0";
        // With secondsOnly the whole duration lands in the last unit and the others are zero, so
        // 3725 stays 3725 seconds.
        var (days, hours, minutes, rest) = secondsOnly ? (0, 0, 0, seconds) : Units(seconds);

        string Piece(int count, string unit, bool padded)
        {
            var name = GetLocatizedInclination(count, unit, false);
            // The length check keeps the slice from throwing on an empty translation.
            if (shortening && name.Length > 0) name = name[..1] + (dots ? "." : "");
            return (padded ? TimeFormat(count) : Plain(count)) + (spaceAfterNumber ? " " : "") + name;
        }

        return Assemble(
            periodsCount, showZeros, days, hours, minutes, rest,
            Piece(days, "days", false) + " ",
            Piece(hours, "hours", alwaysTwoDigits) + " ",
            Piece(minutes, "minutes", alwaysTwoDigits) + " ",
            Piece(rest, "seconds", alwaysTwoDigits));
    }

    /// <summary>A duration as a clock with up to <paramref name="periodsCount"/> units.</summary>
    public static string GetDigitTimeString(int seconds, int periodsCount, bool showZeros, bool alwaysTwoDigits)
    {
        if (seconds < 0) return "<0";
        var (days, hours, minutes, rest) = Units(seconds);
        string Digits(int count) => alwaysTwoDigits ? TimeFormat(count) : Plain(count);
        // Separators belong to the unit before them, so a dropped unit takes its colon along. With
        // three units and padding, 65 seconds give "01:05", or "00:01:05" with showZeros.
        return Assemble(
            periodsCount, showZeros, days, hours, minutes, rest,
            Plain(days) + ":", Digits(hours) + ":", Digits(minutes) + ":", Digits(rest));
    }

    /// <summary>The form of a unit's name that goes with a count, with the count before it if wanted.</summary>
    public static string GetLocatizedInclination(int value, string unit, bool withNumber)
    {
        // The first arm has to stay ahead of the last-digit arms: 12 takes "_3" although it ends
        // in 2, while 22 takes "_2" and 21 takes "_1".
        var form = Math.Abs(value % 10) switch
        {
            _ when value is >= 11 and <= 14 => "_3",
            1 => "_1",
            2 or 3 or 4 => "_2",
            _ => "_3",
        };
        var name = Translate("inclination_" + unit + form);
        return withNumber ? $"{Plain(value)} {name}" : name;
    }

    /// <summary>
    /// Each remainder removes the larger units before the division: 93784 becomes 1 day, 2 hours, 3
    /// minutes and 4 seconds.
    /// </summary>
    private static (int Days, int Hours, int Minutes, int Seconds) Units(int seconds) =>
        (seconds / Day, seconds % Day / Hour, seconds % Hour / Minute, seconds % Minute);

    /// <summary>
    /// Arms with a condition must precede the plain arm of the same count. One unit means the
    /// largest that is not zero, and "" for a zero duration. For 93784 seconds, 2 gives days and
    /// hours, 3 adds minutes and 4 adds seconds. Without days, counts 2 and 3 start lower, and
    /// zeros decides whether leading empty units show. A count outside 1 to 4 gives "".
    /// </summary>
    private static string Assemble(int count, bool zeros, int d, int h, int m, int s, string days, string hours, string minutes, string seconds) => count switch
    {
        1 => d > 0 ? days : h > 0 ? hours : m > 0 ? minutes : s > 0 ? seconds : "",
        2 when d > 0 => days + hours,
        2 when h > 0 => hours + minutes,
        2 => (m > 0 || zeros ? minutes : "") + seconds,
        3 when d > 0 => days + hours + minutes,
        3 => (h > 0 || zeros ? hours : "") + (m > 0 || h > 0 || zeros ? minutes : "") + seconds,
        4 when d > 0 || zeros => days + hours + minutes + seconds,
        4 => (h > 0 ? hours : "") + (m > 0 || h > 0 ? minutes : "") + seconds,
        _ => "",
    };
}
