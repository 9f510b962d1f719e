using System.Collections;
using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>How far the car came. Who has passed the middle may go on from there, for an advertisement.</summary>
public class WindowFailDromlet : Window
{
    private const float LeastPercent = 50;

    /// <summary>Of the countdown: until then there is only the revival.</summary>
    private const float TapShare = 0.85f;

    public Text? completedText;
    public Button? okButton;
    public Button? reviveButton;
    public Image? reviveProgress;
    public SceneObject? reviveParent;
    public float reviveTime = 5;
    public ReferencePriceAds reviveAds = new();
    public SceneObject? tapText;

    /// <summary>Counts the runs until an advertisement: none follows a revival soon.</summary>
    public ReferenceGetter? endBattleCount;

    private float _percent;
    private DataLevels? _dataLevels;
    private Routine? _countdown;
    private bool _isPaying;
    private bool _isEnded = true;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isEnded = _isPaying = false;
        _dataLevels ??= GetDatas<DataLevels>(ReferenceType.Scenes);
        var percent = MathF.Round(parameters.Get<float>() * 100);
        StopRoutine(_countdown);
        tapText?.SetActive(percent <= LeastPercent);
        reviveParent?.SetActive(percent > LeastPercent);
        if (percent > LeastPercent) _countdown = StartRoutine(CountDown(reviveTime));
        _percent = percent;
        Refresh();
        Analytics?.SendEvent("level_fail", new Dictionary<string, object> { ["level"] = _dataLevels?.CurrentLevel?.ReferenceId ?? "", ["percent"] = percent });
    }

    /// <summary>Also called when the language changes.</summary>
    public void Refresh() => completedText?.Value = "label_completed_stage".Translate().Format(_percent);

    /// <summary>Escape gives up as well.</summary>
    public override void Close(float timeout = -1, params object?[] parameters) => OnOkClick();

    public void OnReviveClick()
    {
        if (_isEnded || _isPaying || Payer is not { } payer || !Films.AreReady(reviveAds, payer)) return;
        _isPaying = true;
        reviveAds.Pay(payer, OnPay);
    }

    public void OnPay(bool watched)
    {
        _isPaying = false;
        if (!watched || _isEnded) return;
        _isEnded = true;
        reviveParent?.SetActive(false);
        Pages.Open(Page.GameMode, true);
        endBattleCount?.GetData<DataLong>()?.Set(0);
    }

    public void OnOkClick()
    {
        if (_isEnded || _isPaying) return;
        _isEnded = true;
        Pages.Open(Page.Base);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, BattleResult.Defeat);
    }

    protected override void OnStart()
    {
        base.OnStart();
        okButton?.Click += OnOkClick;
        reviveButton?.Click += OnReviveClick;
    }

    private IEnumerator CountDown(float time)
    {
        for (var left = time; left > 0; left -= _isPaying ? 0 : World.Time.Delta)
        {
            if (left / time < TapShare) tapText?.SetActive(true);
            reviveProgress?.FillAmount = left / time;
            yield return null;
        }

        reviveParent?.SetActive(false);
    }
}

/// <summary>A revival on a page of its own. No game uses it.</summary>
public class WindowReviveDromlet : Window;
