namespace Varnok;

/// <summary>The player's texts.</summary>
public class ReferenceStrings() : ReferenceTable<ReferenceString>(ReferenceType.Strings);
