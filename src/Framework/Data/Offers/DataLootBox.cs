namespace Varnok;

/// <summary>How many openings of a loot box the player has saved up, and what was paid for others.</summary>
public class DataLootBox : Data<ReferenceLootBox>
{
    /// <summary>Openings for advertisements that were saved up when somebody last asked; see <see cref="GetCount"/>.</summary>
    [Saved("count")]
    public double CountADS { get; private set; }

    /// <summary>How often each price was paid.</summary>
    public Dictionary<string, long> Boughts { get; private set; } = [];

    /// <summary>How many openings for advertisements are saved up now. Views hear nothing: they ask every second.</summary>
    public double GetCount(IPayer payer)
    {
        if (Reference is not { } box || CountADS >= box.maxADS) return CountADS;
        var before = CountADS;
        var passed = box.resourceTimer.Count(payer);
        if (passed >= 1)
        {
            CountADS += passed;
            box.resourceTimer.Update(payer);
        }

        CountADS = Math.Min(ExtensionMethods.Round(CountADS, 0), box.maxADS);
        if (CountADS != before && DataCollection != null) DataCollection.Changed = true;
        return CountADS;
    }

    /// <summary>Pays for an opening; the caller draws the prize then. For an advertisement the callback hears its outcome.</summary>
    public virtual bool Buy(IPayer payer, bool ads, Action<bool>? callback = null) => BuySelf(payer, ads, callback);

    public bool BuySelf(IPayer payer, bool ads, Action<bool>? callback = null)
    {
        if (Reference is not { } box) return false;
        if (ads) return GetCount(payer) >= 1 && box.adsPrice.Pay(payer, AfterAds);
        if (!box.price.Pay(payer)) return false;
        AddBoughts(box.price.Id);
        return true;

        void AfterAds(bool watched)
        {
            if (watched)
            {
                CountADS--;
                AddBoughts(box.adsPrice.Id);
            }

            callback?.Invoke(watched);
        }
    }

    /// <summary>Draws a prize.</summary>
    public IPrice? GetReward() => Reference?.rewards.GetOne();

    public void AddBoughts(string priceId)
    {
        Boughts[priceId] = Boughts.GetValueOrDefault(priceId) + 1;
        Send();
    }
}

/// <summary>The player's loot boxes.</summary>
public class DataLootBoxes() : DataCollection<DataLootBox>(ReferenceType.LootBox);
