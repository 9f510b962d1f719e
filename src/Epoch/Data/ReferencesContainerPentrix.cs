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

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Units => units,
        ReferenceType.Slots => slots,
        ReferenceType.Ranks => ranks,
        ReferenceType.LevelSettings => settingsUnitLevels,
        ReferenceType.PermatentBonuses => permanentBonuses,
        ReferenceType.TimeBonuses => timeBonuses,
        ReferenceType.RandomBonuses => randomChests,
        ReferenceType.Actions => actions,
        ReferenceType.TimeWarps => timeWarps,
        ReferenceType.LootBox => roulettes,
        ReferenceType.Quests => quests,
        ReferenceType.Tops => tops,
        ReferenceType.Members => members,
        ReferenceType.Tutorials => tutorials,
        ReferenceType.Features => features,
        ReferenceType.Epochs => epochs,
        _ => base.GetTable(type),
    };
}
