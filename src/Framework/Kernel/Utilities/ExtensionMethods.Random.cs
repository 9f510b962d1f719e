using Varnok.Engine;

namespace Varnok;

/// <summary>Random picks: the numbers and the list picks of the first group have a generator of their own.</summary>
public static partial class ExtensionMethods
{
    private static readonly int[] DefaultWeights = [200, 100, 50];
    private const int LaterWeight = 10;

    private static readonly PerWorld<Random> OwnRandom = new();

    private static Random Rnd => OwnRandom.Value ??= new Random(World.Current.Device.LocalNow.Millisecond);

    /// <summary>From 0 to below the limit; with both signs, as often negative as not.</summary>
    public static int GetRnd(int limit, bool bothSignes)
    {
        var value = Rnd.Next(limit);
        return bothSignes && _50x50() ? -value : value;
    }

    public static int GetRandom(int limit, bool bothSignes) => GetRnd(limit, bothSignes);

    /// <summary>From the lower bound to below the upper one.</summary>
    public static int GetRandom(int from, int to) => from + GetRandom(to - from, false);

    public static float GetRndF(float limit, bool bothSignes)
    {
        var value = (float)(Rnd.NextDouble() * limit);
        return bothSignes && _50x50() ? -value : value;
    }

    public static float GetRandomF(float limit, bool bothSignes) => GetRndF(limit, bothSignes);

    public static bool _50x50() => Rnd.Next(2) == 0;

    public static int GetNegative_50x50(int value) => _50x50() ? -value : value;

    public static T GetRnd<T>(this List<T> list) => list[Rnd.Next(list.Count)];

    /// <summary>An element from the lower index to below the upper one, taken out of the list if wanted.</summary>
    public static T? GetAtRandom<T>(this List<T> list, int minIndex, int maxIndex, bool remove)
    {
        if (list.Count == 0 || maxIndex < 0 || list.Count < minIndex) return default;
        minIndex = Math.Max(0, minIndex);
        maxIndex = Math.Min(maxIndex, list.Count);
        if (maxIndex <= minIndex) return default;
        var value = list[GetRandom(minIndex, maxIndex)];
        if (remove) list.Remove(value);
        return value;
    }

    public static T? RandomElement<T>(this List<T>? list) => list.RandomElement(0, int.MaxValue);

    public static T? RandomElement<T>(this T[]? array) =>
        array is { Length: > 0 } ? array[World.Current.Random.Range(0, array.Length)] : default;

    public static T? RandomElement<T>(this List<T>? list, int min, int max)
    {
        if (list is not { Count: > 0 }) return default;
        min = Math.Max(0, min);
        max = Math.Min(list.Count, max);
        return min < max ? list[World.Current.Random.Range(min, max)] : default;
    }

    public static T? RandomElement<T>(this IEnumerable<T> sequence)
    {
        var count = sequence.Count();
        return count > 0 ? sequence.ElementAt(World.Current.Random.Range(0, count)) : default;
    }

    /// <summary>
    /// An element with the chance of its weight. Without weights the first three stand 200 : 100 : 50 and every later
    /// one has 10.
    /// </summary>
    public static T? RandomWeightElement<T>(this List<T>? list, List<int>? weights = null)
    {
        if (list is not { Count: > 0 }) return default;
        var used = new int[list.Count];
        var given = weights ?? (IReadOnlyList<int>)DefaultWeights;
        var sum = 0;
        for (var i = 0; i < used.Length; i++) sum += used[i] = i < given.Count ? given[i] : LaterWeight;

        var drawn = World.Current.Random.Range(0, sum);
        for (var i = 0; i < used.Length; i++)
        {
            sum -= used[i];
            if (drawn >= sum) return list[i];
        }

        return list.RandomElement();
    }
}
