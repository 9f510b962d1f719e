namespace Varnok;

/// <summary>An offer: what owning it grants, and how it is shown.</summary>
public class ReferencePurchase : Reference
{
    public string bonus = "";
    public string hot = "";

    /// <summary>Paid with every grant.</summary>
    public ReferenceRewardsUniversal? rewards;

    public float baseCost = 0.99f;
    public BonusPlace place;

    /// <summary>Shown with the offer, not paid.</summary>
    public ReferenceRewardsUniversal? permanentBonuses;

    /// <summary>Values that apply while the offer is owned.</summary>
    public Settings? settings;

    /// <summary>Localization key of the price's form; {0} takes the price.</summary>
    public string costLabel = "{0}";

    public RequirementTimeResource? saleRequirement;
    public ReferenceRewardSlot? rewardSlot;
    public ReferenceRewardSpawn? rewardSpawn;

    /// <summary>How often the rewards are granted again.</summary>
    public RequirementTimeResource? periodicRequirement;

    public ProductType productType;

    public override DataPurchase? Data => base.Data as DataPurchase;

    /// <summary>Pays the contents.</summary>
    public void Final(IPayer payer)
    {
        rewards?.Pay(payer);
        if (rewardSlot is { id.Length: > 0 }) rewardSlot.Pay(payer);
        if (rewardSpawn is { id.Length: > 0 }) rewardSpawn.Pay(payer);
    }

    /// <summary>Takes back what enlarged the board and the track; spent rewards stay.</summary>
    public void Return(IPayer payer)
    {
        if (rewardSlot is { id.Length: > 0 }) rewardSlot.Return(payer);
        if (rewardSpawn is { id.Length: > 0 }) rewardSpawn.Return(payer);
    }
}

/// <summary>The offers.</summary>
public class ReferencePurchases() : ReferenceTable<ReferencePurchase>(ReferenceType.Purchases);
