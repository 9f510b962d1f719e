namespace Varnok;

/// <summary>The reward of a leaderboard place, or of all from one to another.</summary>
public class ReferenceRewardPlace : ReferenceRewardAds
{
    public long place;
    public long maxPlace;
}
