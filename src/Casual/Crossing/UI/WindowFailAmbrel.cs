using System.Collections;
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>Somebody was hit: the run's points, the best ones, and a new try.</summary>
public class WindowFailAmbrel : Window
{
    /// <summary>What the vehicle had to say.</summary>
    public Text? caption;

    public Text? curPoints;
    public Text? bestPoints;
    public string bestWordKey = "caption_best";
    public Text? reviveTimeText;
    public RectTransform? reviveButtonPlacer;
    public float timeForRevive = 9;
    public Button? buttonRestart;
    public Button? buttonRevive;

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
    }

    /// <summary>The records change right after the window has appeared, so the values are read once.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isLeaving = false;
        caption?.Value = (parameters.Get<string>() ?? "crossing_ouch").Translate();
        var points = pointsData?.GetData<DataResource>()?.Value ?? 0;
        var best = Math.Max(points, bestPointsData?.GetData<DataResource>()?.Value ?? 0);
        curPoints?.Value = points.ToString(CultureInfo.InvariantCulture);
        bestPoints?.Value = $"{bestWordKey.Translate()} {best.ToString(CultureInfo.InvariantCulture)}";
        moneyText?.Value = "+" + parameters.Get<long>().ToString(CultureInfo.InvariantCulture);
        curPoints?.Pulse();
        bestPoints?.Pulse();
        reviveButtonPlacer?.Object.SetActive(parameters.Get<bool>());
        StopRoutine(_reviveTimecounter);
        _reviveTimecounter = StartRoutine(CountDown());
    }

    public override void Close(float timeout = -1, params object?[] parameters) => OnRestartClick();

    public void OnRestartClick()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        Event(Message.ToHangar);
        Pages.Open(Page.Base, Page.Base);
    }

    /// <summary>The run's end never offers it: nobody measures how far the chain has come.</summary>
    public void OnReviveClick() { }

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
