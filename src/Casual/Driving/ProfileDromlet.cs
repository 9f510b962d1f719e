namespace Varnok.DROMLET;

/// <summary>The player of the driving game: levels and cars.</summary>
public class ProfileDromlet : ProfileBase
{
    private readonly DataLevels _levels = new();
    private readonly DataUnitsDromlet _units = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("levels", _levels), ("units", _units)];

    /// <summary>A finished level is written at once.</summary>
    protected override void Loaded()
    {
        base.Loaded();
        _levels.OnChangedCollection += SaveImmediate;
    }
}
