namespace Varnok;

/// <summary>The player's leaderboards.</summary>
public class DataTops() : DataCollection<DataTop>(ReferenceType.Tops);
