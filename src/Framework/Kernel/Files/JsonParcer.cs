using System.Diagnostics.CodeAnalysis;
using Varnok.Engine;

namespace Varnok;

/// <summary>Writes and reads design data as one JSON file an item, filed by bundle type and name.</summary>
public class JsonParcer : StaticBehaviour, IJsonParcer
{
    /// <summary>Logs what is written and read.</summary>
    public bool debug = true;

    public override StaticType StaticType => StaticType.JsonParcer;

    public void SaveData<T>(T obj, AssetBundleType type, string path)
    {
        var text = ObjectJson.Write(obj);
        Trace($"JSON: {text}");
        SaveTextToFile(text, type, path);
    }

    public void SaveTextToFile(string text, AssetBundleType type, string path)
    {
        var file = FileOf(type, path);
        Trace($"Try to save to file '{path}': '{file}'");
        SaveTextToFile(text, file);
    }

    /// <summary>Writes a file by its name below the player's folder.</summary>
    public void SaveTextToFile(string text, string path)
    {
        try
        {
            World.Files.Write(path, text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"{Description}: {fault.Message}", this);
        }
    }

    public T? GetData<T>(AssetBundleType type, string path)
    {
        var file = FileOf(type, path);
        Trace($"Try to load from file '{path}': '{file}'");
        return GetData<T>(LoadTextFromFile(file));
    }

    public T? GetData<T>(string json)
    {
        Trace($"Try to parse json: {json}");
        return ObjectJson.Read<T>(json);
    }

    /// <summary>The text of a file by its name below the player's folder; empty, with an error line, where there is none.</summary>
    public string LoadTextFromFile(string path)
    {
        if (string.IsNullOrEmpty(path)) return "";
        try
        {
            if (World.Files.Read(path) is { } text) return text;
            Log.Error($"Try to load from file '{path}' - DOES NOT EXIST!", this);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"{Description}: {fault.Message}", this);
        }

        return "";
    }

    [SuppressMessage("Globalization", "CA1308", Justification = "the folders are named in lower case")]
    private static string FileOf(AssetBundleType type, string name) =>
        $"assetbundles/{type}/json/{type.ToString().ToLowerInvariant()}/{name}.json";

    private void Trace(string line)
    {
        if (debug) Log.Info(line, this);
    }
}
