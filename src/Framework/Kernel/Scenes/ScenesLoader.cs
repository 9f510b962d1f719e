using Varnok.Engine;

namespace Varnok;

/// <summary>Opens bundles that ship with the game and switches to the first scene of each. No game uses it.</summary>
public class ScenesLoader : Component
{
    /// <summary>Bundle files below the content folder.</summary>
    public string[] pathToScenes = [];

    protected override void OnStart()
    {
        foreach (var path in pathToScenes)
        {
            if (AssetBundle.Open(World, Path.Combine(World.Device.ContentFolder, path)) is not { ScenePaths: [var first, ..] } bundle)
            {
                Log.Error($"Failed to load AssetBundle '{path}'!", this);
                return;
            }

            bundle.LoadScene(first);
        }
    }
}
