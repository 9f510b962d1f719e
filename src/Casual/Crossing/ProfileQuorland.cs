namespace Varnok.QUORLAND;

/// <summary>The player of the road-crossing game: levels and the pen.</summary>
public class ProfileQuorland : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
        [.. base.GetCollections(), ("levels", new DataLevels()), ("enclosures", new DataEnclosuresTanvel())];
}
