namespace Varnok;

/// <summary>An entry of a container's table.</summary>
public class Resource : IResource
{
    /// <summary>Path below the container's folder.</summary>
    public string resource = "";

    public int id;

    public virtual int ID => id;

    public virtual string Path => resource;

    protected static IResourcesLoader? ResourcesLoader => VelmoreBase.ResourcesLoader;
}
