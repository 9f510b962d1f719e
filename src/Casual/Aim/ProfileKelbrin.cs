/*
 * Extends the base profile's collections with weapons, units and levels.
 */
namespace Varnok.KELBRIN;

/// <summary>The player of the snowball game.</summary>
public class ProfileKelbrin : ProfileBase
{
    /// <summary>
    /// Base entries come first; the added keys equal the field names in ReferencesContainerKelbrin.
    /// </summary>
    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
        [.. base.GetCollections(), ("weapons", new DataWeaponsKelbrin()), ("units", new DataUnitsKelbrin()), ("scenes", new DataLevelsKelbrin())];
}
