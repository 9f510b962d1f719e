namespace Varnok.DIRKON;

/// <summary>A maze and the fewest rolls in which the player has painted it.</summary>
public class DataLevelDirkon : DataLevel
{
    public const int AllStars = 3;

    /// <summary>Who needs no more than so many times the fewest rolls gets two stars.</summary>
    private const double Good = 1.4;

    /// <summary>0 as long as the maze was never painted.</summary>
    public long Best { get; set; }

    public int Stars => StarsFor(Best);

    public int StarsFor(long rolls)
    {
        var enough = Reference?.moves ?? 0;
        if (rolls <= 0) return 0;
        return rolls <= enough ? AllStars : rolls <= Math.Ceiling(enough * Good) ? 2 : 1;
    }

    /// <summary>Tells nobody: the end of the level, which follows, does.</summary>
    public void Paint(long rolls) => Best = Best == 0 ? rolls : Math.Min(Best, rolls);
}

/// <summary>The mazes; their stars bring new balls.</summary>
public class DataLevelsDirkon : DataLevels
{
    public long Stars => Items.OfType<DataLevelDirkon>().Sum(static level => level.Stars);

    /// <summary>The levels from the next one on with which something new begins.</summary>
    public IEnumerable<DataLevel> Openings
    {
        get
        {
            for (var number = Math.Max(1, Current); number < Items.Count; number++)
                if (GetLevel(number) is { } level && level.Reference?.Name != GetLevel(number - 1)?.Reference?.Name) yield return level;
        }
    }

    /// <summary>The levels behind the player that still have stars to give.</summary>
    public IEnumerable<DataLevelDirkon> Unfinished => Items.Take((int)Math.Min(Current, Items.Count)).OfType<DataLevelDirkon>().Where(static level => level.Stars < DataLevelDirkon.AllStars);

    /// <summary>Levels that came later may stand between those which the player has, and some may be gone.</summary>
    public override void Initialization()
    {
        base.Initialization();
        if (Reference == null) return;
        var sorted = ItemsSorted.Where(static level => level.Reference != null).ToArray();
        Items.Clear();
        Items.AddRange(sorted);
    }

    protected override Data? NewRecord() => new DataLevelDirkon();
}
