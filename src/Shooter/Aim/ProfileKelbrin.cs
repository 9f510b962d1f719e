/*
 * Adds three collections to the base profile's list, handing out the same instances at each call,
 * after the base's entries and under string keys.
 */
namespace Varnok.KELBRIN;

/// <summary>The player of the snowball game.</summary>
public class ProfileKelbrin : ProfileBase
{
    private readonly DataWeaponsKelbrin _weapons = new();
    private readonly DataUnitsKelbrin _units = new();
    private readonly DataLevelsKelbrin _scenes = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("weapons", _weapons), ("units", _units), ("scenes", _scenes)];
}
