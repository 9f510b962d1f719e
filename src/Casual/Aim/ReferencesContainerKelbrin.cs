namespace Varnok.KELBRIN;

/// <summary>The design tables of the snowball game.</summary>
public class ReferencesContainerKelbrin : ReferencesContainerBase
{
    public ReferenceWeaponsKelbrin? weapons;
    public ReferenceUnitsKelbrin? units;
    public ReferenceLevelsKelbrin? scenes;
}
