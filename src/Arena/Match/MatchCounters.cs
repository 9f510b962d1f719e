namespace Varnok;

/// <summary>The player's numbers that grow while he plays: for quests, and for this match alone.</summary>
public class MatchCounters
{
    private readonly Counter recruits = new("longs.recruits");
    private readonly Counter steals = new("longs.steals");
    private readonly Counter kills = new("longs.kills");

    public long Recruits => recruits.Session?.Value ?? 0;

    public long Kills => kills.Session?.Value ?? 0;

    public void Reset()
    {
        recruits.Session?.Set(0);
        steals.Session?.Set(0);
        kills.Session?.Set(0);
    }

    public void Count(bool isSteal)
    {
        var counter = isSteal ? steals : recruits;
        counter.All?.Increment(1);
        counter.Session?.Increment(1);
    }

    public void CountKill(int inMatch)
    {
        kills.All?.Increment(1);
        kills.Session?.Set(inMatch);
    }

    private sealed class Counter(string id)
    {
        public DataLong? All => field ??= ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id);

        public DataLong? Session => field ??= ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id + ".session");
    }
}
