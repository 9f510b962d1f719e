/*
 * Gathers the game's design tables as public fields, one for each table, on top of what the base
 * container holds. A field may be null, so whoever reads it must check.
 */
namespace Varnok;

/// <summary>The design tables of the merge game.</summary>
public class ReferencesContainerSarvanes : ReferencesContainerBase
{
    public ReferenceUnits? units;
    public ReferenceSlots? slots;
    public ReferenceRanks? ranks;
    /// <summary>
    /// ReferenceSettingsLevelHelper falls back to the row of level 1 when none fits the best ship.
    /// </summary>
    public ReferenceSettingsUnitLevels? settingsUnitLevels;
    public ReferencePermanentBonuses? permanentBonuses;
    public ReferenceTimeBonuses? timeBonuses;
    public ReferenceRandomBonuses? randomBonuses;
    public ReferenceActions? actions;
    public ReferenceTimeWarps? timeWarps;
    public ReferenceLootBoxes? roulettes;
    public ReferenceQuests? quests;
    public ReferenceTops? tops;
    public ReferenceMembers? members;
    public ReferenceTutorials? tutorials;
    public ReferenceFeatures? features;
    public ReferenceRewardsCounter? rewardsCounter;
    public ReferenceRewardsPlaceContainer? rewardsPlace;
}
