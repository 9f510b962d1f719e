using System.Globalization;
using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>The passenger has arrived: the pay, doubled for an advertisement, or the way to a new car.</summary>
public class WindowResultDromlet : Window
{
    /// <summary>The record of what a ride has earned and nobody has collected yet.</summary>
    public const string Unpaid = "longs.unpaid";

    /// <summary>So many close calls are worth a word.</summary>
    private const int Daring = 3;

    public Text? levelText;

    /// <summary>What the passenger says of the ride.</summary>
    public Text? praise;

    public Button? okButton;
    public Button? x2Button;
    public Text? rewardText;
    public Text? bonusText;
    public ReferencePriceAds priceX2Ads = new();
    public SceneObject? bonusParent;
    public Button? buttonToGarage;
    public SceneObject? card;

    /// <summary>Of the card when there is nothing to save for.</summary>
    public float cardHeightWithoutSavings = 236;

    /// <summary>How much of the next car's price the player has, with this ride's pay.</summary>
    public SceneObject? savings;

    public Image? savingsFill;
    public Text? savingsText;

    /// <summary>For whoever has driven every ride there is.</summary>
    public SceneObject? fireworks;

    public LevelDisabler[] disablers = [];

    /// <summary>What the player has of the price; nothing when it is enough.</summary>
    private string _savings = "";

    private long _counter;
    private float _cardHeight;
    private DataLevels? _dataLevels;
    private LevelDromlet? _level;
    private bool _isPaying;
    private bool _isEnded = true;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isEnded = _isPaying = false;
        _level = parameters.Get<LevelDromlet>();
        _dataLevels = GetDatas<DataLevels>(ReferenceType.Scenes);
        if (Payer is not { } payer) return;
        var reward = _dataLevels?.CurrentLevel?.Reference?.reward?.GetAmount(payer) ?? 0;
        var bonus = _level?.RewardNearMiss?.GetAmount(payer) ?? 0;
        rewardText?.Value = reward.ToString(CultureInfo.InvariantCulture);
        bonusText?.Value = "+" + bonus.ToString(CultureInfo.InvariantCulture);
        bonusParent?.SetActive(bonus > 0);
        SetUnpaid((long)(reward + bonus));
        Profile?.SaveImmediate();
        ShowGarage(payer, reward + bonus);
        Refresh();
        DisablersCheck();
    }

    /// <summary>Also called when the language changes.</summary>
    public void Refresh()
    {
        levelText?.Value = "label_stage".Translate().Format((_dataLevels?.Current ?? 0) + 1);
        // On the last ride to a land, the town waits at its end.
        var isFeast = _dataLevels?.GetLevel(_dataLevels.Current + 1)?.Reference?.Icon != _dataLevels?.CurrentLevel?.Reference?.Icon;
        var isEnd = _dataLevels is { Items.Count: > 0 } && (_dataLevels.Current + 1) % _dataLevels.Items.Count == 0;
        fireworks?.SetActive(isEnd);
        praise?.Value = (isEnd ? "taxi_end" : isFeast ? "taxi_finale" : _level?.NearMissCount >= Daring ? "taxi_daring" : "taxi_arrived").Translate();
        savingsText?.Value = _savings.Length > 0 ? _savings : "taxi_newcar".Translate();
    }

    /// <summary>Escape takes the pay as well.</summary>
    public override void Close(float timeout = -1, params object?[] parameters) => OnOkClick();

    public void OnOkClick()
    {
        if (!_isPaying) CompleteLevel(false);
    }

    public void OnX2Click()
    {
        if (_isEnded || _isPaying || Payer is not { } payer || !Films.AreReady(priceX2Ads, payer)) return;
        _isPaying = true;
        priceX2Ads.Pay(payer, AfterPay);
    }

    public void AfterPay(bool watched)
    {
        if (_isEnded) return;
        if (watched) PayReward();
        CompleteLevel(true);
    }

    public void OnUnlockClick() => buttonToGarage?.Transform.TweenScale(OnUnlockTween);

    public void OnUnlockTween()
    {
        if (_isEnded || _isPaying) return;
        CompleteLevel(false);
        Pages.Open(Page.Shop);
    }

    public void CompleteLevel(bool x2)
    {
        if (_isEnded) return;
        _isEnded = true;
        Analytics?.SendEvent("level_finish", new Dictionary<string, object>
        {
            ["level"] = _dataLevels?.CurrentLevel?.ReferenceId ?? "",
            ["x2"] = x2,
            ["reward"] = _dataLevels?.CurrentLevel?.Reference?.reward?.amount ?? 0,
            ["result"] = "complete",
        });
        PayReward();
        SetUnpaid(0);
        _dataLevels?.EndLevel(false, 0);
        Pages.Open(Page.Base, x2);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, x2, BattleResult.Victory);
    }

    public void DisablersCheck()
    {
        foreach (var disabler in disablers) disabler.Disable(_dataLevels?.Current ?? 0);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _cardHeight = card?.Rect.SizeDelta.Y ?? 0;
        okButton?.Click += OnOkClick;
        x2Button?.Click += OnX2Click;
        buttonToGarage?.Click += OnUnlockClick;
    }

    private static void SetUnpaid(long amount) => GetData<DataLong>(ReferenceType.Longs, Unpaid)?.Set(amount);

    private void PayReward()
    {
        if (Payer is not { } payer) return;
        _dataLevels?.CurrentLevel?.Reference?.reward?.Pay(payer);
        _level?.RewardNearMiss?.Pay(payer);
    }

    /// <summary>Who can pay the next car is shown the garage: twice, and then every third time.</summary>
    private void ShowGarage(IPayer payer, double earned)
    {
        var next = GetDatas<DataUnitsDromlet>(ReferenceType.Units)?.GetNextPrice(payer);
        var price = next ?? 0;
        var money = (GetData<DataResource>(ReferenceType.Resources, "resources.money")?.Value ?? 0) + earned;
        var isEnough = money >= price;
        _counter = isEnough ? _counter + 1 : 0;
        var isDue = _counter is 1 or 2 || (_counter > 2 && (_counter - 2) % 3 == 0);
        var show = isDue && next != null;
        savings?.SetActive(next != null);
        card?.Rect.SizeDelta = card.Rect.SizeDelta with { Y = next != null ? _cardHeight : cardHeightWithoutSavings };
        savingsFill?.FillAmount = price > 0 ? (float)Math.Clamp(money / price, 0, 1) : 0;
        _savings = !isEnough ? string.Create(CultureInfo.InvariantCulture, $"{money} / {price}") : "";
        buttonToGarage?.Object.SetActive(show);
        x2Button?.Object.SetActive(!show);
    }
}
