/*
 * Turns objects into JSON maps and back by reflection. The first use of a type builds its member
 * list, for which KeysOf gives the names and BelongsTo rules out types, and Known keeps that list
 * for the run. Write and Read walk the same list, chosen by the item's run-time type. Written
 * calls itself or Write for nested values, and TryRead branches into the enum, number, list and
 * map readers, which come back to it for each item. A reader that returns false leaves the value
 * it was given, so a field is set only after success.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// What rows and records write into their maps and read from them: their public fields and automatic properties, by name,
/// those of the base first and each class in the order in which it declares them. A collection works out much from its
/// records, so it says itself what else it keeps (<see cref="SavedAttribute"/>). What leads elsewhere (a record, an interface, a picture or another thing of the engine) belongs to no map, nor does the row of a
/// record.
/// </summary>
internal sealed class SavedMembers
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, SavedMembers> Known = new();

    private readonly List<(string Key, string? Before, FieldInfo Field)> _members = [];

    private SavedMembers(Type type)
    {
        var chain = new Stack<Type>();
        // The stack turns the order round, so the base comes out first. Each level is asked for
        // its own fields because reflection on a derived class doesn't return the private ones of
        // its base.
        for (var at = type; at != null && at != typeof(object); at = at.BaseType) chain.Push(at);
        foreach (var level in chain)
            foreach (var field in level.GetFields(Declared))
                if (KeysOf(level, field) is var (key, before) && BelongsTo(type, field.FieldType)) _members.Add((key, before, field));
    }

    private static SavedMembers Of(Type type) => Known.GetOrAdd(type, static type => new SavedMembers(type));

    public static JsonMap Write(object item)
    {
        var map = new JsonMap();
        Write(item, map);
        return map;
    }

    public static void Write(object item, JsonMap map)
    {
        foreach (var (key, _, field) in Of(item.GetType())._members) map[key] = Written(field.GetValue(item));
    }

    /// <summary>A member whose key is missing, or holds something else, keeps its value and is reported.</summary>
    public static void Read(object item, JsonMap map)
    {
        foreach (var (key, before, field) in Of(item.GetType())._members)
        {
            // The present name wins over the older one where a map holds both.
            var isThere = map.TryGetValue(key, out var stored) || (before != null && map.TryGetValue(before, out stored));
            // Records within a record are made anew for rows that have none, also in a file that never held any.
            if (!isThere && !typeof(DataCollection).IsAssignableFrom(field.FieldType)) Log.Warning($"Key was not found '{key}'");
            else if (TryRead(field.FieldType, stored, field.GetValue(item), out var value)) field.SetValue(item, value);
            else Log.Error($"Can't convert '{key}' to format '{field.FieldType.Name}', it '{stored?.GetType().Name}'");
        }
    }

    private static (string Key, string? Before)? KeysOf(Type level, FieldInfo field)
    {
        MemberInfo member = field;
        var isPublic = field.IsPublic;
        // Besides properties, a plain event has such a field too; it bears the event's name
        // without '<' and is left out.
        if (field.IsDefined(typeof(CompilerGeneratedAttribute), false))
        {
            // The field of a property is called "<Name>k__BackingField". A getter with code of its own only keeps a look-up.
            if (field.Name[0] != '<' || level.GetProperty(field.Name[1..field.Name.IndexOf('>')], Declared) is not { } property) return null;
            member = property;
            isPublic = property.GetMethod is { IsPublic: true } getter && getter.IsDefined(typeof(CompilerGeneratedAttribute), false);
        }

        var saved = member.GetCustomAttribute<SavedAttribute>(false);
        // Judged by the class that declares the field, so a collection's own members need the
        // attribute at every level below DataCollection as well.
        var isKept = isPublic && !typeof(DataCollection).IsAssignableFrom(level) && !member.IsDefined(typeof(NotSavedAttribute), false);
        // Without a name of its own, "_maxCount" becomes "maxCount" and "Level" becomes "level".
        // Renaming a member therefore changes its key, and older maps need the former one as
        // Before.
        return saved != null || isKept ? (saved?.Name ?? JsonNamingPolicy.CamelCase.ConvertName(member.Name.TrimStart('_')), saved?.Before) : null;
    }

    /// <summary>
    /// A list, array, dictionary or nullable is judged by what it holds: a list of records is left
    /// out just as a single record is.
    /// </summary>
    private static bool BelongsTo(Type owner, Type type)
    {
        type = ItemOf(type) ?? type;
        if (type.IsPrimitive || type.IsEnum || type == typeof(string)) return true;
        if (type.IsInterface || typeof(Delegate).IsAssignableFrom(type) || typeof(Data).IsAssignableFrom(type)) return false;
        // Rows and tables are kept inside other rows, but not inside records or their collections.
        if (typeof(IReference).IsAssignableFrom(type) || typeof(ReferenceCollection).IsAssignableFrom(type)) return !typeof(Data).IsAssignableFrom(owner) && !typeof(DataCollection).IsAssignableFrom(owner);
        return type.IsValueType || type.Assembly != typeof(World).Assembly;
    }

    /// <summary>
    /// The last type argument is the item of a list and the value of a dictionary, whose key is not
    /// looked at here.
    /// </summary>
    private static Type? ItemOf(Type type) =>
        Nullable.GetUnderlyingType(type) ?? type.GetElementType() ?? (typeof(IEnumerable).IsAssignableFrom(type) && type.IsGenericType ? type.GetGenericArguments()[^1] : null);

    /// <summary>
    /// The order of the cases counts. A decimal is IConvertible too and 2.5 would be rounded to 2
    /// there, and a dictionary is also IEnumerable and would become a list. The last case writes an
    /// object by its own members, so such objects must not lead back to themselves.
    /// </summary>
    private static object? Written(object? value) => value switch
    {
        null or string or bool or long or double or float => value,
        decimal real => (double)real,
        Enum or IConvertible => Convert.ToInt64(value, CultureInfo.InvariantCulture),
        IReference row => row.Serialize(),
        ReferenceCollection table => table.Serialize(),
        DataCollection records => records.Serialize(),
        IDictionary map => Pairs(map),
        IEnumerable list => list.Cast<object?>().Select(Written).ToList(),
        _ => Write(value),
    };

    private static JsonMap Pairs(IDictionary pairs)
    {
        var map = new JsonMap();
        // Keys become texts, an enum key its name, while an enum value is written as a number.
        foreach (DictionaryEntry pair in pairs) map[Convert.ToString(pair.Key, CultureInfo.InvariantCulture)!] = Written(pair.Value);
        return map;
    }

    private static bool TryRead(Type type, object? stored, object? present, out object? value)
    {
        value = present;
        switch (present)
        {
            // A collection is filled in place and the field keeps the same object. Anything but a
            // map reaches it as null and still counts as read.
            case DataCollection records:
                records.Load(stored as JsonMap);
                return true;
            case string when stored == null:
                value = "";
                return true;
        }

        // A stored null leaves the present value and counts as read where the type can hold null;
        // for a plain int it is a failure.
        if (stored == null) return !type.IsValueType || Nullable.GetUnderlyingType(type) != null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == stored.GetType())
        {
            value = stored;
            return true;
        }

        if (type.IsEnum) return TryReadEnum(type, stored, ref value);
        if (type.IsPrimitive || type == typeof(decimal)) return TryReadNumber(type, stored, ref value);
        if (stored is List<object?> items && ItemOf(type) is { } item) return TryReadList(type, item, items, ref value);
        return stored is JsonMap map && TryReadMap(type, map, ref value);
    }

    private static bool TryReadEnum(Type type, object stored, ref object? value)
    {
        // Values come as numbers, dictionary keys as names. A number is taken even if the enum has
        // no member for it; an unknown name fails.
        if (stored is long number) value = Enum.ToObject(type, number);
        else if (stored is string name && Enum.TryParse(type, name, ignoreCase: true, out var member)) value = member;
        else return false;
        return true;
    }

    private static bool TryReadNumber(Type type, object stored, ref object? value)
    {
        // Convert would turn true into 1 and 2 into true, so flags and numbers are kept apart.
        if (stored is bool || type == typeof(bool)) return false;
        try
        {
            // Also reads dictionary keys, "7" as 7. A real is rounded for a whole type, 2.5 to 2
            // and 3.5 to 4, and 300 for a byte overflows and fails.
            value = Convert.ChangeType(stored, type, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception fault) when (fault is InvalidCastException or OverflowException or FormatException)
        {
            return false;
        }
    }

    private static bool TryReadList(Type type, Type itemType, List<object?> items, ref object? value)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        foreach (var stored in items)
        {
            // One unreadable item gives up the whole list, and the field keeps what it had.
            if (!TryRead(itemType, stored, null, out var item)) return false;
            list.Add(item);
        }

        // An array is copied from the list, a field that can hold a List gets it as it is, and
        // another type, such as a HashSet, is built from it and needs a constructor that takes
        // one.
        if (type.IsArray) list.CopyTo((Array)(value = Array.CreateInstance(itemType, list.Count)), 0);
        else value = type.IsInstanceOfType(list) ? list : Activator.CreateInstance(type, list);
        return true;
    }

    private static bool TryReadMap(Type type, JsonMap map, ref object? value)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string)) return false;
        if (typeof(IDictionary).IsAssignableFrom(type) && type.GetGenericArguments() is [var keyType, var itemType])
        {
            var pairs = (IDictionary)Activator.CreateInstance(type)!;
            foreach (var (name, stored) in map)
            {
                // The name goes through TryRead like a value, which turns it back into a number or
                // enum member. One bad pair gives up the whole dictionary.
                if (!TryRead(keyType, name, null, out var key) || !TryRead(itemType, stored, null, out var item)) return false;
                pairs[key!] = item;
            }

            value = pairs;
            return true;
        }

        // A row or table within a row is filled in place: it may have been given more than the map knows.
        if (typeof(IReference).IsAssignableFrom(type)) ((IReference)(value ??= Activator.CreateInstance(type)!)).Deserealize(map);
        else if (typeof(ReferenceCollection).IsAssignableFrom(type)) ((ReferenceCollection)(value ??= Activator.CreateInstance(type)!)).Deserealize(map);
        else Read(value = Activator.CreateInstance(type)!, map);
        return true;
    }
}
