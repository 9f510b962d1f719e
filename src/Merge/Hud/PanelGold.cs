using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The player's gold, what comes in every second, and the way to the membership.</summary>
public class PanelGold : UIBase, IMoneyCounter
{
    private const int Digits = 6;
    private const float PulseSize = 1.14f;
    private const float PulseTime = 0.08f;
    private const int CountSteps = 6;
    private const float StepTime = 0.05f;

    public Text? value;

    /// <summary>The income.</summary>
    public Text? delta;

    /// <summary>Pulses when the gold changes.</summary>
    public Transform? valueTransform;

    /// <summary>Shown until the player is a member.</summary>
    public SceneObject? vipButton;

    [ContentKey("row")]
    public string dataVipId = "olvantis.dovecrest.purchases.vip";

    /// <summary>Bonuses that change the income.</summary>
    public List<SettingName> settingNames = [SettingName.Speed, SettingName.Earning];

    /// <summary>The coin beside the number.</summary>
    public Transform? coin;

    private DataPurchase? _dataVip;
    private DataSlots? _dataSlots;
    private DataResource? _dataGold;
    private double _lastTimeUpdateGold = -1;
    private double _lastTimeUpdateEarning = -1;
    private bool _earningsChanged;
    private bool _pulses;
    private double _shown;
    private double _step;
    private int _stepsLeft;
    private float _untilStep;

    public DataResource? Resource => _dataGold;

    public double Shown => _shown;

    public Transform Target => coin ?? Transform;

    public void Catch() => OnUpdate();

    /// <summary>Writes the income, once a frame however much changes; what came after that is written in the next one.</summary>
    public void UpdateEarnings()
    {
        _earningsChanged = _lastTimeUpdateEarning == World.Time.Now;
        if (_earningsChanged || _dataSlots == null) return;
        _lastTimeUpdateEarning = World.Time.Now;
        WriteIncome();
    }

    public void OnUpdate()
    {
        if (GiftFlight.Holds(this)) return;
        if (valueTransform is not { } pulsing)
        {
            UpdateGold();
            return;
        }

        // Gold comes in faster than a pulse takes: those that run together are one.
        if (_pulses) return;
        _pulses = true;
        pulsing.TweenScale(EndPulse, Vector3.One, new Vector3(PulseSize), PulseTime, TweenMode.PingPong, 1);
    }

    /// <summary>Writes what is shown anew, also while a gift is still to be shown.</summary>
    public void OnLanguage()
    {
        Write();
        WriteIncome();
    }

    /// <summary>Writes the gold. A change is counted up or down in a moment.</summary>
    public void UpdateGold()
    {
        if (_lastTimeUpdateGold == World.Time.Now || _dataGold == null || GiftFlight.Holds(this)) return;
        _lastTimeUpdateGold = World.Time.Now;
        _step = (_dataGold.Value - _shown) / CountSteps;
        _stepsLeft = CountSteps;
        _untilStep = 0;
        Count();
    }

    public void OnUpdateVIP() => vipButton?.SetActive(_dataVip is { Count: <= 0 });

    protected override void OnStart()
    {
        GiftFlight.Add(this);
        foreach (var name in settingNames) Follow(SummaryInfo?.GetSummary(name), UpdateEarnings);

        _dataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        Follow(_dataSlots, UpdateEarnings);
        UpdateEarnings();

        _dataGold = GetData<DataResource>(ReferenceType.Resources, "resources.gold");
        Follow(_dataGold, OnUpdate);
        _shown = _dataGold?.Value ?? 0;
        UpdateGold();

        _dataVip = GetDatas<DataPurchases>(ReferenceType.Purchases)?.Dictionary.GetValueOrDefault(dataVipId) as DataPurchase;
        if (_dataVip == null) return;
        Follow(_dataVip, OnUpdateVIP);
        OnUpdateVIP();
    }

    protected override void OnFrame()
    {
        if (_earningsChanged) UpdateEarnings();
        if (_stepsLeft > 0 && !GiftFlight.Holds(this)) Count();
    }

    protected override void OnDestroy() => GiftFlight.Remove(this);

    /// <summary>Few steps look like counting and leave most frames without a new text.</summary>
    private void Count()
    {
        if (_dataGold == null || (_untilStep -= World.Time.Delta) > 0) return;
        _untilStep = StepTime;
        _shown = --_stepsLeft > 0 ? _shown + _step : _dataGold.Value;
        Write();
    }

    private void WriteIncome() => delta?.Value = $"{(_dataSlots?.Income ?? 0).ToFormatNumber(Digits, 0, false)}/{"label_sec".Translate()}";

    private void Write() => value?.Value = _shown.ToFormatNumber(Digits, 0, false);

    private void EndPulse()
    {
        _pulses = false;
        UpdateGold();
    }
}
