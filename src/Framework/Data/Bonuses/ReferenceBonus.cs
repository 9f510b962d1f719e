namespace Varnok;

/// <summary>Base of bonuses that last and of those that run out.</summary>
public abstract class ReferenceBonus : Reference;
