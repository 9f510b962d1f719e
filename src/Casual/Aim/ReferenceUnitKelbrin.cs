namespace Varnok.KELBRIN;

/// <summary>What somebody does on his cloud while nobody hits him.</summary>
public enum UnitMovePattern
{
    /// <summary>The cloud drifts to and fro.</summary>
    Run = 0,

    /// <summary>He hops on the spot.</summary>
    Jump = 1,
}

/// <summary>A kind of snowman.</summary>
public class ReferenceUnitKelbrin : Reference
{
    public Settings settings = new();
    public UnitMovePattern movePattern;
    public bool isBoss;

    /// <summary>When he falls, everybody who is there falls with him.</summary>
    [NotSaved]
    public bool isLeader;
}

public class ReferenceUnitsKelbrin() : ReferenceTable<ReferenceUnitKelbrin>(ReferenceType.Units);
