namespace Varnok;

/// <summary>The design tables of the arena.</summary>
public class ReferencesContainerHaslow : ReferencesContainerBase
{
    public ReferenceUnitsHaslow? units;
    public ReferenceRanks? ranks;
    public ReferenceQuests? quests;
    public ReferenceRewardsPlaceContainer? rewardsPlaceContainer;
    public ReferenceRewardsStats? rewards;
    public ReferenceActionsADS? advertisements;
    public ReferenceRewardsCounter? rewardsCounter;
    public ReferenceTops? tops;
    public ReferenceEffectsHaslow? effects;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Units => units,
        ReferenceType.Ranks => ranks,
        ReferenceType.Quests => quests,
        ReferenceType.RewardsPlace => rewardsPlaceContainer,
        ReferenceType.Rewards => rewards,
        ReferenceType.Actions => advertisements,
        ReferenceType.RewardsCounter => rewardsCounter,
        ReferenceType.Tops => tops,
        ReferenceType.Effects => effects,
        _ => base.GetTable(type),
    };
}
