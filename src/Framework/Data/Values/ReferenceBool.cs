namespace Varnok;

/// <summary>A switch of the player's.</summary>
public class ReferenceBool() : ReferenceValue<bool>(false);

/// <summary>The player's switches.</summary>
public class ReferenceBools() : ReferenceTable<ReferenceBool>(ReferenceType.Bools);
