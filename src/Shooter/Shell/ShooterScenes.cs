using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Leads to all maps in turn, to a new one at once. A map's picture stays long enough to be seen.</summary>
public class ShooterScenes : Scenes
{
    /// <summary>Seconds.</summary>
    public float pause = 1.2f;

    /// <summary>The map whose last battle is longest ago; of those that nobody has seen the one that opened last. The only one that was on may have left the game since.</summary>
    public override string? GetRandomMap() =>
        base.GetRandomMap() is null ? GetMapsByType(MapType.Battle).FirstOrDefault()?.Path : BattleScenes.MinBy(path => (LastTurn(path), -Opening(path)));

    protected override void LoadLevelMethod(string sceneName)
    {
        if (GetMapEntity(sceneName) is { IsBattle: true } map) World.Preferences.Set(TurnKey(map.Path), GetMapsByType(MapType.Battle).Max(static other => LastTurn(other.Path)) + 1);
        StartRoutine(Open(sceneName));
    }

    private int Opening(string path) => (MapsDictionary[path.ToLowerInvariant()] as ReferenceScene)?.experience ?? 0;

    private static string TurnKey(string path) => $"_MapTurn_{path}";

    /// <summary>Battles are counted through all maps; 0 for one that nobody has seen.</summary>
    private static int LastTurn(string path) => World.Current.Preferences.Get(TurnKey(path), 0);

    private IEnumerator Open(string sceneName)
    {
        yield return new WaitSeconds(pause);
        World.Scenes.LoadInBackground(sceneName);
    }
}
