using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace UTTools;

/// <summary>
/// Settings that one class hands to another: values in their order, read by type, and values by name. All that change a
/// bag give it back, so calls chain.
/// </summary>
public class UTParams(bool empty)
{
    private bool _empty = empty;
    private object? _id;
    private List<object>? _param = empty ? null : [];

    /// <summary>A bag that takes nothing before it is first given a value with <see cref="Add"/>.</summary>
    public static UTParams Empty => new UTParamsEmpty();

    public bool HasID => _id != null;

    public Dictionary<object, object?> NamedParam { get; } = [];

    public int Count => _param?.Count ?? 0;

    public bool _bool => Get<bool>();
    public string? _string => Get<string>();
    public int _int => Get<int>();
    public float _float => Get<float>();
    public Vector2 _vector2 => Get<Vector2>();
    public Vector3 _vector3 => Get<Vector3>();
    public Vector4 _vector4 => Get<Vector4>();

    public static UTParams New(params object?[] values) => new UTParams(false).Add(values);

    public UTParams ID(object? id)
    {
        _id = id;
        return this;
    }

    /// <summary>The bag's own mark, if it is exactly of the type.</summary>
    public T? GetID<T>()
    {
        if (_id == null) return default;
        if (_id.GetType() == typeof(T)) return (T)_id;
        UTDebug.Error(DebugType.Params, "ID type mismatch: {0} (should be {1})", typeof(T).Name, _id.GetType().Name);
        return default;
    }

    /// <summary>A copy of the values.</summary>
    public object[] GetParam() => [.. _param ??= []];

    /// <summary>Appends values. What is null is left out, and of another bag the contents are taken.</summary>
    public UTParams Add(params object?[] values)
    {
        if (_empty) _param = [];
        _empty = false;
        foreach (var value in values)
        {
            if (value is UTParams bag) Unpack(bag);
            else if (value != null) _param!.Add(value);
        }

        return this;
    }

    public UTParams AddIf(bool condition, params object?[] values) => condition ? Add(values) : this;

    /// <summary>Sets a value by name.</summary>
    public UTParams AddByID(object id, object? value)
    {
        if (!_empty) NamedParam[id] = value;
        return this;
    }

    /// <summary>Puts one value in place of all of exactly its type.</summary>
    public UTParams Set<T>(T value)
    {
        if (_empty) return this;
        _param!.RemoveAll(static old => old.GetType() == typeof(T));
        return Add(value);
    }

    public UTParams MergeNamed(UTParams param)
    {
        if (_empty) return this;
        foreach (var (id, value) in param.NamedParam.ToArray()) NamedParam[id] = value;
        return this;
    }

    public UTParams MergeID(UTParams param) => _empty ? this : ID(param._id);

    /// <summary>Takes over mark, named values and values of another bag.</summary>
    public UTParams Merge(UTParams param)
    {
        if (_empty) return this;
        Unpack(param);
        return ID(param._id);
    }

    public UTParams Clone() => New().Merge(this);

    /// <summary>
    /// The value with this number among those that fit the type. With base types a value counts once for each of its
    /// classes that fits. A default counts only if it is exactly of the type.
    /// </summary>
    public T? Get<T>(int index = 0, object? def = null, bool searchBaseTypes = true)
    {
        if (_empty) return default;
        foreach (var value in _param!)
        {
            index -= Matches(value, typeof(T), searchBaseTypes);
            if (index < 0) return (T)value;
        }

        return Default<T>(def);
    }

    public T? GetLast<T>(bool searchBaseTypes = true) => GetList<T>(searchBaseTypes) is [.., var last] ? last : default;

    /// <summary>All values that <see cref="Get"/> can give, in the same order.</summary>
    public List<T> GetList<T>(bool searchBaseTypes = true)
    {
        var found = new List<T>();
        foreach (var value in _param ?? [])
            for (var left = Matches(value, typeof(T), searchBaseTypes); left > 0; left--) found.Add((T)value);
        return found;
    }

    public bool Contains<T>(bool searchBaseTypes = true) => GetList<T>(searchBaseTypes).Count > 0;

    public bool Contains<T>(T value, bool searchBaseTypes = true) => GetList<T>(searchBaseTypes).Contains(value);

    public object? GetAt(int index) => _param != null && index >= 0 && index < _param.Count ? _param[index] : null;

    /// <summary>The types of the values, each once.</summary>
    public List<Type> GetTypes() => [.. (_param ?? []).Select(static value => value.GetType()).Distinct()];

    public Type? GetTypeAt(int index) => GetTypes().ElementAtOrDefault(index);

    public bool ContainsByID(object id) => !_empty && NamedParam.ContainsKey(id);

    /// <summary>A value by name. One that is missing or of another type is told to the log.</summary>
    public bool TryGetByID<T>(object id, [MaybeNullWhen(false)] out T res, bool searchBaseTypes = true)
    {
        res = default;
        if (NamedParam.GetValueOrDefault(id) is not { } value)
        {
            UTDebug.Warning(DebugType.Params, "missing parameter of type {0} with ID '{1}'", typeof(T).Name, id);
            return false;
        }

        if (!Classes(value, searchBaseTypes).Contains(typeof(T)))
        {
            UTDebug.Warning(DebugType.Params, "named parameter type mismatch: {0} {1} (should be {2})", typeof(T).Name, id, value.GetType().Name);
            return false;
        }

        res = (T)value;
        return true;
    }

    public T? GetByID<T>(object id, object? def = null, bool searchBaseTypes = true) =>
        !_empty && TryGetByID<T>(id, out var value, searchBaseTypes) ? value : Default<T>(def);

    public override string ToString() =>
        _param == null ? "Param: NULL" : $"Param: {(HasID ? $"{{id='{_id}'; " : "")}{UTToolBox.ToStringF(_param)}}}";

    private void Unpack(UTParams bag)
    {
        MergeNamed(bag);
        _param!.AddRange(bag._param?.ToArray() ?? []);
    }

    private static T? Default<T>(object? def) => def?.GetType() == typeof(T) ? (T)def : default;

    private static int Matches(object value, Type wanted, bool searchBaseTypes) => Classes(value, searchBaseTypes).Count(wanted.IsAssignableFrom);

    /// <summary>The value's class, with those that it builds on if wanted.</summary>
    private static IEnumerable<Type> Classes(object value, bool withBaseTypes)
    {
        for (var type = value.GetType(); type != null && type != typeof(object); type = withBaseTypes ? type.BaseType : null) yield return type;
    }
}

/// <summary>A bag that takes nothing before it is first given a value.</summary>
public sealed class UTParamsEmpty() : UTParams(true);
