namespace Varnok;

/// <summary>The seasons.</summary>
public class ReferenceSeasons() : ReferenceTable<ReferenceSeason>(ReferenceType.Seasons);
