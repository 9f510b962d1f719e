namespace Varnok;

/// <summary>The advertisement that a message asks for.</summary>
public enum RequestADSType
{
    Interstitial = 0,
    Banner = 1,
}
