using System.Reflection;

namespace Varnok;

/// <summary>The design tables that every game has. A game derives its own container and adds its tables as fields.</summary>
public class ReferencesContainerBase : StaticBehaviour, IReferencesContainer
{
    public ReferenceResources? resources;
    public ReferenceStrings? strings;
    public ReferencePurchases? purchases;
    public ReferenceBools? bools;
    public ReferenceLongs? longs;

    private Dictionary<ReferenceType, ReferenceCollection>? _tables;

    public override StaticType StaticType => StaticType.ReferencesContainer;

    public new T? GetRefs<T>(ReferenceType type) where T : class => (_tables ??= Find()).GetValueOrDefault(type) as T;

    /// <summary>A game's own table takes the place of a common one of its type.</summary>
    private Dictionary<ReferenceType, ReferenceCollection> Find()
    {
        var tables = new Dictionary<ReferenceType, ReferenceCollection>();
        for (var level = GetType(); level != typeof(StaticBehaviour); level = level.BaseType!)
            foreach (var field in level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (field.GetValue(this) is ReferenceCollection table) tables.TryAdd(table.type, table);
        return tables;
    }
}
