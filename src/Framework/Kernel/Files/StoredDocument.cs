using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A JSON document on the disk with a second copy beside it. When the first can't be read it is set aside, never
/// deleted, and the copy takes its place.
/// </summary>
internal static class StoredDocument
{
    private const string Copy = ".good";
    private const string Aside = ".damaged";

    /// <summary>Both files of a document, to be committed together with those of others.</summary>
    public static Dictionary<string, string> Write(string name, string text) => new() { [name] = text, [name + Copy] = text };

    /// <summary>True as soon as anything was ever stored under the name, readable or not.</summary>
    public static bool Exists(GameFiles files, string name) =>
        files.Exists(name) || files.Exists(name + Copy) || files.Exists(name + Aside);

    public static void Delete(GameFiles files, string name)
    {
        files.Delete(name);
        files.Delete(name + Copy);
    }

    /// <summary>
    /// The document, and whether it came from its own file rather than from the copy. Both are always written together:
    /// where the file lacks what the copy has, something else has written it, and the copy counts.
    /// </summary>
    public static (string Text, JsonMap Content, bool IsWhole)? Read(GameFiles files, string name, Func<JsonMap, bool> fits)
    {
        if (ReadOne(files, name, name, fits) is var (text, content))
        {
            if (!Lacks(text, content, TextOf(files, name + Copy), fits)) return (text, content, true);
            SetAside(files, name, name, "it lacks what its copy has");
        }

        return ReadOne(files, name + Copy, name, fits) is var (copied, old) ? (copied, old, false) : null;
    }

    /// <summary>Stores a text beside the document under a name that is still free.</summary>
    public static void KeepAside(GameFiles files, string name, string text) => files.Write(FreeName(files, name), text);

    private static string? TextOf(GameFiles files, string name)
    {
        try
        {
            return files.Read(name);
        }
        catch (Exception broken) when (broken is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>A record of the copy is missing here, or a value of one, or it is of another kind.</summary>
    private static bool Lacks(string text, JsonMap document, string? copy, Func<JsonMap, bool> fits)
    {
        if (copy == null || copy == text || !JsonHelper.TryRead(copy, out var value, out _) || value is not JsonMap other || !fits(other)) return false;
        var records = RecordsOf(document).ToLookup(static record => record.GetValueOrDefault("id"));
        return RecordsOf(other).Any(record => records[record.GetValueOrDefault("id")].FirstOrDefault() is not { } same
            || record.Any(value => !same.TryGetValue(value.Key, out var found) || KindOf(found) != KindOf(value.Value)));
    }

    private static IEnumerable<JsonMap> RecordsOf(JsonMap document) => (document.GetValueOrDefault("items") as List<object?> ?? []).OfType<JsonMap>();

    private static Type? KindOf(object? value) => value is long ? typeof(double) : value?.GetType();

    private static (string Text, JsonMap Content)? ReadOne(GameFiles files, string name, string document, Func<JsonMap, bool> fits)
    {
        string fault;
        try
        {
            if (files.Read(name) is not { } text) return null;
            if (JsonHelper.TryRead(text, out var value, out fault))
            {
                if (value is JsonMap content && fits(content)) return (text, content);
                fault = "it holds something else";
            }
        }
        catch (Exception broken) when (broken is IOException or UnauthorizedAccessException)
        {
            fault = broken.Message;
        }

        SetAside(files, name, document, fault);
        return null;
    }

    private static void SetAside(GameFiles files, string name, string document, string fault)
    {
        var aside = FreeName(files, document);
        try
        {
            files.Move(name, aside);
            Log.Error($"[Files] '{name}' can't be read and was set aside as '{aside}': {fault}");
        }
        catch (Exception broken) when (broken is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Files] '{name}' can't be read ({fault}) nor set aside: {broken.Message}");
        }
    }

    private static string FreeName(GameFiles files, string document)
    {
        var name = document + Aside;
        for (var i = 2; files.Exists(name); i++) name = $"{document}{Aside}{i}";
        return name;
    }
}
