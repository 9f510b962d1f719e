using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;

namespace Varnok.Engine;

/// <summary>Knows which names exist, for fields with a <see cref="ContentKeyAttribute"/>.</summary>
public static class ContentKeys
{
    private static readonly ConcurrentDictionary<string, Func<World, string, bool>> Kinds = new()
    {
        ["text style"] = static (_, name) => Theme.HasStyle(name),
        ["picture"] = static (world, name) => world.Content.Find("pictures", name, ".svg") != null,
        ["folder of templates"] = static (world, name) => world.Content.List(Templates.Folder, name, ".xml").Count > 0,
        ["sound file"] = static (world, name) => world.Content.Find("sounds", name, ".wav", ".ogg") != null,
    };

    /// <summary>Tells how to look up names of a kind, such as "text style" or "text". Null takes it back.</summary>
    public static void Register(string kind, Func<World, string, bool>? exists)
    {
        if (exists == null) Kinds.TryRemove(kind, out _);
        else Kinds[kind] = exists;
    }

    /// <summary>What is wrong with a value of a marked field, or null. Empty names and kinds that nobody knows pass.</summary>
    internal static string? Problem(World? world, Member member, object? value)
    {
        if (world == null || member.Key is not { } kind || !Kinds.TryGetValue(kind, out var exists)) return null;
        if (value is not string && value is IEnumerable many)
        {
            foreach (var item in many)
                if (Missing(item) is { } problem) return problem;
            return null;
        }

        return Missing(value);

        string? Missing(object? name)
        {
            var text = Convert.ToString(name, CultureInfo.InvariantCulture) ?? "";
            return text.Length == 0 || text == "-1" || exists(world, text) ? null : $"there is no {kind} '{text}'";
        }
    }
}
