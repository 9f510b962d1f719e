namespace Varnok;

/// <summary>What the player has of a look or an effect.</summary>
public abstract class DataObjectHaslow : DataSelectableObject
{
    private DataPurchase? _dataPurchase;

    /// <summary>The player was told that it is his.</summary>
    public bool Show { get; set; }

    /// <summary>Bought or won, for good.</summary>
    public bool Bought { get; set; }

    public override ReferenceObjectHaslow? Reference => base.Reference as ReferenceObjectHaslow;

    public DataPurchase? DataPurchase => _dataPurchase ??= Reference is { purchaseId.Length: > 0 } row
        ? ExtensionsBase.GetDatas<DataCollection>(ReferenceType.Purchases)?.Dictionary.GetValueOrDefault(row.purchaseId) as DataPurchase
        : null;

    public void SetShow(bool value)
    {
        Show = value;
        Send();
    }

    /// <summary>Without a price or a condition it is everybody's.</summary>
    public virtual bool Available(IPayer payer)
    {
        if (Bought || DataPurchase is { Count: > 0 }) return true;
        if (Reference is not { } row) return false;
        return row.requirement.IsNull ? !row.CanBuy && DataPurchase == null : row.requirement.Check(payer);
    }

    public bool Buy(IPayer payer)
    {
        if (Reference?.Price.Pay(payer) != true) return false;
        Grant();
        return true;
    }

    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Grant();
        return true;
    }

    private void Grant()
    {
        Bought = true;
        ExtensionsBase.GetDatas<DataObjectsHaslow>(Type)?.SetCurrent(this);
        Send();
    }
}

public class DataUnitHaslow : DataObjectHaslow
{
    public override ReferenceUnitHaslow? Reference => base.Reference as ReferenceUnitHaslow;

    /// <summary>Nobody can choose to belong to nobody.</summary>
    public override bool Available(IPayer payer) => Reference is { isNeutral: false } && base.Available(payer);
}

public class DataEffectHaslow : DataObjectHaslow
{
    public override ReferenceEffectHaslow? Reference => base.Reference as ReferenceEffectHaslow;
}
