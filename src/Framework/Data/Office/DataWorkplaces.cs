namespace Varnok;

/// <summary>The workplaces of a room.</summary>
public class DataWorkplaces : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Workplace;

    public override Data? Create(JsonMap dictionary) => new DataWorkplace(dictionary);

    public override Data? Create(IReference row) => new DataWorkplace(NextId(), row);
}
