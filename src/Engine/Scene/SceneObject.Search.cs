namespace Varnok.Engine;

/// <summary>Finding components and objects on, below and above an object.</summary>
public sealed partial class SceneObject
{
    /// <summary>The first component of a kind, which may be an interface.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components.Now)
            if (component is T wanted && !component.IsDestroyed) return wanted;
        return null;
    }

    /// <summary>The first component of a kind on this object or below, in hierarchy order.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in _children.Now)
            if (child.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>All components of a kind on this object and below, in hierarchy order.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return;
        foreach (var component in _components.Now)
            if (component is T wanted && !component.IsDestroyed) found.Add(wanted);
        foreach (var child in _children.Now) child.Collect(found, includeInactive);
    }

    public T? GetComponentInParent<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>An object below by its path, "A/B".</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            SceneObject? next = null;
            foreach (var child in at._children.Now)
            {
                if (child.Name != name) continue;
                next = child;
                break;
            }

            if (next == null) return null;
            at = next;
        }

        return at;
    }

    /// <summary>An object with this name on any level below.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in _children.Now)
        {
            if (child.Name == name) return child;
            if (child.FindDeep(name) is { } found) return found;
        }

        return null;
    }
}
