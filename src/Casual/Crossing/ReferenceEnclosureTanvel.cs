using Varnok.Engine;

namespace Varnok;

/// <summary>The pen into which the chain is led, and what its next step costs.</summary>
public class ReferenceEnclosureTanvel : ReferenceIcon
{
    public ReferencePriceGeometryProgression price = new();

    /// <summary>After so many steps it is finished.</summary>
    public long steps = 8;

    /// <summary>What each step builds. Belongs to the game, not to the row's map.</summary>
    [NotSaved]
    [ContentKey("text")]
    public List<string> stepNames = [];

    [NotSaved]
    [ContentKey("picture")]
    public List<string> stepPictures = [];
}

public class ReferenceEnclosuresTanvel() : ReferenceTable<ReferenceEnclosureTanvel>(ReferenceType.Lorrish);
