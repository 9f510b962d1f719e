/*
 * Keeps pairs in parallel arrays, with buckets that hold chains of places. FindIndex walks a chain
 * by hash and key; reading, Insert and Remove all start from it. Insert takes a freed place or the
 * next unused one, has Resize enlarge the arrays when they are full, and lets Link hook the place
 * into its bucket. PrimeHelper supplies the array sizes. Each change of content raises _version,
 * by which a running enumeration notices it.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Varnok.Engine;

namespace UTTools;

/// <summary>
/// A map that consists of arrays and numbers only, so that content can store it like any other object. Pairs come in the
/// order in which they were added; a new one takes the place of one that was removed. No game uses it.
/// </summary>
public sealed class UTDictionary<TKey, TValue> : IDictionary<TKey, TValue>, IFilled
    where TKey : notnull
{
    // The stored form. A place is the index that a pair has in all of these; -1 stands for none.
    public int[] _Buckets = [];
    /// <summary>
    /// The hash of the pair at each place, zero or more; -1 marks a place whose pair was removed.
    /// </summary>
    public int[] _HashCodes = [];
    /// <summary>
    /// Serves two kinds of chain: for a pair the next place in its bucket, for a freed place the
    /// next free one. Both end with -1.
    /// </summary>
    public int[] _Next = [];
    /// <summary>
    /// Places handed out so far, freed ones included. After three additions and one removal it is
    /// 3, _FreeCount is 1 and Count is 2.
    /// </summary>
    public int _Count;
    public int _FreeList = -1;
    public int _FreeCount;
    public TKey[] _Keys = [];
    public TValue[] _Values = [];

    private readonly IEqualityComparer<TKey> _comparer;
    private int _version;

    public UTDictionary() : this(0, null) { }

    public UTDictionary(int capacity, IEqualityComparer<TKey>? comparer = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(capacity);
        _comparer = comparer ?? EqualityComparer<TKey>.Default;
        // Even capacity 0 gives 3 places, so the remainder by the number of buckets never divides
        // by zero.
        Resize(PrimeHelper.GetPrime(capacity), false);
    }

    /// <summary>
    /// Null is checked here because Count is read before the body runs. Keys that differ in the
    /// source but are equal for the given comparer make Add throw.
    /// </summary>
    public UTDictionary(IDictionary<TKey, TValue> dictionary, IEqualityComparer<TKey>? comparer = null)
        : this((dictionary ?? throw new ArgumentNullException(nameof(dictionary))).Count, comparer)
    {
        foreach (var (key, value) in dictionary) Add(key, value);
    }

    public int Count => _Count - _FreeCount;
    public bool IsReadOnly => false;
    /// <summary>
    /// A copy made at each call, which later changes to the map don't reach.
    /// </summary>
    public ICollection<TKey> Keys => [.. this.Select(static pair => pair.Key)];
    public ICollection<TValue> Values => [.. this.Select(static pair => pair.Value)];

    public TValue this[TKey key]
    {
        get => FindIndex(key) is var place and >= 0 ? _Values[place] : throw new KeyNotFoundException(key.ToString());
        set => Insert(key, value, add: false);
    }

    /// <summary>
    /// A missing key yields the default and is not added.
    /// </summary>
    public TValue this[TKey key, TValue defaultValue] => FindIndex(key) is var place and >= 0 ? _Values[place] : defaultValue;

    public void Add(TKey key, TValue value) => Insert(key, value, add: true);

    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    public bool ContainsKey(TKey key) => FindIndex(key) >= 0;

    public bool ContainsValue(TValue value) => this.Any(pair => EqualityComparer<TValue>.Default.Equals(pair.Value, value));

    public bool Contains(KeyValuePair<TKey, TValue> item) => TryGetValue(item.Key, out var value) && EqualityComparer<TValue>.Default.Equals(value, item.Value);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        var place = FindIndex(key);
        value = place >= 0 ? _Values[place] : default;
        return place >= 0;
    }

    public bool Remove(TKey key)
    {
        var place = FindIndex(key);
        if (place < 0) return false;
        var bucket = _HashCodes[place] % _Buckets.Length;
        if (_Buckets[bucket] == place)
        {
            _Buckets[bucket] = _Next[place];
        }
        else
        {
            // Looks for the place that points to this one. The walk must end, since FindIndex has
            // just found the place in this same chain.
            var before = _Buckets[bucket];
            while (_Next[before] != place) before = _Next[before];
            _Next[before] = _Next[place];
        }

        _HashCodes[place] = -1;
        // Only now may the link be reused for the free list, as the unhooking above still needed
        // the old one.
        _Next[place] = _FreeList;
        // Key and value are dropped so that the map no longer keeps their objects alive.
        _Keys[place] = default!;
        _Values[place] = default!;
        _FreeList = place;
        _FreeCount++;
        _version++;
        return true;
    }

    public bool Remove(KeyValuePair<TKey, TValue> item) => Remove(item.Key);

    public void Clear()
    {
        if (_Count == 0) return;
        Array.Fill(_Buckets, -1);
        // Hashes become 0 and not -1, which does no harm: with _Count at 0 no place is read before
        // Insert has filled it.
        foreach (var part in (Array[])[_HashCodes, _Next, _Keys, _Values]) Array.Clear(part);
        (_Count, _FreeList, _FreeCount) = (0, -1, 0);
        _version++;
    }

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int index)
    {
        ArgumentNullException.ThrowIfNull(array);
        if (index < 0 || index > array.Length) throw new ArgumentOutOfRangeException(nameof(index), $"index = {index} array.Length = {array.Length}");
        // Checked before anything is written: 5 slots from index 3 leave 2, too few for 3 pairs.
        if (array.Length - index < Count)
            throw new ArgumentException($"The number of elements in the dictionary ({Count}) is greater than the available space from index to the end of the destination array {array.Length}.");
        foreach (var pair in this) array[index++] = pair;
    }

    public Dictionary<TKey, TValue> AsDictionary() => new(this);

    /// <summary>
    /// The version is passed at the call, because an iterator's body runs only at the first step. A
    /// change in between is thus noticed too.
    /// </summary>
    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => Walk(_version);

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Texts hash differently in each run of the program: what was stored has to be sorted in anew.</summary>
    void IFilled.OnFilled() => Resize(Math.Max(_Keys.Length, PrimeHelper.GetPrime(0)), forceNewHashCodes: true);

    private IEnumerator<KeyValuePair<TKey, TValue>> Walk(int version)
    {
        for (var place = 0; ; place++)
        {
            // Comes before the test for the end, so a change made while the last pair is handled
            // also throws.
            if (version != _version) throw new InvalidOperationException($"Enumerator version {version} != Dictionary version {_version}");
            if (place >= _Count) yield break;
            if (_HashCodes[place] >= 0) yield return new KeyValuePair<TKey, TValue>(_Keys[place], _Values[place]);
        }
    }

    private int FindIndex(TKey key)
    {
        ArgumentNullException.ThrowIfNull(key);
        var hash = HashOf(key);
        for (var place = _Buckets[hash % _Buckets.Length]; place >= 0; place = _Next[place])
            if (_HashCodes[place] == hash && _comparer.Equals(_Keys[place], key)) return place;
        return -1;
    }

    private void Insert(TKey key, TValue value, bool add)
    {
        // Also rejects a null key before anything has changed.
        var place = FindIndex(key);
        if (place >= 0)
        {
            if (add) throw new ArgumentException($"Key already exists: {key}");
            _Values[place] = value;
            _version++;
            return;
        }

        if (_FreeCount > 0)
        {
            place = _FreeList;
            _FreeList = _Next[place];
            _FreeCount--;
        }
        else
        {
            // Reached only when no freed place is left. It must come before the new place is
            // counted and linked, because Resize rebuilds the chains of all counted places.
            if (_Count == _Keys.Length) Resize(PrimeHelper.ExpandPrime(_Count), false);
            place = _Count++;
        }

        // The hash goes in before Link, which picks the bucket from it.
        _HashCodes[place] = HashOf(key);
        _Keys[place] = key;
        _Values[place] = value;
        Link(place);
        _version++;
    }

    private void Resize(int newSize, bool forceNewHashCodes)
    {
        // Buckets start empty because a hash falls elsewhere when their number changes: 10 lies in
        // bucket 1 of 3, but in bucket 3 of 7.
        _Buckets = new int[newSize];
        Array.Fill(_Buckets, -1);
        Array.Resize(ref _HashCodes, newSize);
        Array.Resize(ref _Next, newSize);
        Array.Resize(ref _Keys, newSize);
        Array.Resize(ref _Values, newSize);
        for (var place = 0; place < _Count; place++)
        {
            // A freed place is skipped, since linking it would overwrite its step in the free
            // list.
            if (_HashCodes[place] < 0) continue;
            if (forceNewHashCodes) _HashCodes[place] = HashOf(_Keys[place]);
            Link(place);
        }
    }

    /// <summary>Puts a place at the head of its bucket's chain.</summary>
    private void Link(int place)
    {
        // A reference into the array, so the assignment below changes the bucket itself.
        ref var bucket = ref _Buckets[_HashCodes[place] % _Buckets.Length];
        _Next[place] = bucket;
        bucket = place;
    }

    /// <summary>
    /// Removes the sign bit: -1 becomes 2147483647. Remainders are thus never negative, and no real
    /// hash looks like the mark of a freed place.
    /// </summary>
    private int HashOf(TKey key) => _comparer.GetHashCode(key) & int.MaxValue;
}

/// <summary>Sizes for hashed maps. No game uses it.</summary>
public static class PrimeHelper
{
    /// <summary>
    /// Upper bound for doubling in ExpandPrime. For 1500000000 the doubled int overflows, but read
    /// as uint it is 3000000000, which is above this bound, so the bound is returned.
    /// </summary>
    private const int Largest = 2146435069;

    /// <summary>
    /// Must stay in ascending order, since GetPrime takes the first entry that is large enough.
    /// </summary>
    private static readonly int[] Primes =
    [
        3, 7, 11, 17, 23, 29, 37, 47, 59, 71, 89, 107, 131, 163, 197, 239, 293, 353, 431, 521, 631, 761, 919, 1103, 1327, 1597, 1931, 2333, 2801, 3371,
        4049, 4861, 5839, 7013, 8419, 10103, 12143, 14591, 17519, 21023, 25229, 30293, 36353, 43627, 52361, 62851, 75431, 90523, 108631, 130363, 156437,
        187751, 225307, 270371, 324449, 389357, 467237, 560689, 672827, 807403, 968897, 1162687, 1395263, 1674319, 2009191, 2411033, 2893249, 3471899,
        4166287, 4999559, 5999471, 7199369,
    ];

    public static bool IsPrime(int candidate)
    {
        if (candidate % 2 == 0) return candidate == 2;
        // A divisor above the root has a partner below it, so the search can stop there. For 91
        // the limit is 9, and 7 is found.
        var limit = (int)Math.Sqrt(candidate);
        for (var divisor = 3; divisor <= limit; divisor += 2)
            if (candidate % divisor == 0) return false;
        return true;
    }

    /// <summary>The next size that is at least so large.</summary>
    public static int GetPrime(int min)
    {
        if (min < 0) throw new ArgumentException("min < 0");
        // A full map of 3 asks for 6 and gets 7; a full one of 7 asks for 14 and gets 17.
        foreach (var prime in Primes)
            if (prime >= min) return prime;
        // Beyond the table only odd numbers are tried: min | 1 makes an even start odd, and steps
        // of 2 keep it so.
        for (var candidate = min | 1; candidate < int.MaxValue; candidate += 2)
            if (IsPrime(candidate) && (candidate - 1) % 101 != 0) return candidate;
        return min;
    }

    /// <summary>The size after this one: at least twice as large.</summary>
    public static int ExpandPrime(int oldSize) =>
        (uint)(2 * oldSize) > Largest && oldSize < Largest ? Largest : GetPrime(2 * oldSize);
}
