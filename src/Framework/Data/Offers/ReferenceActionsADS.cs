namespace Varnok;

/// <summary>What is exchanged for advertisements.</summary>
public class ReferenceActionsADS() : ReferenceTable<ReferenceActionADS>(ReferenceType.Actions);
