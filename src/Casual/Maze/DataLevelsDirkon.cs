namespace Varnok.DIRKON;

/// <summary>The mazes in the order of their table, whatever the player's file holds.</summary>
public class DataLevelsDirkon : DataLevels
{
    /// <summary>Here begin the pictures that once came day by day, beside the player's place among the other mazes.</summary>
    private const long LastPictures = 100;

    public override void Extract(JsonMap document)
    {
        base.Extract(document);
        if (Current >= LastPictures && document.GetValueOrDefault("place") is long place and < LastPictures - 1) Current = place;
    }

    /// <summary>Levels that came later may stand between those which the player has, and some may be gone.</summary>
    public override void Initialization()
    {
        base.Initialization();
        if (Reference == null) return;
        var sorted = ItemsSorted.Where(static level => level.Reference != null).ToArray();
        Items.Clear();
        Items.AddRange(sorted);
    }
}
