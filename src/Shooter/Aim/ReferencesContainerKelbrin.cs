/*
 * Looks up the table for a reference type, with three types answered here and others by the base.
 */
namespace Varnok.KELBRIN;

/// <summary>The design tables of the snowball game.</summary>
public class ReferencesContainerKelbrin : ReferencesContainerBase
{
    public ReferenceWeaponsKelbrin? weapons;
    public ReferenceUnitsKelbrin? units;
    public ReferenceLevelsKelbrin? scenes;

    /// <summary>
    /// An unset field gives null; the base isn't asked then.
    /// </summary>
    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Weapons => weapons,
        ReferenceType.Units => units,
        ReferenceType.Scenes => scenes,
        _ => base.GetTable(type),
    };
}
