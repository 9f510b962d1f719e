namespace Varnok.LORRISH;

/// <summary>The player of the crop-growing game.</summary>
public class ProfileLorrish : ProfileBase
{
    private readonly DataPlants _plants = new();
    private readonly DataSlotsLorrish _slots = new();
    private readonly DataTimeBonuses _timeBonuses = new();
    private readonly DataActions _actions = new();
    private readonly DataTimeWarpsLorrish _timeWarps = new();
    private readonly DataBonusesLorrish _bonuses = new();
    private readonly DataLootBoxesLorrish _lootBoxes = new();
    private readonly DataSilos _silos = new();
    private readonly DataLorrish _lorrish = new();
    private readonly DataRewardsCounter _daily = new();
    private readonly DataTutorials _tutorials = new();
    private readonly DataQuestsLorrish _quests = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("plants", _plants),
        ("slots", _slots),
        ("timeBonuses", _timeBonuses),
        ("actions", _actions),
        ("timeWarps", _timeWarps),
        ("bonuses", _bonuses),
        ("lootBoxes", _lootBoxes),
        ("silos", _silos),
        ("lorrish", _lorrish),
        ("daily", _daily),
        ("tutorials", _tutorials),
        ("quests", _quests),
    ];
}
