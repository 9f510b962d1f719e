namespace Varnok;

/// <summary>A department of the player's with its rooms. No game uses it.</summary>
public class DataDepartment : Data<ReferenceDepartment>
{
    public DataDepartment() => Rooms.OnChangedCollection += Send;

    public DataRooms Rooms { get; } = new();
}

/// <summary>The player's departments. No game uses it.</summary>
public class DataDepartments() : DataCollection<DataDepartment>(ReferenceType.Department);
