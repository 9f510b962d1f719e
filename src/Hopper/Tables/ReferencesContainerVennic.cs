/*
 * Gathers the tables and the game settings in one object, with a field for each, through which
 * other code reaches them. A field is null until something assigns it, so readers have to allow
 * for that.
 */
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
}
