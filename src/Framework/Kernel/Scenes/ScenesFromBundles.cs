using Varnok.Engine;

namespace Varnok;

/// <summary>Switches scenes that lie in the bundle of scenes. No game uses it.</summary>
public class ScenesFromBundles : Scenes
{
    private static IAssetBundlesLoader? Bundles => ExtensionsBase.Instance<IAssetBundlesLoader>(StaticType.AssetBundlesLoader);

    protected override void SendEventOnRequest(string sceneName, IMapEntity mapEntity) { }

    /// <summary>A scene without a map gets a simple one.</summary>
    public override IMapEntity? GetMapEntity(string? path)
    {
        if (string.IsNullOrEmpty(path)) return base.GetMapEntity(path);
        if (MapsDictionary.TryGetValue(path, out var map)) return map;
        Log.Warning($"Scene by name '{path}' is not found!", this);
        return MapsDictionary[path] = new MapEntitySimple(path);
    }

    protected override void LoadLevelMethod(string sceneName) => Bundles?.LoadSceneFullPath(AssetBundleType.Scenes, sceneName);

    public override string? GetRandomMap() => Bundles?.GetAllScenesPath(AssetBundleType.Scenes).RandomElement();
}
