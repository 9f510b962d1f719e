namespace Varnok;

/// <summary>The design tables of the shooter.</summary>
public class ReferencesContainerMorthel : ReferencesContainerBase
{
    public ReferenceRanks? ranks;
    public ReferenceScenes? scenes;
    public ReferenceWeapons? weapons;
}
