using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>A level of the silo.</summary>
public class ReferenceSilo : Reference
{
    /// <summary>The minutes that it holds more than the level before.</summary>
    public long delta = 1;

    /// <summary>The minutes of the garden's gold that it holds.</summary>
    public long period = 1;

    /// <summary>From this level on it looks grander.</summary>
    public bool levelUp;

    public ReferencePriceResource price = new();
}

/// <summary>The levels of the silo, in order.</summary>
public class ReferenceSilos() : ReferenceTable<ReferenceSilo>(ReferenceType.Silos)
{
    /// <summary>The silo's pictures: an underscore and a number from 1 on follow.</summary>
    public string siloIconsPath = "";
}
