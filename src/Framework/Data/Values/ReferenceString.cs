namespace Varnok;

/// <summary>A text of the player's, such as the name.</summary>
public class ReferenceString() : ReferenceValue<string>("");

/// <summary>The player's texts.</summary>
public class ReferenceStrings() : ReferenceTable<ReferenceString>(ReferenceType.Strings);
