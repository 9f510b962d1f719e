/*
 * Picks one of three rule processors by the rules field and ties its life to this object: it
 * starts with it and is shut down with it, or as soon as a later GameRules is created.
 */
namespace Varnok;

/// <summary>The kinds of matches.</summary>
public enum Rules
{
    None = 0,
    BattleRoyale = 1,
    Deathmatch = 2,
    TeamDeathmatch = 3,
}

/// <summary>Judges matches by the rules that content has chosen. A later one takes the place of an earlier one.</summary>
public class GameRules : StaticBehaviour
{
    public Rules rules = Rules.TeamDeathmatch;
    public TeamDeathmatchProcessor teamDeathmatchProcessor = new();
    public DeathmatchProcessor deathmatchProcessor = new();
    public BattleRoyaleProcessor battleRoyaleProcessor = new();

    public override StaticType StaticType => StaticType.GameRules;

    public Dictionary<int, TeamNet>? Teams => Processor?.Teams;

    /// <summary>
    /// Chosen anew at each read, so rules has to stay the same from start to destruction; with None
    /// there is no processor, and Teams is null too.
    /// </summary>
    public GameRulesBase? Processor => rules switch
    {
        Rules.BattleRoyale => battleRoyaleProcessor,
        Rules.Deathmatch => deathmatchProcessor,
        Rules.TeamDeathmatch => teamDeathmatchProcessor,
        _ => null,
    };

    protected override void OnCreate()
    {
        // Comes before base.OnCreate, while the lookup can still give the earlier instance.
        ExtensionsBase.Instance<GameRules>(StaticType)?.Processor?.OnDestroy();
        base.OnCreate();
    }

    protected override void OnStart() => Processor?.Start();

    protected override void OnDestroy()
    {
        Processor?.OnDestroy();
        // One that was already replaced skips this, so that it leaves its successor's registration
        // alone.
        if (ExtensionsBase.Instance(StaticType) == this) base.OnDestroy();
    }
}
