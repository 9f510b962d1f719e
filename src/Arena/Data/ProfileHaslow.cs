namespace Varnok;

/// <summary>The player of the arena: the common records, looks, effects, quests, leaderboards.</summary>
public class ProfileHaslow : ProfileBase
{
    private readonly DataUnitsHaslow units = new();
    private readonly DataQuests quests = new();
    private readonly DataRewardsCounter rewardsCounter = new();
    private readonly DataTops tops = new();
    private readonly DataEffectsHaslow effects = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("units", units),
        ("quests", quests),
        ("rewardsCounter", rewardsCounter),
        ("tops", tops),
        ("effects", effects),
    ];
}
