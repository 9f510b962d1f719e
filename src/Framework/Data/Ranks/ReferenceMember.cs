namespace Varnok;

/// <summary>A row for members of leaderboards; what a member is lies in its record.</summary>
public class ReferenceMember : ReferenceBase
{
    public ReferenceMember() { }

    public ReferenceMember(JsonMap? dictionary) => Deserealize(dictionary);
}
