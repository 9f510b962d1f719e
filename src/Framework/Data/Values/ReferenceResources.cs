namespace Varnok;

/// <summary>The currencies, counters and timestamps.</summary>
public class ReferenceResources() : ReferenceTable<ReferenceResource>(ReferenceType.Resources)
{
    /// <summary>Ids that the main screen's resource strip shows.</summary>
    public List<string> defaultFilter = [];

    /// <summary>Ids that the shops' resource strip shows.</summary>
    public List<string> filterShops = [];
}
