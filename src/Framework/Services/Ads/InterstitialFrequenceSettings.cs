namespace Varnok;

/// <summary>Lets none of the first requests through, and then one of every so many.</summary>
public class InterstitialFrequenceSettings
{
    /// <summary>The placement.</summary>
    public string id = "common";

    /// <summary>The first request that may be granted.</summary>
    public ReferenceGetter minCount = new(ReferenceType.Longs, "longs.ads.minrequestnumber");

    public ReferenceGetter freqAds = new(ReferenceType.Longs, "longs.ads.freq");

    /// <summary>Counts the requests; without it none is granted.</summary>
    public ReferenceGetter endsCount = new(ReferenceType.Longs, "longs.ads.currentrequestnumber");

    public bool Check()
    {
        if (endsCount.GetData<DataLong>() is not { } count) return false;
        count.Increment(1);
        return count.Value >= (minCount.GetData<DataLong>()?.Value ?? 0) && count.Value % Math.Max(freqAds.GetData<DataLong>()?.Value ?? 1, 1) == 0;
    }
}
