namespace Varnok.PENTRIX;

/// <summary>The design tables of the epoch game.</summary>
public class ReferencesContainerPentrix : ReferencesContainerBase
{
    public ReferenceUnitsPentrix? units;
    public ReferenceSlots? slots;
    public ReferenceRanks? ranks;
    public ReferenceSettingsUnitLevels? settingsUnitLevels;
    public ReferencePermanentBonuses? permanentBonuses;
    public ReferenceTimeBonuses? timeBonuses;
    public ReferenceRandomChestsPentrix? randomChests;
    public ReferenceActionsADS? actions;
    public ReferenceTimeWarps? timeWarps;
    public ReferenceLootBoxes? roulettes;
    public ReferenceQuests? quests;
    public ReferenceTops? tops;
    public ReferenceMembers? members;
    public ReferenceTutorials? tutorials;
    public ReferenceFeatures? features;
    public ReferenceEpochsPentrix? epochs;
}
