namespace Varnok;

/// <summary>The client behind an advertisement network.</summary>
public enum AdsLogicType
{
    None = 0,
    Quarnel = 1,
    Admob = 2,
    Facebook = 3,
    IronSource = 4,
    AppLovin = 5,
}
