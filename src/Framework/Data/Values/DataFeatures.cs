namespace Varnok;

/// <summary>Which features the player has been shown.</summary>
public class DataFeatures : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Features;

    public override Data? Create(JsonMap dictionary) => new DataFeature(dictionary);

    public override Data? Create(IReference row) => row is ReferenceFeature feature ? new DataFeature(NextId(), feature) : null;
}
