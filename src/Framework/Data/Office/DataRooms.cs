namespace Varnok;

/// <summary>The rooms of a department.</summary>
public class DataRooms : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Room;

    public override Data? Create(JsonMap dictionary) => new DataRoom(dictionary);

    public override Data? Create(IReference row) => row is ReferenceRoom room ? new DataRoom(NextId(), room) : null;
}
