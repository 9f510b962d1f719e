namespace Varnok;

/// <summary>The player's texts.</summary>
public class DataStrings : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Strings;

    public override Data? Create(JsonMap dictionary) => new DataString(dictionary);

    public override Data? Create(IReference row) => row is ReferenceString text ? new DataString(NextId(), text) : null;
}
