using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Opens the map that was drawn for a battle. Its picture stays long enough to be seen.</summary>
public class ShooterScenes : Scenes
{
    /// <summary>Seconds.</summary>
    public float pause = 1.2f;

    /// <summary>The only map that was on may have left the game since.</summary>
    public override string? GetRandomMap() => base.GetRandomMap() ?? GetMapsByType(MapType.Battle).RandomElement()?.Path;

    protected override void LoadLevelMethod(string sceneName) => StartRoutine(Open(sceneName));

    private IEnumerator Open(string sceneName)
    {
        yield return new WaitSeconds(pause);
        World.Scenes.LoadInBackground(sceneName);
    }
}
