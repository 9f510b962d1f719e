namespace Varnok.DIRKON;

/// <summary>The player of the maze game: levels and balls.</summary>
public class ProfileDirkon : ProfileBase
{
    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("levels", new DataLevelsDirkon()), ("units", new DataUnitsDirkon())];
}
