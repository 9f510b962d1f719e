namespace Varnok;

/// <summary>The look of a map.</summary>
public enum MapTheme
{
    Common = 0,
    Military = 1,
    Building = 2,
    Apocalyptic = 3,
}
