namespace Varnok;

/// <summary>A department of the player's with its rooms. No game uses it.</summary>
public class DataDepartment : Data
{
    public DataDepartment() => Rooms.OnChangedCollection += Send;

    public DataRooms Rooms { get; } = new();

    public override ReferenceDepartment? Reference => base.Reference as ReferenceDepartment;
}
