namespace Varnok;

/// <summary>The player's switches.</summary>
public class ReferenceBools() : ReferenceTable<ReferenceBool>(ReferenceType.Bools);
