using System.Collections;
using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.RANGE;

/// <summary>Tells how it stands in a match: when it begins, that one is out, and at the end what it has brought.</summary>
public class MatchNews : VelmoreBase, ISubscriber
{
    private const float HeadlineSeconds = 2.5f;
    private const float Chest = 1.2f;

    /// <summary>Seconds without an opponent in sight until the way to one is shown.</summary>
    private const float Patience = 2;

    private static readonly StatisticParameter[] Rows =
        [StatisticParameter.Frags, StatisticParameter.Hits, StatisticParameter.Damage];

    /// <summary>Marks the way to an opponent.</summary>
    public Sprite? opponent;

    /// <summary>Marks the way to paint.</summary>
    public Sprite? paint;

    public Text? headline;

    /// <summary>Shown from the end of a match until one leaves it.</summary>
    public SceneObject? result;

    public Text? title;
    public Text? names;
    public Text? values;

    /// <summary>Heard when the seconds to the start begin.</summary>
    [ContentKey("sound")]
    public int ready = -1;

    /// <summary>Heard when the match begins.</summary>
    [ContentKey("sound")]
    public int go = -1;

    private Routine? _clearing;
    private HintLine? _hints;
    private float _unseen;
    private bool _isDry;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Annoncement) Announce(parameters.Str());
        // Whoever leaves has read it, and the next match begins without it.
        if (message == Message.SetPage) result?.SetActive(false);
        if (message != Message.Result) return;
        if (parameters.Get<List<StatisticItem>>() is { } items) ShowResult(parameters.Get<BattleResult>(), items);
        else if (parameters.Get<ResultContext>() == ResultContext.PlayerDead) headline?.Value = "match_out".Translate();
        else if (!parameters.Get<bool>() && _clearing is not { IsDone: false }) headline?.Value = "";
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Listen(StaticType.Awards);
        _hints = World.Find<HintLine>();
    }

    protected override void OnFrame()
    {
        if (GameManager?.CurrentTransform?.Object.GetComponent<LocalSync>() is not { } own) return;
        var isDry = own.GetComponent<WeaponSwitcher>() is { } weapons && weapons.weapons.Exists(static weapon => weapon.Exists() && WeaponSwitcher.IsEmpty(weapon));
        if (isDry && !_isDry) _hints?.Tell("match_dry");
        _isDry = isDry;
        _hints?.Lead(isDry ? WayToPaint(own) : WayToOpponent(own), isDry ? paint : opponent);
    }

    /// <summary>The nearest bucket; where all are taken, the place where the next one comes.</summary>
    private Transform? WayToPaint(LocalSync own) =>
        World.FindAll<Reappears>().Where(static place => place.thing?.GetComponent<PickUpBonus>()?.interactorType == BuffInteractorType.Weapon)
            .OrderByDescending(static place => place.thing!.ActiveSelf).ThenBy(place => Vector3.DistanceSquared(place.Transform.Position, own.Transform.Position)).FirstOrDefault()?.Transform;

    /// <summary>The nearest opponent, once none has been seen for a moment.</summary>
    private Transform? WayToOpponent(LocalSync own)
    {
        Transform? nearest = null;
        if (ExtensionsBase.Instance<HitPointsContainer>(StaticType.HitPointsContainer) is not { } units) return null;
        foreach (var unit in units.All)
        {
            if (unit.Transform == own.Transform && unit.HitPoints.Minimum) return null;
            if (unit.Team == own.Team || unit.HitPoints.Minimum) continue;
            if (IsSeen(unit.Transform.Position + new Vector3(0, Chest, 0))) _unseen = -World.Time.Delta;
            if (nearest == null || Vector3.Distance(unit.Transform.Position, own.Transform.Position) < Vector3.Distance(nearest.Position, own.Transform.Position)) nearest = unit.Transform;
        }

        return (_unseen += World.Time.Delta) > Patience ? nearest : null;
    }

    private bool IsSeen(Vector3 place)
    {
        if (World.Stage.Camera is not { } camera) return false;
        var pixels = camera.ToPixels(place);
        return pixels.Z > 0 && new Rect(Vector2.Zero, World.UI.Screen.Size).Contains(new Vector2(pixels.X, pixels.Y))
            && !World.Physics.Line(camera.Transform.Position, place, World.Layers.Mask("Default", "Terrain"), triggers: false);
    }

    private void Announce(string? phase)
    {
        result?.SetActive(false);
        var (text, sound) = phase switch
        {
            $"label_{nameof(GamePhase.WaitingForStart)}" => ("match_ready".Translate(), ready),
            $"label_{nameof(GamePhase.Game)}" => ("match_go".Translate(), go),
            _ => ("", -1),
        };
        headline?.Value = text;
        if (sound >= 0) Sounds?.Play(sound);
        _clearing?.Stop();
        _clearing = StartRoutine(Clear());
    }

    private IEnumerator Clear()
    {
        yield return new WaitSeconds(HeadlineSeconds);
        headline?.Value = "";
    }

    private void ShowResult(BattleResult outcome, List<StatisticItem> items)
    {
        var lines = Rows.Select(row => ($"match_{row}", items.Find(item => item.Parameter == row)?.Value ?? 0)).ToList();
        title?.Value = $"match_{outcome}".Translate();
        names?.Value = string.Join('\n', lines.Select(static line => line.Item1.Translate()));
        values?.Value = string.Join('\n', lines.Select(static line => ((double)line.Item2).ToFormatNumberSimple()));
        result?.SetActive(true);
    }
}
