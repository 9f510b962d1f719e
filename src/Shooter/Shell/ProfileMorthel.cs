namespace Varnok;

/// <summary>The player of the shooter: the common records and his weapons.</summary>
public class ProfileMorthel : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("weapons", new DataWeapons())];
}
