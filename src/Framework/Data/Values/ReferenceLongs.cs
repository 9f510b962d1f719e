namespace Varnok;

/// <summary>The player's whole numbers.</summary>
public class ReferenceLongs() : ReferenceTable<ReferenceLong>(ReferenceType.Longs);
