using System.Collections;
using System.Globalization;
using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.UI.TANVEL;

/// <summary>Somebody was hit: the run's points, the best ones, and a new try.</summary>
public class WindowFailAmbrel : Window
{
    /// <summary>What the vehicle had to say.</summary>
    public Text? caption;

    public Text? curPoints;
    public Text? bestPoints;
    public string bestWordKey = "caption_best";

    [ContentKey("text")]
    public string recordKey = "crossing_record";

    public Text? reviveTimeText;
    public RectTransform? reviveButtonPlacer;
    public float timeForRevive = 9;
    public Button? buttonRestart;

    /// <summary>On its button: from the start, or behind the roads that are done.</summary>
    public Text? restartText;

    public Button? buttonRevive;

    /// <summary>To the menu with its garden, without a new try.</summary>
    public Button? buttonHome;

    /// <summary>The coins of this run.</summary>
    public Text? moneyText;

    public ReferenceGetter? pointsData;
    public ReferenceGetter? bestPointsData;

    private Routine? _reviveTimecounter;
    private bool _isLeaving;

    public override void Init()
    {
        base.Init();
        buttonRestart.OnPress(OnRestartClick);
        buttonRevive.OnPress(OnReviveClick);
        buttonHome.OnPress(() => Close());
    }

    /// <summary>The records change right after the window has appeared, so the values are read once.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isLeaving = false;
        caption?.Value = (parameters.Get<string>() ?? "crossing_ouch").Translate();
        var points = pointsData?.GetData<DataResource>()?.Value ?? 0;
        var best = bestPointsData?.GetData<DataResource>()?.Value ?? 0;
        curPoints?.Value = points.ToString(CultureInfo.InvariantCulture);
        bestPoints?.Value = points > best
            ? recordKey.Translate().Format(points.ToString(CultureInfo.InvariantCulture))
            : $"{bestWordKey.Translate()} {best.ToString(CultureInfo.InvariantCulture)}";
        moneyText?.Value = "+" + parameters.Get<long>().ToString(CultureInfo.InvariantCulture);
        restartText?.Value = (GetData<DataLong>(ReferenceType.Longs, "longs.roads")?.Value > 0 ? "crossing_goon" : "crossing_again").Translate();
        curPoints?.Pulse();
        bestPoints?.Pulse();
        reviveButtonPlacer?.Object.SetActive(parameters.Get<bool>());
        StopRoutine(_reviveTimecounter);
        _reviveTimecounter = StartRoutine(CountDown());
    }

    public override void Close(float timeout = -1, params object?[] parameters) => Leave(startsAgain: false);

    public void OnRestartClick() => Leave(startsAgain: true);

    /// <summary>The run's end never offers it: nobody measures how far the chain has come.</summary>
    public void OnReviveClick() { }

    private void Leave(bool startsAgain)
    {
        if (_isLeaving) return;
        _isLeaving = true;
        Event(Message.ToHangar);
        if (startsAgain) (ExtensionsBase.Instance(StaticType.GameManager) as GameControllerTanvel)?.Restart();
        else Pages.Open(Page.Base, Page.Base);
    }

    private IEnumerator CountDown()
    {
        for (var left = timeForRevive; left >= 0; left--)
        {
            reviveTimeText?.Value = left.ToString(CultureInfo.InvariantCulture);
            yield return new WaitSeconds(1);
        }

        reviveButtonPlacer?.Object.SetActive(false);
    }
}
