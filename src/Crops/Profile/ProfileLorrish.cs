/*
 * Adds the crop game's own record collections behind those that the base profile brings, each with
 * a string key of its own. DataLorrish later asks for many of them by reference type, such as
 * plants, slots and quests.
 */
namespace Varnok.LORRISH;

/// <summary>The player of the crop-growing game.</summary>
public class ProfileLorrish : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("plants", new DataPlants()),
        ("slots", new DataSlotsLorrish()),
        ("timeBonuses", new DataTimeBonuses()),
        ("actions", new DataActions()),
        ("timeWarps", new DataTimeWarpsLorrish()),
        ("bonuses", new DataBonusesLorrish()),
        ("lootBoxes", new DataLootBoxesLorrish()),
        ("silos", new DataSilos()),
        ("lorrish", new DataLorrish()),
        ("daily", new DataRewardsCounter()),
        ("tutorials", new DataTutorials()),
        ("quests", new DataQuestsLorrish()),
    ];
}
