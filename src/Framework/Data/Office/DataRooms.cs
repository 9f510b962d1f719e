namespace Varnok;

/// <summary>The rooms of a department.</summary>
public class DataRooms() : DataCollection<DataRoom>(ReferenceType.Room);
