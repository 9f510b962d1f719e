using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Something for the player's head: he has it once he has won a level or storm, or so many stars.</summary>
public class ReferenceHatKelbrin : ReferenceSelectableObject
{
    /// <summary>How the model of hats looks then; empty for none.</summary>
    [NotSaved]
    public string skin = "";

    /// <summary>The level that brings it.</summary>
    [NotSaved]
    [ContentKey("row")]
    public string level = "";

    /// <summary>The storm that brings it.</summary>
    [NotSaved]
    [ContentKey("row")]
    public string storm = "";

    [NotSaved]
    public long stars;
}

public class ReferenceHatsKelbrin() : ReferenceTable<ReferenceHatKelbrin>(ReferenceType.Selectable);
