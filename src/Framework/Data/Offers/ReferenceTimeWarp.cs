/*
 * Sells a stretch of earnings for a resource price; its length in seconds is stored in maps under
 * the single key warp.
 */
namespace Varnok;

/// <summary>Pays at once what some time would earn.</summary>
public class ReferenceTimeWarp : Reference
{
    public ReferencePriceResource price = new();
    public ReferenceRewardEarning reward = new();

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["warp"] = reward.seconds;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        // A null map leaves the row as it was, reward.seconds included.
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        reward.seconds = dictionary.Extract<long>("warp");
    }
}

/// <summary>The time warps.</summary>
public class ReferenceTimeWarps() : ReferenceTable<ReferenceTimeWarp>(ReferenceType.TimeWarps);
