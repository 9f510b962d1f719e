namespace Varnok;

/// <summary>The kind of machine that the game runs on.</summary>
public enum PlatformType
{
    None = 0,
    Standalone = 1,
    WebGL = 2,
    Mobile = 3,
}
