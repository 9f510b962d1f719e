namespace Varnok;

/// <summary>The members of one leaderboard. Their source fills them anew in every run.</summary>
public class DataMembers() : DataCollection<DataMember>(ReferenceType.Members)
{
    /// <summary>The player's own entry.</summary>
    public DataMember? Me => Items.Find(record => record is DataMember { IsMe: true }) as DataMember;
}
