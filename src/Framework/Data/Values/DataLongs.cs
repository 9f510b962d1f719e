namespace Varnok;

/// <summary>The player's whole numbers.</summary>
public class DataLongs : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Longs;

    public override Data? Create(JsonMap dictionary) => new DataLong(dictionary);

    public override Data? Create(IReference row) => row is ReferenceLong number ? new DataLong(NextId(), number) : null;
}
