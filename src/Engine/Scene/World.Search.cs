namespace Varnok.Engine;

/// <summary>Finding components and objects anywhere in the scene.</summary>
public sealed partial class World
{
    /// <summary>The first component of a kind anywhere in the scene.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in Roots)
            if (root.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>All components of a kind in the scene, in hierarchy order.</summary>
    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in Roots) root.Collect(found, includeInactive);
        return found;
    }

    /// <summary>The first object that fits, in hierarchy order.</summary>
    public SceneObject? FindObject(Func<SceneObject, bool> fits, bool includeInactive = false)
    {
        foreach (var root in Roots)
            if (FindObject(root, fits, includeInactive) is { } found) return found;
        return null;
    }

    public SceneObject? FindByName(string name, bool includeInactive = false) => FindObject(o => o.Name == name, includeInactive);

    private static SceneObject? FindObject(SceneObject at, Func<SceneObject, bool> fits, bool includeInactive)
    {
        if (!at.ActiveInHierarchy && !includeInactive) return null;
        if (fits(at)) return at;
        foreach (var child in at.Children)
            if (FindObject(child, fits, includeInactive) is { } found) return found;
        return null;
    }
}
