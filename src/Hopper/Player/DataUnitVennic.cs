using Varnok.Engine;

namespace Varnok;

/// <summary>Whether the player has a skin, and wears it.</summary>
public class DataUnitVennic : Data<ReferenceUnitVennic>
{
    [Saved("bought")]
    private bool _bought;

    private DataPurchase? _dataPurchase;

    public bool Current { get; set; }

    /// <summary>Won, or bought in the store.</summary>
    [NotSaved]
    public bool Bought
    {
        get => _bought || DataPurchase?.Count > 0;
        set => _bought = value;
    }

    /// <summary>The offer that sells the skin, if one does.</summary>
    public DataPurchase? DataPurchase => Reference is { purchaseId.Length: > 0 } row
        ? _dataPurchase ??= ExtensionsBase.GetData<DataPurchase>(ReferenceType.Purchases, row.purchaseId)
        : null;

    public bool Available(IPayer? payer) => Bought || Reference is { isDefault: true };

    /// <summary>Only this skin's own flag; the collection's <see cref="DataUnitsVennic.Current"/> takes the other one off.</summary>
    public void SetCurrent(bool value)
    {
        if (Current == value) return;
        Current = value;
        Send();
    }

    /// <summary>The skin was won.</summary>
    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Bought = true;
        Send();
        return true;
    }

    /// <summary>The offer's price as it is shown.</summary>
    public string GetFullPrice()
    {
        if (DataPurchase is { } offer) return offer.FullPrice;
        Log.Error($"Failed to get price for {Id}");
        return "";
    }

    /// <summary>A skin that was bought in the store once stays the player's.</summary>
    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["bought"] = Bought;
        return dictionary;
    }

    protected override void OnCreated() => Current = _bought = Reference!.isDefault;
}

/// <summary>The skins, of which the hero wears one.</summary>
public class DataUnitsVennic() : DataCollection<DataUnitVennic>(ReferenceType.Units)
{
    public DataUnitVennic? Current
    {
        get => All.FirstOrDefault(static unit => unit is { Current: true, Reference: not null });
        set
        {
            foreach (var unit in All.ToArray()) unit.SetCurrent(unit == value);
        }
    }

    public DataUnitVennic? Random => GetRandom([]);

    /// <summary>A random skin that is not excluded; nothing when all are.</summary>
    public DataUnitVennic? GetRandom(List<DataUnitVennic> inScene) => All.Except(inScene).ToList().RandomElement();

    /// <summary>Up to so many skins that the player does not have, each once, in random order.</summary>
    public List<DataUnitVennic> DrawUnowned(int count)
    {
        var drawn = new List<DataUnitVennic>();
        // A newer version may know a hero that this one has no row for.
        var excluded = All.Where(static unit => unit.Bought || unit.Reference == null).ToList();
        while (drawn.Count < count && GetRandom(excluded) is { } unit)
        {
            drawn.Add(unit);
            excluded.Add(unit);
        }

        return drawn;
    }

    /// <summary>The skin with a number of the gallery.</summary>
    public DataUnitVennic? GetById(int galleryId)
    {
        Log.Info($"In Items with length {Items.Count} get elem by id = {galleryId}");
        return All.FirstOrDefault(unit => unit.Reference?.galleryId == galleryId);
    }

    /// <summary>Without a skin to wear no run can begin: a damaged file, or a skin that an update took away, leaves none.</summary>
    public override void Initialization()
    {
        base.Initialization();
        if (Current == null) All.FirstOrDefault(static unit => unit.Reference is { isDefault: true })?.SetCurrent(true);
    }
}
