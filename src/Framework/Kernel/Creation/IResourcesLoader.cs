namespace Varnok;

/// <summary>Loads content by path and keeps what it has loaded.</summary>
public interface IResourcesLoader
{
    T? Load<T>(string path) where T : class;
}
