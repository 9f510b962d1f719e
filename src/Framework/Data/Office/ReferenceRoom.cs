namespace Varnok;

/// <summary>A room of a department. No game uses it.</summary>
public class ReferenceRoom : Reference;

/// <summary>The rooms. A department begins with one of them and gets others as they are built. No game uses it.</summary>
public class ReferenceRooms : ReferenceTable<ReferenceRoom>
{
    public ReferenceRooms() : base(ReferenceType.Room) => fullInitialize = false;
}
