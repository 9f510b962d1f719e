namespace Varnok.DIRKON;

/// <summary>The design tables of the maze game.</summary>
public class ReferencesContainerDirkon : ReferencesContainerBase
{
    public ReferenceLevels? levels;
    public ReferenceUnitsDirkon? units;
}
