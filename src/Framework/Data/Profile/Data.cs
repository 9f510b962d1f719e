using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A player's record: what the player has of one design row. Every change is announced: first to the collection, which
/// is saved then, after that to whoever shows the record.
/// </summary>
public abstract class Data : IData, IChanging
{
    private readonly Callbacks _changed = new();
    private IReference? _reference;
    private ReferenceCollection? _referenceCollection;
    private DataCollection? _dataCollection;

    public event Action OnChangedItem
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    Callbacks IChanging.Changes => _changed;

    /// <summary>Unique within the collection.</summary>
    public string Id { get; set; } = "";

    /// <summary>The id of the design row.</summary>
    [Saved("refId", before: "referenceId")]
    public string ReferenceId { get; set; } = "";

    public ReferenceType Type { get; set; }

    [NotSaved]
    public string ClearVersion { get; set; } = "";

    /// <summary>Whether lists show the record.</summary>
    public virtual bool Draw => Reference?.Draw ?? false;

    public virtual double AmountValue
    {
        get => 0;
        set { }
    }

    public virtual string AmountString => DeviceText.Real(AmountValue);

    /// <summary>What the record reached in this run of the game; not saved.</summary>
    [NotSaved]
    public virtual double Score { get; set; }

    /// <summary>What a price that grows with this record grows by.</summary>
    public virtual long PriceDependenceValue => 0;

    public virtual ReferenceCollection? ReferenceCollection
    {
        get => _referenceCollection ??= ExtensionsBase.GetRefs<ReferenceCollection>(Type);
        set => _referenceCollection = value;
    }

    public virtual DataCollection? DataCollection
    {
        get => _dataCollection ??= ExtensionsBase.GetDatas<DataCollection>(Type);
        set => _dataCollection = value;
    }

    /// <summary>The design row, in the class that the record works with.</summary>
    public virtual IReference? Reference
    {
        get
        {
            if (_reference?.Id == ReferenceId) return _reference;
            _reference = null;
            if (ReferenceCollection is not { } table) Log.Error($"Reference collection '{Type}' was not found!");
            else if (!table.ItemsDict.TryGetValue(ReferenceId, out _reference)) Log.Error($"{Type} with id '{ReferenceId}' was not found!");
            return _reference;
        }
    }

    /// <summary>The record's share of a setting.</summary>
    public virtual float GetBonus(SettingName name) => 0;

    /// <summary>Back to the row's defaults.</summary>
    public virtual void Reset() => Send();

    public virtual void Set(params object?[] parameters) { }

    /// <summary>Announces a change.</summary>
    public void Send() => _changed.Call();

    /// <summary>Makes this the new record of a design row; false if the row is of a class that the record can't use.</summary>
    internal bool Begin(string id, IReference row)
    {
        (Id, ReferenceId, Type, _reference) = (id, row.Id, row.Type, row);
        if (Reference == null) return false;
        OnCreated();
        return true;
    }

    /// <summary>All public fields and automatic properties by their names; a class adds only what is odd.</summary>
    public virtual JsonMap Serialize() => SavedMembers.Write(this);

    public virtual void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null)
        {
            Log.Error($"{GetType().Name}: there is nothing to read");
            return;
        }

        SavedMembers.Read(this, dictionary);
    }

    /// <summary>Takes over what the row starts with. Called for a new record only, not for one that is read from a file.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Called once for each record when its whole collection is there.</summary>
    protected internal virtual void OnLoaded() { }

    /// <summary>How many times a payer can pay a price from this record.</summary>
    public virtual long GetMaximumCount(IPrice price, IPayer payer) => 0;

    public virtual bool CheckPay(IPrice price, IPayer payer, long count) => true;

    /// <summary>Takes a price from this record.</summary>
    public virtual bool Pay(IPrice price, IPayer payer, long count) => true;

    /// <summary>Adds a price to this record.</summary>
    public virtual bool Reward(IPrice price, IPayer payer, long count) => true;
}

/// <summary>A record of rows of one class.</summary>
public abstract class Data<TRow> : Data where TRow : ReferenceBase
{
    public override TRow? Reference => base.Reference as TRow;
}
