using System.Text.Json;
using Varnok.Engine;

namespace Varnok;

/// <summary>Keys, addresses and ids of the running game, from "settings" in its game.json.</summary>
public static class GameSettings
{
    private static readonly PerWorld<Dictionary<string, string>> Values = new();

    /// <summary>The value of a setting; empty where the game gives none.</summary>
    public static string Text(string name) =>
        World.Exists ? (Values.Value ??= Read(World.Current)).GetValueOrDefault(name, "") : "";

    private static Dictionary<string, string> Read(World world)
    {
        if (world.Content.Find("", "game", ".json") is not { } file) return [];
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllText(file), new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip });
            return document.RootElement.TryGetProperty("settings", out var settings) ? settings.Deserialize<Dictionary<string, string>>() ?? [] : [];
        }
        catch (JsonException fault)
        {
            Log.Error($"{world.Content.Shown(file)}: {fault.Message}");
            return [];
        }
    }
}
