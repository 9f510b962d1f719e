using Varnok.Engine;

namespace Varnok;

/// <summary>Random picks that do not repeat the last ones.</summary>
internal static class UniqueRandom
{
    /// <summary>
    /// Draws an item that differs from the last <paramref name="count"/> - 1 picks, which <paramref name="last"/> keeps.
    /// Where there are too few items for that, the oldest pick may come again.
    /// </summary>
    public static T? Pick<T>(IReadOnlyList<T> items, List<T> last, int count)
    {
        if (items.Count == 0) return default;
        while (last.Count > 0 && last.Count >= count) last.RemoveAt(0);
        var free = items.Where(item => !last.Contains(item)).ToList();
        while (free.Count == 0)
        {
            last.RemoveAt(0);
            free = [.. items.Where(item => !last.Contains(item))];
        }

        var picked = free[World.Current.Random.Range(0, free.Count)];
        last.Add(picked);
        return picked;
    }
}
