using System.Collections;
using System.Collections.Concurrent;

namespace Varnok.Engine;

/// <summary>Arrays and lists as content fills them: the wanted type and that of its items.</summary>
internal sealed class ListModel(Type listType, Type itemType)
{
    private static readonly ConcurrentDictionary<Type, ListModel?> Models = new();

    public Type ItemType { get; } = itemType;

    /// <summary>The model of a list type, or null if the type is no list.</summary>
    public static ListModel? Of(Type type) => Models.GetOrAdd(type, static t => Make(t));

    public Filling Create(int count)
    {
        if (listType.IsArray) return new Filling(Array.CreateInstance(ItemType, count), fixedSize: true);
        return new Filling((IList)Activator.CreateInstance(listType)!, fixedSize: false);
    }

    private static ListModel? Make(Type type)
    {
        if (type.IsArray && type.GetArrayRank() == 1) return new ListModel(type, type.GetElementType()!);
        if (!type.IsGenericType || type.GetGenericArguments() is not [var item]) return null;
        var list = typeof(List<>).MakeGenericType(item);
        if (type.IsAssignableFrom(list)) return new ListModel(list, item);
        return type.IsClass && !type.IsAbstract && typeof(IList).IsAssignableFrom(type) ? new ListModel(type, item) : null;
    }

    internal readonly struct Filling(IList result, bool fixedSize)
    {
        public IList Result => result;

        public void Set(int index, object? value)
        {
            if (fixedSize) result[index] = value;
            else result.Add(value);
        }
    }
}
