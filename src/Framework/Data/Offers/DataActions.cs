namespace Varnok;

/// <summary>The player's exchanges.</summary>
public class DataActions() : DataCollection<DataAction>(ReferenceType.Actions);
