namespace Varnok;

/// <summary>The player of the arena: the common records, looks, effects, quests, leaderboards.</summary>
public class ProfileHaslow : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("units", new DataUnitsHaslow()),
        ("quests", new DataQuests()),
        ("rewardsCounter", new DataRewardsCounter()),
        ("tops", new DataTops()),
        ("effects", new DataEffectsHaslow()),
    ];
}
