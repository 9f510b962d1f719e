using System.Collections;
using System.Globalization;

namespace UTTools;

/// <summary>Lists, maps and enumerations. The values of an enumeration come in ascending order, negative ones last.</summary>
public static partial class UTToolBox
{
    public static int EnumSize(Type enumType) => Enum.GetValues(enumType).Length;

    public static List<T> ListFromEnum<T>() where T : struct, Enum => [.. Enum.GetValues<T>()];

    /// <summary>Adds the values that the list does not hold yet.</summary>
    public static List<T> AddEnumValues<T>(List<T> source) where T : struct, Enum
    {
        foreach (var value in Enum.GetValues<T>())
            if (!source.Contains(value)) source.Add(value);
        return source;
    }

    public static List<T> EnumToObjectList<T>(Type? enumType) => enumType == null ? [] : [.. Enum.GetValues(enumType).Cast<T>()];

    /// <summary>Fills a list with the names.</summary>
    public static void EnumToObjectList(ref List<object> list, Type? enumType)
    {
        list.Clear();
        list.AddRange(EnumToStringArray(enumType));
    }

    public static string[] EnumToStringArray(Type? enumType) => enumType == null ? [] : [.. Enum.GetValues(enumType).Cast<object>().Select(static value => value.ToString()!)];

    public static List<string> EnumToStringList(Type? enumType) => [.. EnumToStringArray(enumType)];

    /// <summary>A position some steps on, round the end of the values; a step is at most one round.</summary>
    public static int EnumMath(Type type, int enumValue, int shiftValue)
    {
        var (count, sum) = (EnumSize(type), enumValue + shiftValue);
        return sum < 0 ? sum + count : sum >= count ? sum - count : sum;
    }

    public static T EnumMath<T>(int enumValue, int shiftValue) where T : struct, Enum => Enum.GetValues<T>()[EnumMath(typeof(T), enumValue, shiftValue)];

    /// <summary>Whether a name or a number can be read as a value.</summary>
    public static bool Enamable<T>(object? value) where T : struct, Enum => Enum.TryParse<T>(Plain(value), out _);

    /// <summary>The value of a name or a number; the first one where there is none.</summary>
    public static T ToEnum<T>(object? value) where T : struct, Enum => Enum.TryParse<T>(Plain(value), out var read) ? read : default;

    /// <summary>A part of a list; without a count up to its end.</summary>
    public static List<T> SubList<T>(List<T>? source, int fromIndex, int count) =>
        source == null ? [] : [.. source.Where((_, i) => i >= fromIndex && (count == 0 || i - fromIndex < count))];

    public static ArrayList SubList(IList? source, int fromIndex, int count) => [.. SubList(source?.Cast<object?>().ToList(), fromIndex, count)];

    public static T[] ToArray<T>(List<T>? source) => source == null ? [] : [.. source];

    public static int GetMax(List<int> source) => source.Count > 0 ? source.Max() : int.MinValue;

    public static T1? GetKeyByValue<T1, T2>(Dictionary<T1, T2> dict, T2 value) where T1 : notnull
    {
        foreach (var (key, stored) in dict)
            if (stored != null && stored.Equals(value)) return key;
        return default;
    }

    /// <summary>Writes all pairs of one map into another.</summary>
    public static void MergeDict(IDictionary target, IDictionary? addHash)
    {
        if (addHash == null || ReferenceEquals(target, addHash)) return;
        foreach (DictionaryEntry pair in addHash) target[pair.Key] = pair.Value;
    }

    /// <summary>"101" as true, false, true.</summary>
    public static List<bool> StringToListOfBool(string source) => [.. source.Select(static letter => letter == '1')];

    private static string? Plain(object? value) => System.Convert.ToString(value, CultureInfo.InvariantCulture);
}
