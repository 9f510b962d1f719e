using Varnok;

namespace UTTools;

/// <summary>Small operations that the toolkit's classes share.</summary>
public static partial class UTToolBox
{
    /// <summary>From 0 to below the limit; with both signs, as often negative as not. A limit below 1 gives 0.</summary>
    public static int GetRandom(int val, bool bothSignes) => val < 1 ? 0 : ExtensionMethods.GetRandom(val, bothSignes);

    public static int Rnd(int val, bool bothSignes) => GetRandom(val, bothSignes);

    /// <summary>From the lower bound to below the upper one.</summary>
    public static int GetRandom(int from, int to) => from + GetRandom(to - from, false);

    public static float GetRandomF(float val, bool bothSignes) => ExtensionMethods.GetRandomF(val, bothSignes);

    public static bool _50x50() => ExtensionMethods._50x50();

    public static int GetNegative_50x50(int val) => ExtensionMethods.GetNegative_50x50(val);

    public static T? Rnd<T>(List<T> list) => list.Count > 0 ? list[GetRandom(list.Count, false)] : default;

    /// <summary>An element from the lower index to below the upper one, taken out of the list if wanted. Equal bounds give that element.</summary>
    public static T? GetAtRandom<T>(List<T> list, int minIndex = 0, int maxIndex = int.MaxValue, bool remove = false)
    {
        if (maxIndex < 0 || minIndex >= list.Count) return default;
        maxIndex = Math.Min(maxIndex, list.Count);
        minIndex = Math.Max(minIndex, 0);
        if (maxIndex < minIndex) return default;
        var taken = list[minIndex + GetRandom(maxIndex - minIndex, false)];
        if (remove) list.Remove(taken);
        return taken;
    }
}
