namespace Varnok;

/// <summary>Design data that is kept as one JSON file an item beside the asset bundles.</summary>
public interface IJsonParcer : IStatic, ISender, ISubscriber
{
    void SaveData<T>(T obj, AssetBundleType type, string path);

    T? GetData<T>(AssetBundleType type, string path);
}
