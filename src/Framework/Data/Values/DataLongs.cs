namespace Varnok;

/// <summary>The player's whole numbers.</summary>
public class DataLongs() : DataCollection<DataLong>(ReferenceType.Longs);
