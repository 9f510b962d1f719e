namespace Varnok;

/// <summary>How the earnings of the time away are collected.</summary>
public enum OfflineEarningGettingType
{
    Usual = 1,
    Ads = 2,
    Gems = 3,
}
