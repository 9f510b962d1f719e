namespace Varnok;

/// <summary>The members of one leaderboard. Their source fills them anew in every run.</summary>
public class DataMembers : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Members;

    /// <summary>The player's own entry.</summary>
    public DataMember? Me => Items.Find(record => record is DataMember { IsMe: true }) as DataMember;

    public override Data? Create(JsonMap dictionary) => new DataMember(dictionary);

    public override Data? Create(IReference row) => row is ReferenceMember member ? new DataMember(NextId(), member) : null;
}
