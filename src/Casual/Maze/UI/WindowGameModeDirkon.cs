using System.Collections;
using System.Numerics;
using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>Lies over the maze while it is played. Whoever needs long may skip the level for an advertisement.</summary>
public class WindowGameModeDirkon : Window
{
    private const float SlideTime = 0.5f;

    public Button? buttonSkip;

    /// <summary>Where the button waits, and where it slides to.</summary>
    public RectTransform? startPosition;
    public RectTransform? targetPosition;

    /// <summary>Seconds until it comes.</summary>
    public float timeToSkip = 15;

    public ReferencePriceAds? priceSkipAds;

    public Text? textLevel;

    /// <summary>What this kind of maze asks for; the first kind has no more to say than how to play. Who is stuck reads where to roll.</summary>
    public Text? hint;

    /// <summary>Who needs so many times the fewest rolls is stuck.</summary>
    private const int Patience = 2;

    private static readonly Dictionary<string, string> Arrows = new() { ["up"] = "↑", ["down"] = "↓", ["left"] = "←", ["right"] = "→" };

    private UnitDirkon? _unit;
    private bool _isRolling;

    private UnitDirkon? Ball => _unit ??= World.Find<UnitDirkon>();

    public override void Init()
    {
        base.Init();
        buttonSkip.OnPress(Skip);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Refresh();
        if (buttonSkip == null || startPosition == null) return;
        World.Tweens.KillAll(buttonSkip.Object);
        buttonSkip.Interactable = false;
        buttonSkip.Transform.LocalPosition = startPosition.LocalPosition;
        StartRoutine(OfferSkip(buttonSkip));
    }

    /// <summary>Also called when the language changes.</summary>
    public void Refresh()
    {
        if (GetDatas<DataLevels>(ReferenceType.Scenes) is not { CurrentLevel.Reference: { } level } levels) return;
        textLevel?.Value = $"{"main_level".Translate()} {levels.CurrentLevelName} · {level.Name.Translate()}";
        var isStuck = GetData<DataLong>(ReferenceType.Longs, "longs.moves.session")?.Value >= Patience * level.moves;
        hint?.Value = isStuck && Ball?.FindWay() is { } way ? "maze_stuck".Translate().Format(Arrows[way]) : (level.Name + "_hint").Translate();
    }

    /// <summary>In the second between the last cell and the result the back key would load the next level too early.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (World.Find<FieldDirkon>() is not { IsFinished: true }) base.Close(timeout, parameters);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Ball?.IsRolling == _isRolling) return;
        _isRolling = !_isRolling;
        // After the last roll the next level counts already, but this one is still to be seen.
        if (!_isRolling && World.Find<FieldDirkon>() is not { IsFinished: true }) Refresh();
    }

    private IEnumerator OfferSkip(Button button)
    {
        yield return new WaitSeconds(timeToSkip);
        if (startPosition == null || targetPosition == null || World.Find<FieldDirkon>() is not { } field) yield break;
        // As long as there is something to skip: a window that becomes upright has another place for the button.
        for (var time = 0f; !field.IsFinished; time += World.Time.Delta)
        {
            button.Transform.LocalPosition = Vector3.Lerp(startPosition.LocalPosition, targetPosition.LocalPosition, Math.Min(1, time / SlideTime));
            button.Interactable = time >= SlideTime;
            yield return null;
        }

        button.Transform.LocalPosition = startPosition.LocalPosition;
    }

    private void Skip()
    {
        if (World.Find<FieldDirkon>() is { IsFinished: true }) return;
        if (priceSkipAds?.Check(Payer!) == true) priceSkipAds.Pay(Payer!, OnPay);
        else ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "c_ads_no_video");
    }

    private void OnPay(bool result)
    {
        if (!result || World.Find<FieldDirkon>() is not { IsFinished: false } field) return;
        field.EndGame();
        Ball?.PlayEffectsCompete();
    }
}
