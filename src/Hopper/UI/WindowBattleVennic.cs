using Varnok.Engine;

namespace Varnok;

/// <summary>Lies over the run: what the power bar holds, a hint for new players, and the way to the pause.</summary>
public class WindowBattleVennic : Window
{
    private const float HintUntil = 12;

    /// <summary>The force that is left, and what the present hop would take of it.</summary>
    public Image? power;
    public Image? charge;

    /// <summary>Shown until there is a best score.</summary>
    public SceneObject? hint;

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
        hint?.SetActive(_best is { Value: < (long)HintUntil });
    }
}
