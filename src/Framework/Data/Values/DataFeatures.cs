namespace Varnok;

/// <summary>Which features the player has been shown.</summary>
public class DataFeatures() : DataCollection<DataFeature>(ReferenceType.Features);
