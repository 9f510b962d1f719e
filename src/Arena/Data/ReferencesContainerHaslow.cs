/*
 * Holds the arena's tables as nullable public fields beside whatever the base keeps; nothing here
 * fills them, so a reader has to allow for null.
 */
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
    public ReferenceMembers? members;
    public ReferenceEffectsHaslow? effects;
}
