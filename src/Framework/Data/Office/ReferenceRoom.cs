namespace Varnok;

/// <summary>A room of a department.</summary>
public class ReferenceRoom : Reference
{
    public ReferenceRoom() { }

    public ReferenceRoom(JsonMap? dictionary) => Deserealize(dictionary);
}

/// <summary>The rooms. A department begins with one of them and gets others as they are built.</summary>
public class ReferenceRooms : ReferenceTable<ReferenceRoom>
{
    public ReferenceRooms() : base(ReferenceType.Room) => fullInitialize = false;
}
