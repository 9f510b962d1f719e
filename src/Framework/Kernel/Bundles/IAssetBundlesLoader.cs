namespace Varnok;

/// <summary>Content that comes in bundles beside the game.</summary>
public interface IAssetBundlesLoader : IStatic, ISender, ISubscriber
{
    /// <summary>Switches to a scene of a bundle by its short name.</summary>
    void LoadScene(AssetBundleType type, string scene);

    /// <summary>Switches to a scene of a bundle by its full name.</summary>
    void LoadSceneFullPath(AssetBundleType type, string scene);

    string[]? GetAllScenesPath(AssetBundleType type);

    T[]? GetAll<T>(AssetBundleType type) where T : class;

    T? Get<T>(AssetBundleType type, string path) where T : class;
}
