namespace Varnok;

/// <summary>When an instantiator makes its objects.</summary>
public enum Method
{
    None = 0,
    OnCreate = 1,
    OnStart = 2,
}
