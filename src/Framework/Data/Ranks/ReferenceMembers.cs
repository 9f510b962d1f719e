namespace Varnok;

/// <summary>The rows for members of leaderboards.</summary>
public class ReferenceMembers() : ReferenceTable<ReferenceMember>(ReferenceType.Members);
