using Varnok.Engine;

namespace Varnok;

/// <summary>Keys, addresses and ids of the running game, from "settings" in its game.json.</summary>
public static class GameSettings
{
    /// <summary>The value of a setting; empty where the game gives none.</summary>
    public static string Text(string name) => World.Exists ? World.Current.Game?.Settings.GetValueOrDefault(name, "") ?? "" : "";
}
