/*
 * Builds objects from JSON in two steps: JsonPart.Parse makes a tree of the text, then Value walks
 * it and chooses by token and wanted type between Array, Map, Wrapped, Object and plain text.
 * Faults found on the walk gather in _errors, and ThrowIfFaulty throws them as one
 * ContentException; a fault of syntax is thrown at once by Parse. Value may return true although
 * something inside a list or map was faulty, so ReadWhole and Fill use results only after
 * ThrowIfFaulty. Each text has its own reader, and only the cache of dictionary types is shared.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Varnok.Engine;

/// <summary>
/// Reads JSON into classes by the names of their public fields and properties. Where a field can hold several classes, a
/// "kind" names the class. All faults of a text are reported together, with their lines.
/// </summary>
public sealed class JsonByField
{
    /// <summary>
    /// Lasts for the whole process. Null, for a type that is no dictionary, is kept as an answer
    /// too.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, (Type Key, Type Item)?> Dictionaries = new();

    /// <summary>
    /// Without a world, texts cannot name assets and the names in marked fields are not checked.
    /// </summary>
    private readonly World? _world;
    /// <summary>
    /// Kept beside the parsed tree because Report counts lines in these bytes.
    /// </summary>
    private readonly byte[] _utf8;
    private readonly string _file;
    private readonly List<ContentError> _errors = [];

    private JsonByField(World? world, byte[] utf8, string file)
    {
        _world = world;
        _utf8 = utf8;
        _file = file;
    }

    /// <summary>Reads a text; <paramref name="file"/> is the name that errors show.</summary>
    public static T Read<T>(string json, string file, World? world = null) where T : notnull =>
        (T)ReadWhole(world, typeof(T), Encoding.UTF8.GetBytes(json), file);

    /// <summary>Reads a file with content.</summary>
    public static object ReadFile(World world, Type type, string file) =>
        ReadWhole(world, type, File.ReadAllBytes(file), world.Content.Shown(file));

    /// <summary>Fills an object that exists already; what the text does not name keeps its value.</summary>
    public static void Fill(object target, string json, string file, World? world = null)
    {
        var reader = new JsonByField(world, Encoding.UTF8.GetBytes(json), file);
        var part = JsonPart.Parse(reader._utf8, file);
        var model = TypeModel.Of(target.GetType());
        if (part.Type != JsonTokenType.StartObject) throw new ContentException(file, 1, "an object is needed");
        // Values are gathered first and set only when the whole text has no fault, so a faulty
        // text leaves the target's fields as they were. Only the target's own fields keep what is
        // not named: a nested object is made anew and replaces the old one.
        var values = new List<(Member, object?)>();
        foreach (var (name, field) in part.Fields)
        {
            if (!model.TryGetMember(name, out var member)) reader.Report(field, $"{model.Type.Name} has no '{name}'{FieldReader.Similar(model, name)}");
            else if (reader.Value(member.Type, field, out var value)) values.Add((member, value));
        }

        reader.ThrowIfFaulty();
        foreach (var (member, value) in values) member.Set(target, value);
        (target as IFilled)?.OnFilled();
    }

    private static object ReadWhole(World? world, Type type, byte[] utf8, string file)
    {
        var reader = new JsonByField(world, utf8, file);
        var part = JsonPart.Parse(utf8, file);
        // A text that is just "null" passes Value for a class, so it is refused here. Where Value
        // returns false it has reported a fault and the next line throws, which is why the result
        // is not null at the end.
        if (reader.Value(type, part, out var value) && value == null) reader.Report(part, $"a {type.Name} is needed");
        reader.ThrowIfFaulty();
        return value!;
    }

    /// <summary>
    /// Returns false only after a report. Null, arrays and objects are settled in the switch;
    /// texts, numbers, true and false go on below it. Dictionaries are tried before classes, so a
    /// JSON object for plain object becomes a map.
    /// </summary>
    private bool Value(Type type, JsonPart part, out object? value)
    {
        value = null;
        switch (part.Type)
        {
            case JsonTokenType.Null:
                if (!type.IsValueType || Nullable.GetUnderlyingType(type) != null) return true;
                return Report(part, $"a {type.Name} is needed");
            case JsonTokenType.StartArray:
                return Array(type, part, out value);
            case JsonTokenType.StartObject:
                if (DictionaryTypes(type) is var (key, item)) return Map(type, key, item, part, out value);
                return NamedValues(type) is { } named ? Wrapped(type, named, part, out value) : Object(type, part, out value);
        }

        if (type == typeof(object))
        {
            value = Loose(part);
            return true;
        }

        // A text for a number is a slip, a text for a vector, an enumeration or a picture is how they are written.
        var plain = Nullable.GetUnderlyingType(type) ?? type;
        var isText = part.Type == JsonTokenType.String;
        // A string takes only JSON text, while numbers, booleans and decimals take only what is
        // not text: "5" in quotes fails for an int, and a bare 5 fails for a string. Other types
        // may take both.
        var fits = plain == typeof(string) ? isText : !(plain.IsPrimitive || plain == typeof(decimal)) || !isText;
        if (fits && TextValues.TryRead(_world, type, part.Text, out value)) return true;
        // Last try: the text as the name of an asset. Strings, value types and types that
        // TextValues knows are kept out.
        if (isText && !plain.IsValueType && plain != typeof(string) && !TextValues.Knows(plain) && _world != null && (value = _world.Resources.Find(plain, part.Text)) != null) return true;
        return Report(part, isText && !plain.IsValueType && !TextValues.Knows(plain) ? $"there is no {plain.Name} '{part.Text}'" : $"'{part.Text}' is no {plain.Name}");
    }

    private bool Array(Type type, JsonPart part, out object? value)
    {
        value = null;
        if (ListModel.Of(type == typeof(object) ? typeof(List<object>) : type) is not { } list)
        {
            // Vectors, colours and bounded values may be lists of numbers.
            var text = string.Join(' ', part.Items.Select(static i => i.Type == JsonTokenType.Number ? i.Text : "?"));
            // For [1, 2] the text is "1 2". An item that is no number stands in it as "?", so a
            // quoted number is not taken for a bare one.
            return TextValues.TryRead(_world, type, text, out value) || Report(part, $"a {type.Name} is no list");
        }

        // Items keep their index; a faulty one stays unset and has its report.
        var made = list.Create(part.Items.Count);
        for (var i = 0; i < part.Items.Count; i++)
            if (Value(list.ItemType, part.Items[i], out var item)) made.Set(i, item);
        value = made.Result;
        return true;
    }

    private bool Map(Type type, Type keyType, Type itemType, JsonPart part, out object? value)
    {
        // An interface or plain object gets a Dictionary. Another type is created itself, so it
        // needs a constructor without parameters.
        var map = (IDictionary)Activator.CreateInstance(type.IsInterface || type == typeof(object) ? typeof(Dictionary<,>).MakeGenericType(keyType, itemType) : type)!;
        foreach (var (name, field) in part.Fields)
        {
            // JsonPart refuses equal names, but two spellings may still give equal keys; then the
            // later value stays.
            if (!TextValues.TryRead(_world, keyType, name, out var key)) Report(field, $"'{name}' is no {keyType.Name}");
            else if (Value(itemType, field, out var item)) map[key!] = item;
        }

        value = map;
        return true;
    }

    private bool Object(Type type, JsonPart part, out object? value)
    {
        value = null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        // "kind" chooses the class only where the declared type has no such field itself. Find
        // gives an empty pair when nothing matches, so kind is null then.
        var kind = TypeModel.Of(type).TypeOf("kind") == null ? part.Fields.Find(static f => f.Key == "kind").Value : null;
        if (kind != null)
        {
            if (ContentTypes.Find(kind.Text, type, out var problem) is not { } named) return Report(kind, problem);
            type = named;
        }

        if (type.IsAbstract || type == typeof(object)) return Report(part, $"a {type.Name} needs its \"kind\"");
        if (type == typeof(string) || type.IsPrimitive || type.IsEnum) return Report(part, $"a {type.Name} has no fields");
        var model = TypeModel.Of(type);
        var values = new List<KeyValuePair<string, object?>>(part.Fields.Count);
        // Tells faults inside this object from earlier ones. With 2 before and 3 after the loop,
        // the object is not created, since missing values could cause further faults that only
        // confuse.
        var before = _errors.Count;
        foreach (var (name, field) in part.Fields)
        {
            if (field == kind) continue;
            if (model.TypeOf(name) is not { } wanted) Report(field, $"{type.Name} has no '{name}'{FieldReader.Similar(model, name)}");
            else if (Value(wanted, field, out var item))
            {
                values.Add(new(name, item));
                if (model.TryGetMember(name, out var member) && ContentKeys.Problem(_world, member, item) is { } missing) Report(field, missing);
            }
        }

        if (_errors.Count > before) return false;
        try
        {
            value = model.Create(values);
            return true;
        }
        catch (Exception fault) when (fault is InvalidOperationException or ArgumentException or MissingMethodException or TargetInvocationException)
        {
            // What a constructor throws may come wrapped by reflection, so the inner message is
            // preferred. It is reported at the line where the object starts.
            return Report(part, (fault.InnerException ?? fault).Message);
        }
    }

    private static (Type Key, Type Item)? DictionaryTypes(Type type) => Dictionaries.GetOrAdd(type, static t => FindDictionaryTypes(t));

    /// <summary>
    /// Plain object counts as a map from string to object. Other types must be generic with two
    /// arguments and either accept a Dictionary, as IReadOnlyDictionary does, or implement
    /// IDictionary, as SortedDictionary does. KeyValuePair has two arguments but gives null.
    /// </summary>
    private static (Type Key, Type Item)? FindDictionaryTypes(Type type)
    {
        if (type == typeof(object)) return (typeof(string), typeof(object));
        if (!type.IsGenericType || type.GetGenericArguments() is not [var key, var item]) return null;
        var plain = typeof(Dictionary<,>).MakeGenericType(key, item);
        return type.IsAssignableFrom(plain) || typeof(IDictionary).IsAssignableFrom(type) ? (key, item) : null;
    }

    /// <summary>A class that can be made from values by the names of an enumeration is written as those values.</summary>
    private static Type? NamedValues(Type type)
    {
        // The first public constructor that fits decides. With one that takes a dictionary from
        // DayOfWeek to int, the object is written as {"Monday": 1}.
        foreach (var constructor in type.GetConstructors())
            if (constructor.GetParameters() is [var only] && DictionaryTypes(only.ParameterType) is { Key.IsEnum: true }) return only.ParameterType;
        return null;
    }

    private bool Wrapped(Type type, Type named, JsonPart part, out object? value)
    {
        // Has a value here, because NamedValues returns only types for which DictionaryTypes found
        // one.
        var (key, item) = DictionaryTypes(named)!.Value;
        if (!Map(named, key, item, part, out value)) return false;
        value = Activator.CreateInstance(type, value);
        return true;
    }

    /// <summary>
    /// Gets single values only, as Value settles null, lists and objects before. 5 becomes a long;
    /// 5.0, 1e3 and whole numbers beyond the range of long become a double. Code that reads such
    /// values must not expect an int.
    /// </summary>
    private static object Loose(JsonPart part) => part.Type switch
    {
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        JsonTokenType.Number when long.TryParse(part.Text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole) => whole,
        JsonTokenType.Number => double.Parse(part.Text, CultureInfo.InvariantCulture),
        _ => part.Text,
    };

    /// <summary>
    /// Returns false so that a caller can report and fail in one statement.
    /// </summary>
    private bool Report(JsonPart at, string text)
    {
        _errors.Add(new ContentError(_file, JsonPart.LineOf(_utf8, at.Offset), text));
        return false;
    }

    private void ThrowIfFaulty()
    {
        if (_errors.Count > 0) throw new ContentException([.. _errors]);
    }
}
