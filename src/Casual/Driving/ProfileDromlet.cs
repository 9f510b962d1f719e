using Varnok.UI.DROMLET;

namespace Varnok.DROMLET;

/// <summary>The player of the driving game: levels and cars.</summary>
public class ProfileDromlet : ProfileBase
{
    private readonly DataLevels _levels = new();

    protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("levels", _levels), ("units", new DataUnitsDromlet())];

    /// <summary>A finished level is written at once.</summary>
    protected override void Loaded()
    {
        PayLastRide();
        base.Loaded();
        _levels.OnChangedCollection += SaveImmediate;
    }

    /// <summary>The game ended, in whatever way, while the result of a ride was on the screen: it is won all the same.</summary>
    private void PayLastRide()
    {
        if (GetData<DataLong>(ReferenceType.Longs, WindowResultDromlet.Unpaid) is not { Value: > 0 } unpaid) return;
        GetData<DataResource>(ReferenceType.Resources, "resources.money")?.Increment(unpaid.Value);
        unpaid.Set(0);
        _levels.EndLevel(false, 0);
    }
}
