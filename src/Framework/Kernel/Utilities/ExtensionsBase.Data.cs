using Varnok.Engine;

namespace Varnok;

/// <summary>Design tables and player collections by type, and values out of loosely typed maps.</summary>
public static partial class ExtensionsBase
{
    /// <summary>The design table of a type, or null.</summary>
    public static T? GetRefs<T>(ReferenceType type) where T : class =>
        Instance<IReferencesContainer>(StaticType.ReferencesContainer)?.GetRefs<T>(type);

    /// <summary>The player's collection of a type, or null.</summary>
    public static T? GetDatas<T>(ReferenceType type) where T : class =>
        Instance<IProfileCommon>(StaticType.ProfileCommon)?.GetDatas<T>(type);

    /// <summary>
    /// A value of exactly the type asked for; anything else is reported and gives the type's neutral value. A map read
    /// from JSON holds whole numbers as long and all others as double. Enumerations are read from their names.
    /// </summary>
    public static T? Extract<T>(this IReadOnlyDictionary<string, object?>? dictionary, string key)
    {
        if (dictionary == null)
        {
            Log.Error($"Dictionary is null! '{key}'");
            return default;
        }

        if (!dictionary.TryGetValue(key, out var value))
        {
            Log.Warning($"Key was not found '{key}'");
            return default;
        }

        if (typeof(T).IsEnum)
        {
            if (value is string name && Enum.TryParse(typeof(T), name, ignoreCase: true, out var member)) return (T)member;
        }
        else if (value is T wanted)
        {
            return wanted;
        }
        else if (value == null && !typeof(T).IsValueType)
        {
            return default;
        }
        else if (typeof(T) == typeof(int) && value is Enum && Enum.GetUnderlyingType(value.GetType()) == typeof(int))
        {
            return (T)(object)(int)value;
        }

        Log.Error($"Can't convert '{key}' to format '{typeof(T).Name}', it '{value?.GetType().Name}'");
        return default;
    }
}
