namespace Varnok.DROMLET;

/// <summary>A car of the player's garage with its paints.</summary>
public class DataUnitDromlet : DataSelectableObject
{
    private JsonMap? _savedColors;

    public bool Bought { get; private set; }

    /// <summary>Advertisements watched for it.</summary>
    public long AdsCount { get; private set; }

    /// <summary>None if the car is gone from the design.</summary>
    [NotSaved]
    public DataColorsDromlet? Colors { get; private set; }

    public override ReferenceUnitDromlet? Reference => base.Reference as ReferenceUnitDromlet;

    public bool Buy(IPrice price, IPayer payer)
    {
        if (!price.Pay(payer)) return false;
        SetBought(true);
        return true;
    }

    /// <summary>One more advertisement was watched; with the last one the car is the player's.</summary>
    public void IncrementAds()
    {
        AdsCount++;
        if (AdsCount >= Reference?.countAds) Bought = true;
        Send();
    }

    public void SetBought(bool value)
    {
        Bought = value;
        Send();
    }

    public override JsonMap Serialize()
    {
        var map = base.Serialize();
        if (Colors != null) map["colors"] = Colors.Serialize();
        return map;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        _savedColors = dictionary?.GetValueOrDefault("colors") as JsonMap;
    }

    protected override void OnLoaded()
    {
        if (Reference is not { } row) return;
        Bought |= row.isDefault;
        Colors = new DataColorsDromlet { Reference = row.colors };
        Colors.Load(_savedColors);
        _savedColors = null;
        Colors.OnChangedCollection += SaveColors;
    }

    /// <summary>The paints stand in the cars' file. Who shows the cars need not hear of it.</summary>
    private void SaveColors()
    {
        DataCollection?.Changed = true;
        (VelmoreBase.Profile as ProfileBase)?.Save();
    }
}

/// <summary>The player's garage.</summary>
public class DataUnitsDromlet() : DataSelectableObjects<DataUnitDromlet>(ReferenceType.Units)
{
    /// <summary>
    /// The car that the player drives; only one that is owned can be it. When it is gone from the design, it is the first
    /// one owned.
    /// </summary>
    public new DataUnitDromlet? Current
    {
        get => base.Current ?? All.FirstOrDefault(static unit => unit is { Bought: true, Reference: not null });
        set
        {
            if (value is { Bought: true }) base.Current = value;
        }
    }

    /// <summary>Some car is left to be had for money.</summary>
    public bool ReadyToBuy => Items.Exists(static record => record is DataUnitDromlet { Bought: false, Reference.page: PageUnlock.Buy });

    /// <summary>What the next car costs; nothing when all are there that coins buy.</summary>
    public double? GetNextPrice(IPayer payer) => ReadyToBuy ? (Reference as ReferenceUnitsDromlet)?.price.GetAmount(payer) : null;
}
