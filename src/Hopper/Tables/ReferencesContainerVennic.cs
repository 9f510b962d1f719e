namespace Varnok;

/// <summary>The design tables of the island hopper.</summary>
public class ReferencesContainerVennic : ReferencesContainerBase
{
    public ReferenceGameSettingsVennic? settings;
    public ReferenceRewardsCounter? counterRewards;
    public ReferenceUnitsVennic? units;
    public ReferenceActionsADS? advertisements;
    public ReferenceWeaponsVennic? weapons;
    public ReferenceTowersVennic? towers;
    public ReferencePlayersVennic? players;
    public ReferenceChestsVennic? chests;
    public ReferenceEnemiesVennic? enemies;
    public ReferenceStagesVennic? stages;
    public ReferenceAlliesVennic? allies;

    /// <summary>The wheel.</summary>
    public ReferenceLootBoxes? roulettes;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Settings => settings,
        ReferenceType.RewardsCounter => counterRewards,
        ReferenceType.Units => units,
        ReferenceType.Actions => advertisements,
        ReferenceType.Weapons => weapons,
        ReferenceType.Towers => towers,
        ReferenceType.Players => players,
        ReferenceType.Chests => chests,
        ReferenceType.Enemies => enemies,
        ReferenceType.Stages => stages,
        ReferenceType.Allies => allies,
        ReferenceType.LootBox => roulettes,
        _ => base.GetTable(type),
    };
}
