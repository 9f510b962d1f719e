namespace Varnok;

/// <summary>The design tables of the bazaar.</summary>
public class ReferencesContainerDrumbel : ReferencesContainerBase
{
    public ReferenceScenes? scenes;
    public ReferenceRanks? ranks;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Ranks => ranks,
        ReferenceType.Scenes => scenes,
        _ => base.GetTable(type),
    };
}
