using System.Reflection;
using System.Runtime.CompilerServices;

namespace Varnok.Engine;

/// <summary>
/// The classes that content may name: those of the engine and of every assembly that was registered. One set for the
/// whole process, because it only depends on the program's code.
/// </summary>
public static class ContentTypes
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<Assembly> Known = [];
    private static readonly Dictionary<string, List<Type>> ByName = [];

    static ContentTypes() => Register(typeof(ContentTypes).Assembly);

    /// <summary>Lets content name the public classes of an assembly, and runs what the assembly does when it is loaded.</summary>
    public static void Register(Assembly assembly)
    {
        RuntimeHelpers.RunModuleConstructor(assembly.ManifestModule.ModuleHandle);
        lock (Gate)
        {
            if (!Known.Add(assembly)) return;
            foreach (var type in assembly.GetExportedTypes())
            {
                if (type.IsAbstract || type.IsInterface || type.IsGenericTypeDefinition || type.IsEnum) continue;
                Add(type.Name, type);
                if (type.FullName is { } full && full != type.Name) Add(full, type);
            }
        }
    }

    /// <summary>
    /// The one class of this name that fits the wanted base. A name that several namespaces use needs its namespace.
    /// </summary>
    public static Type? Find(string name, Type wanted, out string problem)
    {
        problem = "";
        Type? found = null;
        lock (Gate)
        {
            if (ByName.TryGetValue(name, out var types))
            {
                foreach (var type in types)
                {
                    if (!wanted.IsAssignableFrom(type)) continue;
                    if (found != null)
                    {
                        problem = $"'{name}' may be {found.FullName} or {type.FullName}: write the full name";
                        return null;
                    }

                    found = type;
                }
            }
        }

        if (found == null) problem = $"there is no {(wanted == typeof(Component) ? "component" : wanted == typeof(object) ? "class" : wanted.Name)} called '{name}'";
        return found;
    }

    private static void Add(string name, Type type)
    {
        if (ByName.TryGetValue(name, out var types)) types.Add(type);
        else ByName[name] = [type];
    }
}
