namespace Varnok;

/// <summary>The seasons.</summary>
public class ReferenceSeasons() : ReferenceTable<ReferenceSeason>(ReferenceType.Seasons)
{
    public void SetList(List<ReferenceSeason> list)
    {
        items = list;
        ForgetCaches();
    }
}
