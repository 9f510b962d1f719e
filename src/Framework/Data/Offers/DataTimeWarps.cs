namespace Varnok;

/// <summary>The player's time warps.</summary>
public class DataTimeWarps() : DataCollection<DataTimeWarp>(ReferenceType.TimeWarps);
