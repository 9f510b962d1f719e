namespace Varnok;

/// <summary>A row for members of leaderboards; what a member is lies in its record.</summary>
public class ReferenceMember : ReferenceBase;

/// <summary>The rows for members of leaderboards.</summary>
public class ReferenceMembers() : ReferenceTable<ReferenceMember>(ReferenceType.Members);
