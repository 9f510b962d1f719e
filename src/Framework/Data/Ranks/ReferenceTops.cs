namespace Varnok;

/// <summary>The leaderboards.</summary>
public class ReferenceTops() : ReferenceTable<ReferenceTop>(ReferenceType.Tops);
