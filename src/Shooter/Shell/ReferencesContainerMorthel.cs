namespace Varnok;

/// <summary>The design tables of the shooter.</summary>
public class ReferencesContainerMorthel : ReferencesContainerBase
{
    public ReferenceRanks? ranks;
    public ReferenceScenes? scenes;
    public ReferenceWeapons? weapons;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Ranks => ranks,
        ReferenceType.Scenes => scenes,
        ReferenceType.Weapons => weapons,
        _ => base.GetTable(type),
    };
}
