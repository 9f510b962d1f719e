/*
 * Keeps two stored numbers each for recruits, steals and kills: one that goes on growing and one
 * for the match, which Reset sets to 0 before the match starts running.
 */
namespace Varnok;

/// <summary>The player's numbers that grow while he plays: for quests, and for this match alone.</summary>
public class MatchCounters
{
    private readonly Counter _recruits = new("longs.recruits");
    private readonly Counter _steals = new("longs.steals");
    private readonly Counter _kills = new("longs.kills");

    public long Recruits => _recruits.Session?.Value ?? 0;

    public long Kills => _kills.Session?.Value ?? 0;

    public void Reset()
    {
        _recruits.Session?.Set(0);
        _steals.Session?.Set(0);
        _kills.Session?.Set(0);
    }

    public void Count(bool isSteal)
    {
        var counter = isSteal ? _steals : _recruits;
        counter.All?.Increment(1);
        counter.Session?.Increment(1);
    }

    /// <summary>
    /// The total grows by one, while the match number takes the value passed in: with 3, the total
    /// gains 1 and Kills reads 3.
    /// </summary>
    public void CountKill(int inMatch)
    {
        _kills.All?.Increment(1);
        _kills.Session?.Set(inMatch);
    }

    private sealed class Counter(string id)
    {
        /// <summary>
        /// Only a found record is kept; after a null the next read looks again.
        /// </summary>
        public DataLong? All => field ??= ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id);

        public DataLong? Session => field ??= ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id + ".session");
    }
}
