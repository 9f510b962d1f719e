namespace Varnok;

/// <summary>Loads content by path. What was loaded stays with the engine; what failed is tried again next time.</summary>
public class ResourcesLoader : StaticBehaviour, IResourcesLoader
{
    public override StaticType StaticType => StaticType.ResourcesLoader;

    public T? Load<T>(string path) where T : class => World.Resources.Load<T>(path);
}
