namespace Varnok;

/// <summary>What is exchanged for resources.</summary>
public class ReferenceActions() : ReferenceTable<ReferenceAction>(ReferenceType.Actions);
