namespace Varnok.LORRISH;

/// <summary>The design tables of the crop-growing game.</summary>
public class ReferencesContainerLorrish : ReferencesContainerBase
{
    public ReferenceTimeBonuses? timeBonuses;
    public ReferenceRanks? ranks;
    public ReferencePlants? plants;
    public ReferenceSlotsLorrish? slots;
    public ReferenceBonusesLorrish? bonuses;
    public ReferenceRewardsUniversal? rewards;
    public ReferenceActions? actions;
    public ReferenceTimeWarps? timeWarps;
    public ReferenceLootBoxesLorrish? lootBoxes;
    public ReferenceSilos? silos;
    public ReferenceRewardsCounter? daily;
    public ReferenceLorrish? lorrish;
    public ReferenceTutorials? tutorials;
    public ReferenceQuestsLorrish? quests;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.TimeBonuses => timeBonuses,
        ReferenceType.Ranks => ranks,
        ReferenceType.Plants => plants,
        ReferenceType.Slots => slots,
        ReferenceType.PermatentBonuses => bonuses,
        ReferenceType.Rewards => rewards,
        ReferenceType.Actions => actions,
        ReferenceType.TimeWarps => timeWarps,
        ReferenceType.LootBox => lootBoxes,
        ReferenceType.Silos => silos,
        ReferenceType.RewardsCounter => daily,
        ReferenceType.Lorrish => lorrish,
        ReferenceType.Tutorials => tutorials,
        ReferenceType.Quests => quests,
        _ => base.GetTable(type),
    };
}
