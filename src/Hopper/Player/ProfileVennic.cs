namespace Varnok;

/// <summary>The player of the island hopper.</summary>
public class ProfileVennic : ProfileBase
{
    private readonly DataUnitsVennic _units = new();
    private readonly DataLootBoxes _roulettes = new();
    private readonly DataTowersVennic _towers = new();
    private readonly DataRewardsCounter _counterRewards = new();
    private readonly DataStagesVennic _stages = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
    [
        .. base.GetCollections(),
        ("units", _units),
        ("roulettes", _roulettes),
        ("towers", _towers),
        ("counterRewards", _counterRewards),
        ("stages", _stages)
    ];
}
