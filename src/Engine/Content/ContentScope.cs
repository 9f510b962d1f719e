namespace Varnok.Engine;

/// <summary>The names that one content file can refer to, with "#name" or "#parent/name".</summary>
internal sealed class ContentScope(string file)
{
    public string File { get; } = file;
    public List<ObjectPlan> Roots { get; } = [];

    /// <summary>
    /// The one object of this name. What the file itself writes goes before what stands inside the templates that it uses.
    /// </summary>
    public ObjectPlan? Find(string path, out string problem)
    {
        var names = path.Split('/');
        List<ObjectPlan> own = [], used = [];
        foreach (var root in Roots) Collect(root, names, own, used);
        var found = own.Count > 0 ? own : used;
        problem = found.Count switch
        {
            0 => $"there is no object called '{path}' in this file",
            1 => "",
            _ => $"{found.Count} objects are called '{path}': write the parent's name too, as in \"#parent/{names[^1]}\"",
        };
        return found.Count == 1 ? found[0] : null;
    }

    private void Collect(ObjectPlan at, string[] names, List<ObjectPlan> own, List<ObjectPlan> used)
    {
        if (Matches(at, names)) (at.Scope == this ? own : used).Add(at);
        foreach (var child in at.Children) Collect(child, names, own, used);
    }

    private static bool Matches(ObjectPlan? at, string[] names)
    {
        for (var i = names.Length - 1; i >= 0; i--, at = at.Parent)
            if (at == null || at.Name != names[i]) return false;
        return true;
    }
}
