using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The crops, and what holds for all of them.</summary>
public class ReferencePlants() : ReferenceTable<ReferencePlant>(ReferenceType.Plants)
{
    /// <summary>From so many seeds on a plot pays twice as much, again and again.</summary>
    public List<int> plantCountProfitMods = [];

    /// <summary>From so many seeds on a plot needs half the time, again and again.</summary>
    public List<int> plantCountIntervalsMods = [];

    public int plantLevelsCount = 5;

    /// <summary>Parts that lead from a level to the next.</summary>
    public List<int> plantLevelsPartsCount = [];

    [ContentKey("picture")]
    public List<string> plantLevelsIcons = [];

    public List<Color> plantLevelsColors = [];
    public List<Color> plantLevelsColorsBorder = [];
    public List<Color> plantRaritiesColors = [];

    [ContentKey("picture")]
    public List<string> fencesSprites = [];

    /// <summary>What each level adds to a plot's gold: 1 doubles it.</summary>
    public List<float> plantLevelsProfitBonuses = [];

    private int[]? _allThresholds;

    public IReadOnlyList<int> AllThresholds => _allThresholds ??= [.. plantCountIntervalsMods.Concat(plantCountProfitMods).Order()];

    public int LastLevel => plantLevelsProfitBonuses.Count - 1;
}
