namespace Varnok;

/// <summary>The player's leaderboards.</summary>
public class DataTops : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Tops;

    public override Data? Create(JsonMap dictionary) => new DataTop(dictionary);

    public override Data? Create(IReference row) => row is ReferenceTop top ? new DataTop(NextId(), top) : null;
}
