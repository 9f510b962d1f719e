namespace Varnok;

/// <summary>What the player has of every resource.</summary>
public class DataResources() : DataCollection<DataResource>(ReferenceType.Resources);
