using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>The player's records of one design table, stored as one file.</summary>
public abstract class DataCollection : IChanging
{
    private readonly Callbacks _changed = new();
    private List<Data>? _itemsSorted;
    private ReferenceCollection? _reference;
    private bool _loaded;

    public event Action OnChangedCollection
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    Callbacks IChanging.Changes => _changed;

    /// <summary>Whether the collection differs from its file.</summary>
    public virtual bool Changed { get; set; }

    public virtual double EarningPerSecond => 0;

    public abstract ReferenceType ReferenceType { get; }

    public virtual List<Data> Items { get; } = [];

    /// <summary>The records in the order of their rows.</summary>
    public virtual List<Data> ItemsSorted => _itemsSorted ??= [.. Items.OrderBy(record => record.Reference?.Order ?? long.MaxValue)];

    /// <summary>The design table, looked up by type unless another is given.</summary>
    public virtual ReferenceCollection? Reference
    {
        get => _reference ??= ExtensionsBase.GetRefs<ReferenceCollection>(ReferenceType);
        set => _reference = value;
    }

    /// <summary>Records by the ids of their rows.</summary>
    public Dictionary<string, Data> Dictionary { get; } = [];

    /// <summary>Records by their own ids.</summary>
    public Dictionary<string, Data> DictionaryId { get; } = [];

    /// <summary>The record of a row; nothing, with a warning, where there is none.</summary>
    public T? GetItem<T>(string referenceId) where T : class
    {
        if (Dictionary.TryGetValue(referenceId, out var record)) return record as T;
        Log.Warning($"'{Reference?.Type ?? ReferenceType}' data '{referenceId}' was not found!");
        return null;
    }

    public bool Contains(string referenceId) => Dictionary.ContainsKey(referenceId);

    /// <summary>Adds a saved record, or updates the one with its id. Where two rows' records have one id, the second gets another.</summary>
    public virtual void Add(JsonMap? dictionary)
    {
        if (dictionary == null || Create(dictionary) is not { Id.Length: > 0 } record) return;
        record.Type = ReferenceType;
        if (!DictionaryId.TryGetValue(record.Id, out var known))
        {
            Add(record);
        }
        else if (known.ReferenceId == record.ReferenceId)
        {
            known.Deserealize(dictionary);
            known.Type = ReferenceType;
        }
        else
        {
            record.Id = NextId();
            Add(record);
        }
    }

    /// <summary>The collection hears of a record's changes before anybody else can.</summary>
    public virtual void Add(Data record)
    {
        Items.Add(record);
        record.DataCollection = this;
        record.ReferenceCollection = Reference;
        Dictionary[record.ReferenceId] = record;
        DictionaryId[record.Id] = record;
        record.OnChangedItem += Send;
        _itemsSorted = null;
    }

    /// <summary>Adds a record for a row while the game runs.</summary>
    public Data? Add(string referenceId)
    {
        if (Create(referenceId) is not { } record) return null;
        Add(record);
        if (_loaded) record.OnLoaded();
        Send();
        return record;
    }

    /// <summary>Takes the last record off the list; the look-ups keep it.</summary>
    public void Remove()
    {
        if (Items.Count == 0) return;
        Items.RemoveAt(Items.Count - 1);
        _itemsSorted = null;
    }

    /// <summary>Takes a record out for good.</summary>
    protected void Remove(Data record)
    {
        Items.Remove(record);
        DictionaryId.Remove(record.Id);
        if (Dictionary.GetValueOrDefault(record.ReferenceId) == record)
        {
            Dictionary.Remove(record.ReferenceId);
            if (Items.FindLast(other => other.ReferenceId == record.ReferenceId) is { } other) Dictionary[other.ReferenceId] = other;
        }

        record.OnChangedItem -= Send;
        _itemsSorted = null;
    }

    /// <summary>Marks the collection to be saved and tells who shows it.</summary>
    public virtual void Send()
    {
        Changed = true;
        _changed.Call();
    }

    /// <summary>A record of the collection's class from its saved form.</summary>
    public Data? Create(JsonMap dictionary)
    {
        var record = NewRecord();
        record?.Deserealize(dictionary);
        return record;
    }

    /// <summary>A new record for a design row; its id is <see cref="NextId"/>.</summary>
    public Data? Create(IReference row) => NewRecord() is { } record && record.Begin(NextId(), row) ? record : null;

    public Data? Create(string referenceId) => Reference?.GetRef<IReference>(referenceId) is { } row ? Create(row) : null;

    /// <summary>Fills the collection from its document and adds records for rows that have none.</summary>
    public virtual void Load(JsonMap? document)
    {
        if (document != null) Extract(document);
        Initialization();
        foreach (var record in Items.ToArray()) record.OnLoaded();
        _loaded = true;
        Changed = true;
    }

    /// <summary>Fills the collection from its file.</summary>
    public virtual void Load()
    {
        var files = VelmoreBase.Files;
        Load(files?.GetFromFile(ReferenceType));
        // A newer version may know these rows; the next save drops them.
        if (Reference != null && Items.Exists(record => record.Reference == null)) files?.KeepCopy(ReferenceType);
    }

    /// <summary>Fills the collection from one key of a larger document; an empty key or a missing one gives defaults.</summary>
    public virtual void Load(string key, JsonMap? data) => Load(data?.GetValueOrDefault(key) as JsonMap);

    public virtual void Extract(JsonMap document)
    {
        foreach (var record in document.Extract<List<object?>>("items") ?? []) Add(record as JsonMap);
        SavedMembers.Read(this, document);
    }

    public virtual void Initialization() => Init();

    public virtual void Init()
    {
        if (Reference is not { fullInitialize: true } table) return;
        foreach (var row in table.Items)
            if (!Contains(row.Id) && Create(row) is { } record) Add(record);
    }

    /// <summary>
    /// The collection's document: its records, then what the collection marks as saved. A record whose row is gone from the
    /// design is left out.
    /// </summary>
    public virtual JsonMap Serialize()
    {
        var document = new JsonMap { ["items"] = Items.Where(record => record.Reference != null).Select(object? (record) => record.Serialize()).ToList() };
        SavedMembers.Write(this, document);
        return document;
    }

    /// <summary>
    /// Whether there is something to write. A collection that was not read yet, or whose design table is missing, would
    /// overwrite the player's records with nothing.
    /// </summary>
    public bool NeedsSave => Changed && _loaded && Reference != null;

    public void Save()
    {
        if (NeedsSave && VelmoreBase.Files?.PutIntoFile(ReferenceType, Serialize()) == true) Changed = false;
    }

    /// <summary>Called before the profile looks which collections it has to write.</summary>
    protected internal virtual void BeforeSave() { }

    /// <summary>An empty record of the collection's class; nothing where it has no records.</summary>
    protected virtual Data? NewRecord() => null;

    /// <summary>The next number that no record has.</summary>
    protected string NextId()
    {
        var number = Items.Count;
        string id;
        do id = number++.ToString(CultureInfo.InvariantCulture);
        while (DictionaryId.ContainsKey(id));
        return id;
    }
}

/// <summary>The player's records of one class.</summary>
public abstract class DataCollection<TRecord>(ReferenceType type) : DataCollection where TRecord : Data
{
    public override ReferenceType ReferenceType => type;

    public IEnumerable<TRecord> All => Items.OfType<TRecord>();

    protected override Data? NewRecord() => Activator.CreateInstance<TRecord>();
}
