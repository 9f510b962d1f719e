namespace Varnok;

/// <summary>The player of the merge game: the common records, and ships, board, bonuses, quests and all else that is played for.</summary>
public class ProfileSarvanes : ProfileBase
{
    private readonly DataSlots _slots = new();
    private readonly DataUnitsMerge _units = new();
    private readonly DataPermanentBonuses _permanentBonuses = new();
    private readonly DataTimeBonuses _timeBonuses = new();
    private readonly DataRandomBonuses _randomBonuses = new();
    private readonly DataActions _actions = new();
    private readonly DataTimeWarps _timeWarps = new();
    private readonly DataLootBoxes _roulettes = new();
    private readonly DataQuests _quests = new();
    private readonly DataTops _tops = new();
    private readonly DataTutorials _tutorials = new();
    private readonly DataFeatures _features = new();
    private readonly DataRewardsCounter _rewardsCounter = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("timeBonuses", _timeBonuses),
        ("units", _units),
        ("slots", _slots),
        ("permanentBonuses", _permanentBonuses),
        ("randomBonuses", _randomBonuses),
        ("actions", _actions),
        ("timeWarps", _timeWarps),
        ("roulettes", _roulettes),
        ("tops", _tops),
        ("quests", _quests),
        ("tutorials", _tutorials),
        ("features", _features),
        ("rewardsCounter", _rewardsCounter),
    ];

    protected override void OnCreate()
    {
        base.OnCreate();
        ServerProgressComparerBase.Register(ProjectName.Dovecrest, static () => new ServerProgressComparerDovecrest());
    }
}
