namespace Varnok;

/// <summary>The player's exchanges.</summary>
public class DataActions : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Actions;

    public override Data? Create(JsonMap dictionary) => new DataAction(dictionary);

    public override Data? Create(IReference row) => row is ReferenceAction action ? new DataAction(NextId(), action) : null;
}
