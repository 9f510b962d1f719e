using Varnok.Engine;

namespace Varnok;

/// <summary>Lies over the run: what the power bar holds, a hint for new players, and the way to the pause.</summary>
public class WindowBattleVennic : Window
{
    private const long HintUntil = 12;
    private const long WarnsUntil = 60;

    /// <summary>The force that is left, and what the present hop would take of it.</summary>
    public Image? power;
    public Image? charge;

    /// <summary>Tells a new player how to hop, that islands crumble, and everybody how to beat a boss.</summary>
    public Text? hint;

    private Hero? _hero;
    private DataLong? _best;

    protected override void OnStart()
    {
        base.OnStart();
        _hero = World.Find<Hero>();
        _best = GetData<DataLong>(ReferenceType.Longs, "longs.score.best");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_hero == null) return;
        power?.FillAmount = _hero.Power;
        charge?.FillAmount = _hero.Charge;
        // In the air the words stay as they are.
        if (_hero.Ground is { } ground) hint?.Value = HintFor(ground).Translate();
    }

    private string HintFor(Island ground) => _best switch
    {
        // Each boss has moves of its own.
        _ when ground is { Boss: not null, Enemy: { IsGone: false } boss } => $"run_{boss.Row.EnemyType}".ToLowerInvariant(),
        { Value: < WarnsUntil } when ground.Enemy is { IsGone: false, IsBomb: false, Hovers: false } => "run_enemy",
        { Value: < WarnsUntil } when ground.IsCrumbling => "run_crumbles",
        { Value: < HintUntil } => "run_hint",
        _ => "",
    };
}
