namespace Varnok;

/// <summary>The levels in the order in which they are played.</summary>
public class ReferenceLevels() : ReferenceTable<ReferenceLevel>(ReferenceType.Scenes)
{
    /// <summary>After the last level, those from this one on are played again.</summary>
    public int startCycle = 20;

    /// <summary>So many coins more for every level: by itself the pay hardly grows.</summary>
    public double raise;

    public int StartCycle => startCycle;

    /// <summary>What the level pays that is played after so many others.</summary>
    public double RewardAfter(long number) => ReferenceLevel.RewardAfter(number) + (raise * number);

    /// <summary>A level for the end of the table.</summary>
    public override IReference? CreateItem(JsonMap dictionary)
    {
        if (base.CreateItem(dictionary) is not ReferenceLevel level) return null;
        level.order = items.Count;
        level.id = $"levels.{items.Count}";
        level.prefab = "";
        return level;
    }
}
