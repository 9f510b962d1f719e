namespace Varnok;

/// <summary>The levels in the order in which they are played.</summary>
public class ReferenceLevels() : ReferenceTable<ReferenceLevel>(ReferenceType.Scenes)
{
    /// <summary>After the last level, those from this one on are played again.</summary>
    public int startCycle = 20;

    public int StartCycle => startCycle;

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
