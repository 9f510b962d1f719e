namespace Varnok.PENTRIX;

/// <summary>The player of the epoch game. The boards lie in the epochs.</summary>
public class ProfilePentrix : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("timeBonuses", new DataTimeBonuses()),
        ("units", new DataUnitsPentrix()),
        ("permanentBonuses", new DataPermanentBonuses()),
        ("randomBonuses", new DataRandomChestsPentrix()),
        ("actions", new DataActions()),
        ("timeWarps", new DataTimeWarps()),
        ("roulettes", new DataLootBoxes()),
        ("tops", new DataTops()),
        ("quests", new DataQuests()),
        ("tutorials", new DataTutorials()),
        ("features", new DataFeatures()),
        ("epochs", new DataEpochsPentrix()),
    ];
}
