namespace Varnok.DROMLET;

/// <summary>The design tables of the driving game.</summary>
public class ReferencesContainerDromlet : ReferencesContainerBase
{
    public ReferenceLevels? levels;
    public ReferenceUnitsDromlet? units;
    public ReferenceActionsADS? actionsADS;
}
