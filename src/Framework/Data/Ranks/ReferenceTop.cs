using Varnok.Engine;

namespace Varnok;

/// <summary>A leaderboard: whose score counts and what the places are worth.</summary>
public class ReferenceTop : ReferenceBase
{
    /// <summary>The player's record whose score counts.</summary>
    public ReferenceType scoreReferenceType = ReferenceType.Resources;

    [ContentKey("row")]
    public string scoreReferenceId = "resources.gold";

    /// <summary>Whether the player takes part from the start.</summary>
    public bool entered;

    /// <summary>The set of place rewards.</summary>
    [ContentKey("row")]
    public string rewardsId = "rewards.place.tournament";

    public ReferenceRewardsPlace? Rewards =>
        ExtensionsBase.GetRef<ReferenceRewardPlaceContainer>(ReferenceType.RewardsPlace, rewardsId)?.rewards;

    public Data? DataScore => ExtensionsBase.GetData<Data>(scoreReferenceType, scoreReferenceId);
}

/// <summary>The leaderboards.</summary>
public class ReferenceTops() : ReferenceTable<ReferenceTop>(ReferenceType.Tops);
