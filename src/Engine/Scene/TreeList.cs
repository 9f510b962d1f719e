using System.Collections;

namespace Varnok.Engine;

/// <summary>
/// Children or components in their order. The list may be changed while it is walked: the walk sees it as it was. Only
/// then is it copied, so adding and removing are cheap.
/// </summary>
public sealed class TreeList<T> : IReadOnlyList<T> where T : class
{
    /// <summary>Stands for all lists that never had an item: most objects are leaves, and walking them costs nothing then.</summary>
    internal static readonly TreeList<T> Empty = new();

    private T[] _items = [];
    private int _first;
    private int _walks;

    /// <summary>How far the items have moved to the front of newer arrays; keeps places comparable.</summary>
    private int _moved;

    internal TreeList() { }

    public int Length { get; private set; }

    int IReadOnlyCollection<T>.Count => Length;

    public T this[int index] => Now[index];

    /// <summary>For walks that run no code which could change the tree.</summary>
    internal ReadOnlySpan<T> Now => new(_items, _first, Length);

    public Walk GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Adds an item and gives its place, by which it is found quickly. Running walks end before it.</summary>
    internal int Add(T item)
    {
        var end = _first + Length;
        if (end == _items.Length) end = Copy(Math.Max(1, Length * 2));
        _items[end] = item;
        Length++;
        return end + _moved;
    }

    internal int Insert(int index, T item)
    {
        var place = Add(item);
        if (index >= Length - 1) return place;
        if (_walks > 0) Copy(_items.Length);
        var at = _first + index;
        Array.Copy(_items, at, _items, at + 1, Length - index - 1);
        _items[at] = item;
        return at + _moved;
    }

    /// <summary>Removes an item, if it is there. The shorter side closes the gap, so the first goes as quickly as the last.</summary>
    internal void Remove(T item, int place = 0)
    {
        var index = IndexOf(item, ref place);
        if (index < 0) return;
        if (_walks > 0) Copy(_items.Length);
        Length--;
        if (index < Length / 2)
        {
            Array.Copy(_items, _first, _items, _first + 1, index);
            _items[_first++] = null!;
        }
        else
        {
            Array.Copy(_items, _first + index + 1, _items, _first + index, Length - index);
            _items[_first + Length] = null!;
        }
    }

    /// <summary>Looks from the last known place outwards, because most items stay near it.</summary>
    internal int IndexOf(T item, ref int place)
    {
        var items = Now;
        var below = Math.Clamp(place - _moved - _first, -1, items.Length - 1);
        for (var above = below + 1; below >= 0 || above < items.Length; below--, above++)
        {
            var index = below >= 0 && items[below] == item ? below : above < items.Length && items[above] == item ? above : -1;
            if (index < 0) continue;
            place = index + _first + _moved;
            return index;
        }

        return -1;
    }

    /// <summary>Moves the items to the start of an array, which is a new one when this one is too small or being walked.</summary>
    private int Copy(int size)
    {
        var items = _walks == 0 && size <= _items.Length ? _items : new T[size];
        Now.CopyTo(items);
        if (items == _items) Array.Clear(items, Length, _first);
        _items = items;
        _moved += _first;
        _first = 0;
        _walks = 0;
        return Length;
    }

    public struct Walk : IEnumerator<T>
    {
        private readonly TreeList<T> _list;
        private readonly T[] _items;
        private readonly int _end;
        private int _at;

        internal Walk(TreeList<T> list)
        {
            (_list, _items, _at, _end) = (list, list._items, list._first - 1, list._first + list.Length);
            list._walks++;
        }

        public readonly T Current => _items[_at];

        readonly object IEnumerator.Current => Current;

        public bool MoveNext() => ++_at < _end;

        public readonly void Reset() => throw new NotSupportedException();

        public readonly void Dispose()
        {
            if (_list._items == _items) _list._walks--;
        }
    }
}
