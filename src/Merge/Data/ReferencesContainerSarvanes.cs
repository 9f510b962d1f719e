namespace Varnok;

/// <summary>The design tables of the merge game.</summary>
public class ReferencesContainerSarvanes : ReferencesContainerBase
{
    public ReferenceUnits? units;
    public ReferenceSlots? slots;
    public ReferenceRanks? ranks;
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

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Units => units,
        ReferenceType.Slots => slots,
        ReferenceType.Ranks => ranks,
        ReferenceType.LevelSettings => settingsUnitLevels,
        ReferenceType.PermatentBonuses => permanentBonuses,
        ReferenceType.TimeBonuses => timeBonuses,
        ReferenceType.RandomBonuses => randomBonuses,
        ReferenceType.Actions => actions,
        ReferenceType.TimeWarps => timeWarps,
        ReferenceType.LootBox => roulettes,
        ReferenceType.Quests => quests,
        ReferenceType.Tops => tops,
        ReferenceType.Members => members,
        ReferenceType.Tutorials => tutorials,
        ReferenceType.Features => features,
        ReferenceType.RewardsCounter => rewardsCounter,
        ReferenceType.RewardsPlace => rewardsPlace,
        _ => base.GetTable(type),
    };
}
