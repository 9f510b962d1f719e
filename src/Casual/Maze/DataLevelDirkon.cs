namespace Varnok.DIRKON;

/// <summary>A maze and the fewest rolls in which the player has painted it.</summary>
public class DataLevelDirkon : DataLevel
{
    public const int AllStars = 3;

    /// <summary>Where the pictures of the painted mazes lie; each has its level's id as its name.</summary>
    public const string DonePictures = "maze/done/";

    /// <summary>Who needs no more than so many times the fewest rolls gets two stars. One who paints what lies nearest mostly does.</summary>
    private const double Good = 1.75;

    /// <summary>One in so many rolls may be a detour, and it is still perfect.</summary>
    private const int Slips = 10;

    /// <summary>0 as long as the maze was never painted.</summary>
    public long Best { get; set; }

    /// <summary>The last try painted the maze for the first time.</summary>
    [NotSaved]
    public bool IsNew { get; private set; }

    public int Stars => StarsFor(Best);

    /// <summary>With so many rolls it is perfect.</summary>
    public long Enough => Reference is { moves: var fewest } ? fewest + (fewest / Slips) : 0;

    /// <summary>The painted maze; one that isn't painted shows its kind, and a picture a question.</summary>
    public string Picture => Best > 0 ? DonePictures + ReferenceId : Reference is { description.Length: > 0 } ? "maze/question" : Reference?.Icon ?? "";

    public int StarsFor(long rolls)
    {
        if (rolls <= 0) return 0;
        return rolls <= Enough ? AllStars : rolls <= Math.Ceiling((Reference?.moves ?? 0) * Good) ? 2 : 1;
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

    /// <summary>No star is left to win.</summary>
    public bool IsPerfect => Items.OfType<DataLevelDirkon>().All(static level => level.Stars == DataLevelDirkon.AllStars);

    /// <summary>The levels from the next one on with which something new begins. Those that the player has done are not new.</summary>
    public IEnumerable<DataLevelDirkon> Openings
    {
        get
        {
            for (var number = Math.Max(1, Current); number < Items.Count; number++)
                if (GetLevel(number) is DataLevelDirkon { Completed: false } level && level.Reference?.Name != GetLevel(number - 1)?.Reference?.Name) yield return level;
        }
    }

    /// <summary>The levels that the player has done and that still have stars to give, without the one that he plays.</summary>
    public IEnumerable<DataLevelDirkon> Unfinished => Items.OfType<DataLevelDirkon>().Where(level => level is { Completed: true, Stars: < DataLevelDirkon.AllStars } && level != CurrentLevel);

    /// <summary>Levels that came later may stand between those which the player has, and some may be gone.</summary>
    public override void Initialization()
    {
        base.Initialization();
        if (Reference == null) return;
        var sorted = ItemsSorted.Where(static level => level.Reference != null).ToArray();
        Items.Clear();
        Items.AddRange(sorted);
        // Where the player was, another one may stand.
        if (CurrentLevel is not { Completed: false }) GoOn();
    }

    /// <summary>
    /// Makes the next maze that is new the one to play. When all are done, those that were skipped come, then those with stars
    /// left to win; the one that was just played comes last. Who has all stars goes on in their order.
    /// </summary>
    public void GoOn()
    {
        if (Items.Count == 0) return;
        var played = PreviousLevel;
        Current %= Items.Count;
        Current = Items.Skip((int)Current).Concat(Items.Take((int)Current)).OfType<DataLevelDirkon>()
            .Where(static level => level.Stars < DataLevelDirkon.AllStars)
            .MinBy(level => !level.Completed ? 0 : level == played ? 3 : level.Best == 0 ? 1 : 2)?.Reference?.order ?? Current;
    }

    protected override Data? NewRecord() => new DataLevelDirkon();
}
