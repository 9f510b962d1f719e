namespace Varnok;

/// <summary>Finds a table's rows by something else than their place. A table is looked through once, when it has rows.</summary>
internal sealed class RowLookup<TKey, TRow>(Func<TRow, TKey> key) where TKey : notnull where TRow : class
{
    private readonly Dictionary<TKey, TRow> _rows = [];

    public TRow? Find(List<TRow> table, TKey wanted)
    {
        if (_rows.Count == 0)
            foreach (var row in table) _rows.TryAdd(key(row), row);
        return _rows.GetValueOrDefault(wanted);
    }
}
