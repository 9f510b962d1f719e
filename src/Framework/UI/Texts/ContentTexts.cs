/*
 * Reads each JSON file in the texts folder and makes a LocalizedItem of each key, with one
 * TranslatedValue per language code. A file that cannot be parsed, or whose top level is no map,
 * is logged and skipped, so the others still load.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Reads the texts that ship with the game: files below "texts", {key: {"EN": text, "FR": text}}.</summary>
internal static class ContentTexts
{
    private const string Folder = "texts";

    public static List<LocalizedItem> Read(World world)
    {
        var items = new List<LocalizedItem>();
        foreach (var path in world.Content.List(Folder, "", ".json"))
        {
            var file = world.Content.Find(Folder, path, ".json")!;
            if (!JsonHelper.TryRead(File.ReadAllText(file), out var whole, out var fault) || whole is not JsonMap texts)
            {
                Log.Error($"{world.Content.Shown(file)}: {(fault.Length > 0 ? fault : "the file holds no texts")}");
                continue;
            }

            // A key found in two files gives two items; they are not merged here.
            foreach (var (key, languages) in texts)
                if (languages is JsonMap map) items.Add(Read(key, map));
        }

        return items;
    }

    private static LocalizedItem Read(string key, JsonMap languages)
    {
        var item = new LocalizedItem { key = key };
        // A value that is not a string becomes an empty text.
        foreach (var (code, text) in languages) item.values.Add(new TranslatedValue(code.ToLanguage(), text as string ?? ""));
        return item;
    }
}
