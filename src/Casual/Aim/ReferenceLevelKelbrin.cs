using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Who comes in a level, one after the other, and who comes last.</summary>
public class ReferenceLevelKelbrin : Reference
{
    public Settings settings = new();

    [ContentKey("row")]
    public string bossID = "";

    [ContentKey("row")]
    public List<string> enemyIDList = [];

    /// <summary>Which of the battle's formations they take: the first one unless written. Belongs to the game, not to the row's map.</summary>
    [NotSaved]
    public string formation = "";
}

public class ReferenceLevelsKelbrin() : ReferenceTable<ReferenceLevelKelbrin>(ReferenceType.Scenes);
