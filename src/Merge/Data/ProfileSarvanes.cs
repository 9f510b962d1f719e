namespace Varnok;

/// <summary>The player of the merge game: the common records, and ships, board, bonuses, quests and all else that is played for.</summary>
public class ProfileSarvanes : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("timeBonuses", new DataTimeBonuses()),
        ("units", new DataUnitsMerge()),
        ("slots", new DataSlots()),
        ("permanentBonuses", new DataPermanentBonuses()),
        ("randomBonuses", new DataRandomBonuses()),
        ("actions", new DataActions()),
        ("timeWarps", new DataTimeWarps()),
        ("roulettes", new DataLootBoxes()),
        ("tops", new DataTops()),
        ("quests", new DataQuests()),
        ("tutorials", new DataTutorials()),
        ("features", new DataFeatures()),
        ("rewardsCounter", new DataRewardsCounter()),
    ];

    protected override void OnCreate()
    {
        base.OnCreate();
        ServerProgressComparerBase.Register(ProjectName.Dovecrest, static () => new ServerProgressComparerDovecrest());
    }
}
