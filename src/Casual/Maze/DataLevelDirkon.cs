namespace Varnok.DIRKON;

/// <summary>A maze and the fewest rolls in which the player has painted it.</summary>
public class DataLevelDirkon : DataLevel
{
    public const int AllStars = 3;

    /// <summary>Who needs no more than so many times the fewest rolls gets two stars.</summary>
    private const double Good = 1.4;

    /// <summary>0 as long as the maze was never painted.</summary>
    public long Best { get; set; }

    /// <summary>The last try painted the maze for the first time.</summary>
    [NotSaved]
    public bool IsNew { get; private set; }

    public int Stars => StarsFor(Best);

    public int StarsFor(long rolls)
    {
        var enough = Reference?.moves ?? 0;
        if (rolls <= 0) return 0;
        return rolls <= enough ? AllStars : rolls <= Math.Ceiling(enough * Good) ? 2 : 1;
    }

    /// <summary>Tells nobody: the end of the level, which follows, does.</summary>
    public void Paint(long rolls) => (IsNew, Best) = (Best == 0, Best == 0 ? rolls : Math.Min(Best, rolls));
}

/// <summary>The mazes; their stars bring new balls.</summary>
public class DataLevelsDirkon : DataLevels
{
    public long Stars => Items.OfType<DataLevelDirkon>().Sum(static level => level.Stars);

    /// <summary>No maze is left to paint; a skipped one is.</summary>
    public bool IsPainted => Items.OfType<DataLevelDirkon>().All(static level => level.Best > 0);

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
        if (Current >= Items.Count) GoOn();
    }

    /// <summary>Who has the last maze behind him goes on at the next one that he left out, as long as there is any.</summary>
    public void GoOn()
    {
        if (Items.LastOrDefault() is not DataLevel { Completed: true }) return;
        for (var step = 0; step < Items.Count; step++)
        {
            var number = (Current + step) % Items.Count;
            if (Items[(int)number] is not DataLevel { Completed: false }) continue;
            Current = number;
            return;
        }
    }

    protected override Data? NewRecord() => new DataLevelDirkon();
}
