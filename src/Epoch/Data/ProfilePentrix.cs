namespace Varnok.PENTRIX;

/// <summary>The player of the epoch game. The boards lie in the epochs.</summary>
public class ProfilePentrix : ProfileBase
{
    private readonly DataTimeBonuses _timeBonuses = new();
    private readonly DataUnitsPentrix _units = new();
    private readonly DataPermanentBonuses _permanentBonuses = new();
    private readonly DataRandomChestsPentrix _randomChests = new();
    private readonly DataActions _actions = new();
    private readonly DataTimeWarps _timeWarps = new();
    private readonly DataLootBoxes _roulettes = new();
    private readonly DataTops _tops = new();
    private readonly DataQuests _quests = new();
    private readonly DataTutorials _tutorials = new();
    private readonly DataFeatures _features = new();
    private readonly DataEpochsPentrix _epochs = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("timeBonuses", _timeBonuses),
        ("units", _units),
        ("permanentBonuses", _permanentBonuses),
        ("randomBonuses", _randomChests),
        ("actions", _actions),
        ("timeWarps", _timeWarps),
        ("roulettes", _roulettes),
        ("tops", _tops),
        ("quests", _quests),
        ("tutorials", _tutorials),
        ("features", _features),
        ("epochs", _epochs),
    ];
}
