namespace Varnok;

/// <summary>How many creatures of a kind the player has bought and ever had.</summary>
public class DataUnitPentrix : DataUnitMerge
{
    private const string Coins = "resources.pentrix.coins";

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

    /// <summary>A creature that is given comes in its egg, and only where its epoch has room.</summary>
    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        if (Slots?.GetFree() is not { } slot) return false;
        slot.SetUnit(ReferenceId, UnitAction.Bought);
        return true;
    }
}
