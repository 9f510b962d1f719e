using System.Collections.Concurrent;

namespace Varnok.Engine;

/// <summary>What a solid thing is made of: wood, stone. Two with the same name are the same.</summary>
public sealed class SurfaceMaterial
{
    private static readonly ConcurrentDictionary<string, SurfaceMaterial> Known = new();

    private SurfaceMaterial(string name) => Name = name;

    public string Name { get; }

    public static SurfaceMaterial Get(string name) => Known.GetOrAdd(name, static name => new SurfaceMaterial(name));

    public override string ToString() => Name;
}
