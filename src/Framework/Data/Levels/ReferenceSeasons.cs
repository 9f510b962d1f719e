namespace Varnok;

/// <summary>The seasons. No game uses it.</summary>
public class ReferenceSeasons() : ReferenceTable<ReferenceSeason>(ReferenceType.Seasons);
