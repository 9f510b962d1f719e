using Varnok.Engine;

namespace Varnok;

/// <summary>How many creatures of a kind the player has bought and ever had.</summary>
public class DataUnitPentrix : DataUnitMerge
{
    private const string Coins = "resources.pentrix.coins";

    [ContentKey("row")]
    private const string FeatureMerges = "features.mergeslider";

    public override ReferenceUnitPentrix? Reference => base.Reference as ReferenceUnitPentrix;

    public DataEpochPentrix? DataEpoch =>
        ExtensionsBase.GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.GetEpochByNumber(Reference?.epoch ?? -1);

    public override DataUnitMerge? NextUnit => Reference?.NextUnit?.Data;

    protected override DataSlots? Slots => DataEpoch?.DataSlots;

    /// <summary>Pays one portion, whenever the last one was.</summary>
    public override double Earning(double lastEarnedTS, float k)
    {
        var earned = CurrentEarning * k;
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, Coins)?.Increment(earned);
        return earned;
    }

    /// <summary>Two have merged into this one: that brings experience once the feature is open, and a new creature is met.</summary>
    public void Arrive()
    {
        if (VelmoreBase.Payer is { } payer && ExtensionsBase.GetData<DataFeature>(ReferenceType.Features, FeatureMerges)?.Opened(payer) == true) Reference?.RewardOnCreate.Pay(payer);
        if (OwnNumber == 1) Pages.Queue(now: MainPage.IsOpen, Page.NewResearch, this);
    }

    /// <summary>A creature that is given comes in its egg, and only where its epoch has room.</summary>
    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        if (Slots?.GetFree() is not { } slot) return false;
        slot.SetUnit(ReferenceId, UnitAction.Bought);
        ExtensionsBase.Reaction(StaticType.UI, Message.IncomeCollected, true, Reference?.epoch ?? 0);
        return true;
    }
}
