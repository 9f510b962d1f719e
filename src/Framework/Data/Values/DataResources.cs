namespace Varnok;

/// <summary>What the player has of every resource.</summary>
public class DataResources : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Resources;

    public override Data? Create(JsonMap dictionary) => new DataResource(dictionary);

    public override Data? Create(IReference row) => row is ReferenceResource resource ? new DataResource(NextId(), resource) : null;
}
