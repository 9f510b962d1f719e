namespace Varnok;

/// <summary>A room of the player's with its workplaces. No game uses it.</summary>
public class DataRoom : Data<ReferenceRoom>
{
    public DataRoom() => Workplaces.OnChangedCollection += Send;

    public DataWorkplaces Workplaces { get; } = new();

    public bool Bought { get; private set; }
}

/// <summary>The rooms of a department. No game uses it.</summary>
public class DataRooms() : DataCollection<DataRoom>(ReferenceType.Room);
