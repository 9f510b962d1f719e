namespace Varnok;

/// <summary>Rewards that are given together.</summary>
public class ReferenceRewardsUniversal : ReferenceTable<ReferenceRewardUniversal>
{
    public ReferenceRewardsUniversal() : base(ReferenceType.Rewards) { }

    /// <summary>Pays the rows in order and stops at the first refusal.</summary>
    public bool Pay(IPayer payer) => items.TrueForAll(row => row.Pay(payer));
}
