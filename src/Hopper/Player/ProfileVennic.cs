/*
 * Appends the hopper's own skins, loot boxes, towers, reward counters and stages to the base
 * profile's collections, each under its string key.
 */
namespace Varnok;

/// <summary>The player of the island hopper.</summary>
public class ProfileVennic : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("units", new DataUnitsVennic()),
        ("roulettes", new DataLootBoxes()),
        ("towers", new DataTowersVennic()),
        ("counterRewards", new DataRewardsCounter()),
        ("stages", new DataStagesVennic())
    ];
}
