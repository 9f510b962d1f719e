namespace Varnok.KELBRIN;

/// <summary>Gifts for whoever has won some levels.</summary>
public class DailyBonusKelbrin : DailyBonusController
{
    public override bool IsExperienced => Campaign.Won >= minLevel;

    /// <summary>The first page will offer a gift.</summary>
    public bool IsDue =>
        IsExperienced && ExtensionsBase.GetData<DataRewardCounter>(ReferenceType.RewardsCounter, dataCounterId) is { Reference: { } row } daily
        && daily.Counter < row.rewards.items.Count && row.requirement.Left < 0;
}
