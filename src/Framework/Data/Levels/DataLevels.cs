using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Which level the player has reached. After the last one the later levels come round again and again.</summary>
public class DataLevels() : DataCollection<DataLevel>(ReferenceType.Scenes)
{
    /// <summary>How many levels were completed. Set it to change it without telling anybody.</summary>
    [Saved]
    public long Current { get => Math.Max(0, field); set; }

    /// <summary>The number that the player sees.</summary>
    public string CurrentLevelName => (Current + 1).ToString(CultureInfo.InvariantCulture);

    public DataLevel? CurrentLevel => GetLevel(Current);

    /// <summary>The level that was played last.</summary>
    public DataLevel? PreviousLevel => GetLevel(Current - 1);

    public void StartLevel() => CurrentOrReport()?.Begin();

    public void EndLevel(bool skip, long moves)
    {
        if (CurrentOrReport() is not { } level) return;
        level.End(skip, moves);
        Current++;
        Send();
    }

    private DataLevel? CurrentOrReport()
    {
        var level = CurrentLevel;
        if (level == null) Log.Error("All levels complete!");
        return level;
    }

    /// <summary>The level that comes after so many others.</summary>
    public DataLevel? GetLevel(long number)
    {
        if (number >= Items.Count)
        {
            // The last level is no part of the round.
            var start = (Reference as ReferenceLevels)?.StartCycle ?? 0;
            var length = Items.Count - start - 1;
            if (length <= 0) return null;
            number = start + (number % length);
        }

        return number >= 0 && number < Items.Count ? Items[(int)number] as DataLevel : null;
    }
}
