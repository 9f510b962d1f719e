namespace Varnok;

/// <summary>The design tables of the bazaar.</summary>
public class ReferencesContainerDrumbel : ReferencesContainerBase
{
    public ReferenceScenes? scenes;
    public ReferenceRanks? ranks;
}
