namespace Varnok;

/// <summary>The parts of the game that open one by one.</summary>
public class ReferenceFeatures() : ReferenceTable<ReferenceFeature>(ReferenceType.Features);
