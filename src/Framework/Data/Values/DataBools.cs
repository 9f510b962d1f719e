namespace Varnok;

/// <summary>The player's switches.</summary>
public class DataBools : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Bools;

    public override Data? Create(JsonMap dictionary) => new DataBool(dictionary);

    public override Data? Create(IReference row) => row is ReferenceBool flag ? new DataBool(NextId(), flag) : null;
}
