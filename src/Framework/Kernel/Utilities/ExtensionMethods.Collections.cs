using System.Text;

namespace Varnok;

/// <summary>Conversions of collections.</summary>
public static partial class ExtensionMethods
{
    /// <summary>Entities by their id; a later one replaces an earlier one with the same id.</summary>
    public static Dictionary<int, T> ToDicrionary<T>(this IEnumerable<T> entities) where T : IEntity
    {
        var byId = new Dictionary<int, T>();
        foreach (var entity in entities) byId[entity.ID] = entity;
        return byId;
    }

    public static List<IReference> Convert<T>(List<T>? rows) where T : IReference => rows?.ConvertAll(row => (IReference)row) ?? [];

    public static List<T> Convert<T>(List<IReference> rows) where T : IReference => rows.ConvertAll(row => (T)row);

    public static List<T> ToList<T>(this T[] array) => [.. array];

    /// <summary>Lines joined into one text, each after a line break; -1 takes all of them.</summary>
    public static string Concat(this string[]? lines, int startIndex, int maxCount)
    {
        var text = new StringBuilder();
        var left = maxCount < 0 ? int.MaxValue : maxCount;
        for (var i = startIndex; lines != null && i < lines.Length && left > 0; i++, left--) text.Append('\n').Append(lines[i]);
        return text.ToString();
    }
}
