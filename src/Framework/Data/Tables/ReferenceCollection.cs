using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A design table. Rows come from the game's content or from a map ("items" and "type"), as tables nested in rows do.
/// </summary>
public abstract class ReferenceCollection
{
    /// <summary>Whether every row gets a player record when the collection is loaded.</summary>
    public bool fullInitialize = true;

    /// <summary>The table's type while it has no rows.</summary>
    public ReferenceType type;

    private List<IReference>? _itemsSorted;
    private Dictionary<string, IReference>? _itemsDict;

    /// <summary>The rows in table order, as a new list on every call.</summary>
    public abstract List<IReference> Items { get; }

    public virtual List<IReference> ItemsSorted => _itemsSorted ??= [.. Items.OrderBy(row => row.Order)];

    public Dictionary<string, IReference> ItemsDict
    {
        get
        {
            if (_itemsDict != null) return _itemsDict;
            _itemsDict = [];
            foreach (var row in Items) _itemsDict[row.Id] = row;
            return _itemsDict;
        }
    }

    public virtual ReferenceType Type => Items is [var first, ..] ? first.Type : type;

    /// <summary>The row of an id; nothing, with an error line, where there is none.</summary>
    public T? GetRef<T>(string id) where T : class
    {
        if (ItemsDict.TryGetValue(id, out var row)) return row as T;
        Log.Error($"Can't find resource: '{id}'");
        return null;
    }

    public virtual JsonMap Serialize() => new()
    {
        ["items"] = Items.ConvertAll(object? (row) => row.Serialize()),
        ["type"] = (long)Type,
    };

    /// <summary>Takes over the rows of a table's map: known ones are overwritten, others added.</summary>
    public virtual void Deserealize(JsonMap? dictionary)
    {
        if (dictionary?.GetValueOrDefault("items") is List<object?> rows)
            foreach (var row in rows)
                Merge(row as JsonMap);
        else Log.Error("itemsData == null");
        type = (ReferenceType)dictionary.Extract<long>("type");
        ForgetCaches();
    }

    /// <summary>Overwrites the row with the map's id, or adds a new one.</summary>
    public void Update(JsonMap dictionary)
    {
        Merge(dictionary);
        ForgetCaches();
    }

    /// <summary>Removes the row of an id, the last one if several share it.</summary>
    public void Remove(string id)
    {
        var rows = Items;
        var index = rows.FindLastIndex(row => row.Id == id);
        if (index < 0) return;
        rows.RemoveAt(index);
        Save(rows);
        ForgetCaches();
    }

    /// <summary>The map of a new row like the last one; nothing in an empty table.</summary>
    public virtual JsonMap? NewItem() => CreateItem()?.Serialize();

    /// <summary>A new row like the last one, which is not in the table yet; nothing in an empty table.</summary>
    public virtual IReference? CreateItem() => Items is [.., var last] ? CreateItem(last.Serialize()) : null;

    /// <summary>A new row filled from a map, which is not in the table yet; nothing if no row of the table is of the map's kind.</summary>
    public virtual IReference? CreateItem(JsonMap dictionary)
    {
        var row = NewRow(dictionary);
        row?.Deserealize(dictionary);
        return row;
    }

    /// <summary>Takes over a changed list of rows.</summary>
    public virtual void Save(List<IReference> list) { }

    /// <summary>An empty row of the class that a map asks for.</summary>
    protected virtual IReference? NewRow(JsonMap dictionary) => null;

    protected void ForgetCaches()
    {
        _itemsSorted = null;
        _itemsDict = null;
    }

    /// <summary>Rows that are new stay out of the look-ups until the import ends: two of one id are both kept.</summary>
    private void Merge(JsonMap? dictionary)
    {
        if (dictionary.Extract<string>("id") is not { } id) return;
        if (ItemsDict.TryGetValue(id, out var known))
        {
            known.Deserealize(dictionary);
            return;
        }

        if (CreateItem(dictionary!) is not { } made) return;
        var rows = Items;
        rows.Add(made);
        Save(rows);
    }
}
