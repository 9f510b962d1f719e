namespace Varnok;

/// <summary>How often the player has taken an offer, by the price paid.</summary>
public class DataRandomBonus : Data<ReferenceRandomBonus>
{
    private const string EarningBoost = "timeBonuses.earningboost";

    public Dictionary<string, long> Boughts { get; private set; } = [];

    /// <summary>The boost that the offer sells has all the time that it can have.</summary>
    public bool IsFull => Reference?.bonusType == RandomBonusType.Earning && ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, EarningBoost) is { IsFull: true };

    /// <summary>What the offer costs: one that sells the earning boost asks what the boost asks.</summary>
    public IPrice? GetPrice(bool ads)
    {
        if (Reference?.bonusType == RandomBonusType.Earning && ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, EarningBoost)?.Reference is { } boost)
            return ads ? boost.adsPrice : boost.price;
        return ads ? Reference?.adsPrice : Reference?.price;
    }

    /// <summary>
    /// Takes the offer for currency, or with <paramref name="ads"/> for a look at an advertisement: that one answers
    /// whether it started, and calls back when it has ended.
    /// </summary>
    public bool Buy(IPayer payer, bool ads, Action<bool>? callback = null) => Reference?.bonusType switch
    {
        RandomBonusType.GoldBox => BuySelf(payer, ads, callback),
        RandomBonusType.Earning => BuyEarning(payer, ads, callback),
        _ => false,
    };

    /// <summary>Pays the offer's own price for what the offer itself delivers.</summary>
    public bool BuySelf(IPayer payer, bool ads, Action<bool>? callback = null)
    {
        IPrice? price = ads ? Reference?.adsPrice : Reference?.price;
        if (price == null) return false;
        if (ads) return price.Pay(payer, AfterAds);
        if (!price.Pay(payer)) return false;
        Deliver();
        return true;

        void AfterAds(bool watched)
        {
            if (watched) Deliver();
            callback?.Invoke(watched);
        }

        void Deliver()
        {
            Activate();
            AddBoughts(price.Id);
        }
    }

    public void AddBoughts(string priceId)
    {
        Boughts[priceId] = Boughts.GetValueOrDefault(priceId) + 1;
        Send();
    }

    public void Activate() => Reference?.Activate();

    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Activate();
        return true;
    }

    /// <summary>Prolongs the earning boost at the boost's own prices.</summary>
    private bool BuyEarning(IPayer payer, bool ads, Action<bool>? callback)
    {
        var boost = payer.GetDatas<DataTimeBonuses>(ReferenceType.TimeBonuses)?.GetItem<DataTimeBonus>(EarningBoost);
        if (boost?.Buy(payer, ads, callback) != true) return false;
        IPrice? price = ads ? Reference!.adsPrice : Reference!.price;
        AddBoughts(price?.Id ?? "");
        return true;
    }
}

/// <summary>The player's records of the offers that float by.</summary>
public class DataRandomBonuses() : DataCollection<DataRandomBonus>(ReferenceType.RandomBonuses);
