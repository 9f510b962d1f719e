using System.Collections;
using System.Globalization;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>One more life for an advertisement, as long as the time runs. Impatient taps make it run faster.</summary>
public class WindowDeathContinue : Window
{
    private const float Interval = 0.1f;

    public Button? showADSButton;
    public Button? continueButton;
    public Text? timeText;
    public Slider? slider;
    public ReferencePriceAds? priceADS;

    /// <summary>Seconds.</summary>
    public int showTime = 9;

    [ContentKey("text")]
    public string strKeyOnFail = "caption_ads_no_available";

    /// <summary>For developers: the life is free.</summary>
    public bool isDebug;

    private double _shown;
    private float _counter;
    private Routine? _wait;
    private bool _isWatching;

    public override void Init()
    {
        base.Init();
        showADSButton.OnPress(OnADSClick);
        continueButton?.Click += OnContinueClick;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _shown = World.Time.Now;
        _isWatching = false;
        UpdateData();
    }

    public override void Close(float timeout = -1, params object?[] parameters) => base.Close();

    public void UpdateData()
    {
        if (priceADS == null) return;
        StopRoutine(_wait);
        slider?.Max = showTime;
        _counter = showTime;
        Write();
        _wait = StartRoutine(CountDown());
    }

    public void OnContinueClick() => _counter--;

    public void OnADSClick()
    {
        if (World.Time.Now - _shown <= WindowDeathVennic.Settling || _isWatching || priceADS == null || Payer is not { } payer) return;
        _isWatching = true;
        priceADS.Pay(payer, OnPayed);
    }

    public void OnPayed(bool success)
    {
        _isWatching = false;
        if (success || isDebug) ExtensionsBase.Reaction(StaticType.UI, Message.RespawnRequest);
        else if (strKeyOnFail.Length > 0) ExtensionsBase.Reaction(StaticType.UI, Message.Warning, strKeyOnFail);
    }

    private void Write()
    {
        timeText?.Value = ((int)_counter).ToString(CultureInfo.InvariantCulture);
        slider?.Value = _counter;
    }

    /// <summary>It waits for the advertisement: the run that the player is buying back must not end meanwhile.</summary>
    private IEnumerator CountDown()
    {
        while (true)
        {
            yield return new WaitSeconds(Interval);
            if (_isWatching) continue;
            Write();
            _counter -= Interval;
            if (_counter >= Interval) continue;
            Close();
            Pages.Open(Page.Result);
            yield break;
        }
    }
}
