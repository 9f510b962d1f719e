namespace Varnok.QUORLAND;

/// <summary>The design tables of the road-crossing game.</summary>
public class ReferencesContainerQuorland : ReferencesContainerBase
{
    public ReferenceLevels? levels;
    public ReferenceEnclosuresTanvel? enclosures;
    public ReferenceActionsADS? advertisements;
}
