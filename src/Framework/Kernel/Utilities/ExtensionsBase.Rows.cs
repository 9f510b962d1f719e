/*
 * Finds one entry in two steps: the collection of the type first, then the id within it.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Single rows and records by table type and id.</summary>
public static partial class ExtensionsBase
{
    /// <summary>
    /// A missing table gives null without a log entry, whereas GetData reports a missing
    /// collection.
    /// </summary>
    public static T? GetRef<T>(ReferenceType type, string id) where T : class => GetRefs<ReferenceCollection>(type)?.GetRef<T>(id);

    public static T? GetData<T>(ReferenceType type, string id) where T : class
    {
        if (GetDatas<DataCollection>(type) is { } collection) return collection.GetItem<T>(id);
        Log.Error($"Data collection of '{type}' is null");
        return null;
    }
}
