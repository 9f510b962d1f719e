namespace Varnok;

/// <summary>Things of which the player picks one in each group.</summary>
public abstract class DataObjectsHaslow(ReferenceType type) : DataSelectableObjects<DataObjectHaslow>(type)
{
    /// <summary>Picks one and drops the one before of its group. Others keep theirs.</summary>
    public void SetCurrent(DataObjectHaslow? value)
    {
        if (value?.Reference is not { } row) return;
        foreach (var record in Of(row.objectGroup)) record.SetCurrent(record == value);
        Send();
    }

    public virtual DataObjectHaslow? GetCurrent(ObjectGroup group) => Of(group).Find(static record => record.IsCurrent);

    public virtual DataObjectHaslow? GetRandom(ObjectGroup group) => Of(group).RandomElement();

    /// <summary>The group's records, the last one first.</summary>
    public List<DataObjectHaslow> GetItems(ObjectGroup group)
    {
        var items = Of(group);
        items.Reverse();
        return items;
    }

    private List<DataObjectHaslow> Of(ObjectGroup group) => [.. All.Where(record => record.Reference?.objectGroup == group)];
}

public class DataUnitsHaslow() : DataObjectsHaslow(ReferenceType.Units)
{
    public new DataUnitHaslow? Current
    {
        get => base.Current as DataUnitHaslow;
        set => base.Current = value;
    }

    public new DataUnitHaslow? Random => base.Random as DataUnitHaslow;

    /// <summary>The look of people who belong to nobody.</summary>
    public DataUnitHaslow? Neutral => Items.Find(static record => record is DataUnitHaslow { Reference.isNeutral: true }) as DataUnitHaslow;

    /// <summary>A random one that is not worn yet; nothing when all are.</summary>
    public DataUnitHaslow? GetRandom(List<DataUnitHaslow> inScene) => base.GetRandom([.. inScene]) as DataUnitHaslow;

    protected override DataUnitHaslow NewRecord() => new();
}

public class DataEffectsHaslow() : DataObjectsHaslow(ReferenceType.Effects)
{
    public new DataEffectHaslow? Current
    {
        get => base.Current as DataEffectHaslow;
        set => base.Current = value;
    }

    public override DataEffectHaslow? GetCurrent(ObjectGroup group) => base.GetCurrent(group) as DataEffectHaslow;

    public override DataEffectHaslow? GetRandom(ObjectGroup group) => base.GetRandom(group) as DataEffectHaslow;

    protected override DataEffectHaslow NewRecord() => new();
}
