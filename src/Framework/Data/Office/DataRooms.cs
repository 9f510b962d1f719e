namespace Varnok;

/// <summary>The rooms of a department. No game uses it.</summary>
public class DataRooms() : DataCollection<DataRoom>(ReferenceType.Room);
