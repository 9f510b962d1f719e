namespace Varnok;

/// <summary>The time warps.</summary>
public class ReferenceTimeWarps() : ReferenceTable<ReferenceTimeWarp>(ReferenceType.TimeWarps);
