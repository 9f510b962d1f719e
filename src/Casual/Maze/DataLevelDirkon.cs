using System.Globalization;
using Varnok.Engine;

namespace Varnok.DIRKON;

/// <summary>A maze and the fewest rolls in which the player has painted it.</summary>
public class DataLevelDirkon : DataLevel
{
    public const int AllStars = 3;

    /// <summary>Where the pictures of the painted mazes lie; each has its level's id as its name.</summary>
    public const string DonePictures = "maze/done/";

    /// <summary>Who needs no more than so many times the fewest rolls gets two stars. One who paints what lies nearest mostly does.</summary>
    private const double Good = 1.75;

    private const string DailyKind = "kind_daily";

    /// <summary>One in so many rolls may be a detour, and all stars are won.</summary>
    private const int Slips = 7;

    /// <summary>0 as long as the maze was never painted.</summary>
    public long Best { get; set; }

    /// <summary>The last try painted the maze for the first time.</summary>
    [NotSaved]
    public bool IsNew { get; private set; }

    public int Stars => StarsFor(Best);

    /// <summary>A day's picture: it stands behind the road, and the list shows it when it is painted.</summary>
    public bool IsDaily => Reference?.Name == DailyKind;

    public override bool Draw => base.Draw && (Best > 0 || !IsDaily);

    /// <summary>The level's number as the player reads it. A day's picture has none, and is today's only once.</summary>
    public string Title => !IsDaily ? $"{"main_level".Translate()} {((Reference?.order ?? 0) + 1).ToString(CultureInfo.InvariantCulture)}"
        : (DataCollection is DataLevelsDirkon levels && levels.PictureOfToday == this ? DailyKind : "kind_pictures").Translate();

    /// <summary>With so many rolls it is worth all stars.</summary>
    public long Enough => Reference is { moves: var fewest } ? fewest + (fewest / Slips) : 0;

    /// <summary>The painted maze; one that isn't painted shows its kind, and a picture a question.</summary>
    public string Picture => Best > 0 ? DonePictures + ReferenceId : Reference is { description.Length: > 0 } ? "maze/question" : Reference?.Icon ?? "";

    /// <summary>Nobody is known to need less.</summary>
    public bool IsPerfect(long rolls) => rolls <= Reference?.moves;

    public int StarsFor(long rolls)
    {
        if (rolls <= 0) return 0;
        return rolls <= Enough ? AllStars : rolls <= Math.Ceiling((Reference?.moves ?? 0) * Good) ? 2 : 1;
    }

    /// <summary>Tells nobody: the end of the level, which follows, does.</summary>
    public void Paint(long rolls) => (IsNew, Best) = (Best == 0, Best == 0 ? rolls : Math.Min(Best, rolls));
}

/// <summary>The mazes of the road, and behind them the days' pictures. The stars of all bring new balls.</summary>
public class DataLevelsDirkon : DataLevels
{
    /// <summary>Who has done so many mazes gets a picture each day.</summary>
    private const int LevelsBeforePictures = 5;

    /// <summary>How many days' pictures the player has painted: their round goes on only with him.</summary>
    [Saved]
    public long Pictures { get; set; }

    /// <summary>The day on which he painted the last one.</summary>
    [Saved]
    public long PictureDay { get; set; }

    /// <summary>Where the player is on the road, also while he paints a day's picture.</summary>
    [Saved]
    public long Place { get; set; }

    public long Stars => Items.OfType<DataLevelDirkon>().Sum(static level => level.Stars);

    public List<DataLevelDirkon> Road => [.. Items.OfType<DataLevelDirkon>().Where(static level => !level.IsDaily)];

    /// <summary>No maze is left to paint; a skipped one is.</summary>
    public bool IsPainted => Road.TrueForAll(static level => level.Best > 0);

    /// <summary>No star is left to win.</summary>
    public bool IsPerfect => Road.TrueForAll(static level => level.Stars == DataLevelDirkon.AllStars);

    /// <summary>Today's picture is painted, and tomorrow's waits.</summary>
    public bool IsPictureDone => PictureDay == World.Current.Device.Today;

    /// <summary>Nothing for beginners.</summary>
    public DataLevelDirkon? PictureOfToday
    {
        get
        {
            var pictures = Items.OfType<DataLevelDirkon>().Where(static level => level.IsDaily).ToList();
            if (pictures.Count == 0 || Road.Count(static level => level.Completed) < LevelsBeforePictures) return null;
            return pictures[(int)((Pictures - (IsPictureDone ? 1 : 0)) % pictures.Count)];
        }
    }

    /// <summary>The levels ahead with which something new begins. Those that the player has done are not new.</summary>
    public IEnumerable<DataLevelDirkon> Openings
    {
        get
        {
            var road = Road;
            for (var number = Math.Max(1, (int)(Next?.Reference?.order ?? 0)); number < road.Count; number++)
                if (!road[number].Completed && road[number].Reference?.Name != road[number - 1].Reference?.Name) yield return road[number];
        }
    }

    /// <summary>The levels that the player has done and that still have stars to give, without the one that he plays.</summary>
    public IEnumerable<DataLevelDirkon> Unfinished => Road.Where(level => level is { Completed: true, Stars: < DataLevelDirkon.AllStars } && level != CurrentLevel);

    /// <summary>
    /// The next maze that is new; at the end of the road the one with which the last new ones begin.
    /// When all are done, those that were skipped come, then those with stars left to win; the one that was just played comes last.
    /// </summary>
    private DataLevelDirkon? Next
    {
        get
        {
            var road = Road;
            var from = (int)(Current < road.Count ? Current : Place);
            var ahead = road.Skip(from);
            if (ahead.FirstOrDefault(static level => !level.Completed) is { } next) return next;
            if (road.FindLastIndex(static level => !level.Completed) is var last and >= 0) return road[road.FindLastIndex(last, static level => level.Completed) + 1];
            var played = PreviousLevel;
            return ahead.Concat(road.Take(from)).Where(static level => level.Stars < DataLevelDirkon.AllStars)
                .MinBy(level => level == played ? 2 : level.Best == 0 ? 0 : 1);
        }
    }

    /// <summary>Levels that came later may stand between those which the player has, and some may be gone.</summary>
    public override void Initialization()
    {
        base.Initialization();
        if (Reference == null) return;
        var sorted = ItemsSorted.Where(static level => level.Reference != null).ToArray();
        Items.Clear();
        Items.AddRange(sorted);
        // Where the player was, another one may stand.
        if (CurrentLevel is DataLevelDirkon { Completed: false, IsDaily: false }) Place = Current;
        else GoOn();
    }

    /// <summary>Makes the next maze the one to play. Who has all stars goes on in their order.</summary>
    public void GoOn()
    {
        if (Road is { Count: > 0 and var count }) Current = Place = Next?.Reference?.order ?? Current % count;
    }

    /// <summary>Makes a level the one to play.</summary>
    public void Choose(DataLevel level)
    {
        Current = level.Reference?.order ?? Current;
        if (level is DataLevelDirkon { IsDaily: false }) Place = Current;
    }

    /// <summary>The player has painted the maze that he plays.</summary>
    public void Paint(long rolls)
    {
        if (CurrentLevel is not DataLevelDirkon level) return;
        if (level == PictureOfToday && !IsPictureDone) (Pictures, PictureDay) = (Pictures + 1, World.Current.Device.Today);
        level.Paint(rolls);
    }

    protected override Data? NewRecord() => new DataLevelDirkon();
}
