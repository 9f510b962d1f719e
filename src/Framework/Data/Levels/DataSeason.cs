using Varnok.Engine;

namespace Varnok;

/// <summary>Whether the player has bought a season, and whether it is the current one.</summary>
public class DataSeason : Data<ReferenceSeason>
{
    private DataPurchase? _dataPurchase;

    public bool Current { get; private set; }

    public bool Bought { get; private set; }

    /// <summary>The offer that sells the season, if one does.</summary>
    public DataPurchase? DataPurchase => Reference is { purchaseId.Length: > 0 } row
        ? _dataPurchase ??= ExtensionsBase.GetData<DataPurchase>(ReferenceType.Purchases, row.purchaseId)
        : null;

    public bool Available(IPayer payer)
    {
        if (Reference is not { } row) return false;
        if (Bought || row.isDefault || DataPurchase?.Count > 0) return true;
        return (DataPurchase == null || row.requirement.id.Length > 0) && row.requirement.Check(payer);
    }

    /// <summary>Only this season's own flag; the collection's <see cref="DataSeasons.Current"/> ends the one before.</summary>
    public void SetCurrent(bool value)
    {
        if (Current == value) return;
        Current = value;
        Send();
    }

    /// <summary>The offer's price as it is shown.</summary>
    public string GetFullPrice()
    {
        if (DataPurchase is { } offer) return offer.FullPrice;
        Log.Error($"Failed to get price for {Id}");
        return "";
    }

    /// <summary>An offer with the season in it was granted.</summary>
    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Bought = true;
        Send();
        return true;
    }

    protected override void OnCreated() => Current = Reference!.isDefault;
}
