namespace Varnok;

/// <summary>A department of the player's with its rooms.</summary>
public class DataDepartment : Data
{
    public DataDepartment(JsonMap? dictionary)
    {
        Rooms.OnChangedCollection += Send;
        Deserealize(dictionary);
    }

    public DataDepartment(string id, ReferenceDepartment row) : base(id, row) => Rooms.OnChangedCollection += Send;

    public DataRooms Rooms { get; } = new();

    public override ReferenceDepartment? Reference => base.Reference as ReferenceDepartment;
}
