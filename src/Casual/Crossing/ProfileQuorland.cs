namespace Varnok.QUORLAND;

/// <summary>The player of the road-crossing game: levels and the pen.</summary>
public class ProfileQuorland : ProfileBase
{
    private readonly DataLevels _levels = new();
    private readonly DataEnclosuresTanvel _enclosures = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("levels", _levels), ("enclosures", _enclosures)];
}
