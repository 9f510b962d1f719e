namespace Varnok;

/// <summary>The player's texts.</summary>
public class DataStrings() : DataCollection<DataString>(ReferenceType.Strings);
