using Varnok.Engine;

namespace Varnok;

/// <summary>A whole number of the player's, with or without a cap.</summary>
public class ReferenceLong : ReferenceValue<long>
{
    /// <summary>Localization key; its text may use {0} for the value and {1} for the cap.</summary>
    [ContentKey("text")]
    public string description = "";

    /// <summary>Below 1: no cap.</summary>
    public long maxValue = -1;

    public ReferenceLong() : base(0) { }
}

/// <summary>The player's whole numbers.</summary>
public class ReferenceLongs() : ReferenceTable<ReferenceLong>(ReferenceType.Longs);
