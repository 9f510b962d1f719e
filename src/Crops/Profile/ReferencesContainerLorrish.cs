/*
 * Holds the design tables of the crop game, one nullable field for each. Nothing here fills them,
 * so code that reads a field has to reckon with null until a table has been set.
 */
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
}
