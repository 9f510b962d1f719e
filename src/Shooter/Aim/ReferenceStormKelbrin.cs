using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A level without an end: its snowmen come again and again, a boss after each round of them, and all get quicker.</summary>
public class ReferenceStormKelbrin : ReferenceLevelKelbrin
{
    /// <summary>Who has felled so many, in all tries together, has won it and may go on.</summary>
    [NotSaved]
    public int goal;

    /// <summary>Which of the sky's moods it has.</summary>
    [NotSaved]
    public int mood;
}

public class ReferenceStormsKelbrin() : ReferenceTable<ReferenceStormKelbrin>(ReferenceType.Stages);
