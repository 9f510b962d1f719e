namespace Varnok.DIRKON;

/// <summary>The player of the maze game: levels and balls.</summary>
public class ProfileDirkon : ProfileBase
{
    private readonly DataLevels _levels = new();
    private readonly DataUnitsDirkon _units = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("levels", _levels), ("units", _units)];
}
