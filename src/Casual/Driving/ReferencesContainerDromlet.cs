namespace Varnok.DROMLET;

/// <summary>The design tables of the driving game.</summary>
public class ReferencesContainerDromlet : ReferencesContainerBase
{
    public ReferenceLevels? levels;
    public ReferenceUnitsDromlet? units;
    public ReferenceActionsADS? actionsADS;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Actions => actionsADS,
        ReferenceType.Units => units,
        ReferenceType.Scenes => levels,
        _ => base.GetTable(type),
    };
}
