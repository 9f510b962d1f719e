namespace Varnok.DIRKON;

/// <summary>The design tables of the maze game.</summary>
public class ReferencesContainerDirkon : ReferencesContainerBase
{
    public ReferenceLevels? levels;
    public ReferenceUnitsDirkon? units;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Scenes => levels,
        ReferenceType.Units => units,
        _ => base.GetTable(type),
    };
}
