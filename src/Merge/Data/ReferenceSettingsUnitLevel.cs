using Varnok.Engine;

namespace Varnok;

/// <summary>How the game runs while a level is the player's best: what boxes hold, how often they fall, what is sold fast.</summary>
public class ReferenceSettingsUnitLevel : Reference
{
    /// <summary>The best level to which the row belongs.</summary>
    public long maxUnitLevel = 1;

    public CaseItemGenerationSettings[] casesUsual = [];
    public CaseItemGenerationSettings[] casesGold = [];

    /// <summary>Seconds between two boxes.</summary>
    public long usualTimer = 20;

    /// <summary>The level that the button beside the board sells.</summary>
    public long fastBuyLevel = 1;

    public bool generatorActive = true;
    public bool randomBonusActive = true;

    public long Level => maxUnitLevel;
    public long UsualTimer => usualTimer;
    public long FastBuyLevel => fastBuyLevel;
    public bool GeneratorEnabled => generatorActive;
    public bool RandomBonusEnabled => randomBonusActive;

    /// <summary>Draws what a box holds; nothing when the row names no levels.</summary>
    public CaseItemGenerationSettings? Generate(bool gold)
    {
        var cases = gold ? casesGold : casesUsual;
        var remaining = cases.Sum(entry => entry.weight);
        var drawn = World.Current.Random.Range(0f, (float)remaining);
        foreach (var entry in cases)
        {
            remaining -= entry.weight;
            if (drawn >= remaining) return entry;
        }

        return cases.FirstOrDefault();
    }
}
