namespace Varnok;

/// <summary>The player of the arena: the common records, looks, effects, quests, leaderboards.</summary>
public class ProfileHaslow : ProfileBase
{
    private readonly DataUnitsHaslow _units = new();
    private readonly DataQuests _quests = new();
    private readonly DataRewardsCounter _rewardsCounter = new();
    private readonly DataTops _tops = new();
    private readonly DataEffectsHaslow _effects = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("units", _units),
        ("quests", _quests),
        ("rewardsCounter", _rewardsCounter),
        ("tops", _tops),
        ("effects", _effects),
    ];
}
