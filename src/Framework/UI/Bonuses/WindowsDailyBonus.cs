using System.Collections;
using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>
/// A calendar of days in a row: one reward can be collected on each day, and a day without starts the row afresh. It has a
/// layout for wide screens and one for upright ones.
/// </summary>
public class WindowsDailyBonus : Window
{
    private const int MostSetBack = 30;
    private const int VibrationTime = 200;
    private const float CloseDelay = 2;
    private const float CoinInterval = 0.01f;

    // The upright layout and the wide one: button, places of the days, and the whole.
    public Button? collectButtonV;
    public Button? collectButtonH;
    public List<Transform> verticalItemsPlacer = [];
    public RectTransform? verticalViewPort;
    public List<Transform> horizontalItemPlacer = [];
    public RectTransform? horizontalViewPort;

    /// <summary>The most days that are shown.</summary>
    public int dailyCount = 7;

    /// <summary>Holds the number of days in a row; it is also the position in the sequence of rewards.</summary>
    public string dailyLongsId = "longs.daily";

    /// <summary>Holds the day of the year of the last collection.</summary>
    public string dailyDatesBeforeId = "longs.daily.days";

    public string dailyDataId = "rewards.daily";

    private readonly List<ItemDailyBonus> _itemsV = [];
    private readonly List<ItemDailyBonus> _itemsH = [];
    private DataRewardCounter? _dataDaily;
    private DataLong? _dailyCurrent;
    private DataLong? _dailyDaysBefore;
    private bool _isHorizontal;
    private bool _isFirstFrame = true;

    private DateTime Today => World.Device.LocalNow;

    /// <summary>Days since the last collection; below 1 there is nothing to collect, also when the clock was set back.</summary>
    private long DaysPassed
    {
        get
        {
            if (_dailyDaysBefore == null) return 0;
            var passed = Today.DayOfYear - _dailyDaysBefore.Value;
            // Only the day is kept. One that lies far ahead is of a year before: clocks are set back by less.
            var yearBefore = DateTime.IsLeapYear(Today.Year - 1) ? 366 : 365;
            return passed < -MostSetBack ? passed + yearBefore : passed;
        }
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isFirstFrame = true;
        UpdateData();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        Event(Message.CheckAddMoney, true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var button in new[] { collectButtonV, collectButtonH })
            button.OnPress(OnCollectClick);
        _dataDaily = GetData<DataRewardCounter>(ReferenceType.RewardsCounter, dailyDataId);
    }

    protected override void OnStart()
    {
        base.OnStart();
        ChooseLayout();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        ChooseLayout();
    }

    private void ChooseLayout()
    {
        var screen = World.UI.Screen.Size;
        var wide = screen.X > screen.Y;
        if (!_isFirstFrame && wide == _isHorizontal) return;
        horizontalViewPort?.Object.SetActive(wide);
        verticalViewPort?.Object.SetActive(!wide);
        _isHorizontal = wide;
        _isFirstFrame = false;
    }

    private void UpdateData()
    {
        _dailyCurrent ??= GetData<DataLong>(ReferenceType.Longs, dailyLongsId);
        _dailyDaysBefore ??= GetData<DataLong>(ReferenceType.Longs, dailyDatesBeforeId);
        EnableButtons(DaysPassed >= 1);
        if (DaysPassed >= 2) _dailyCurrent?.Set(0);
        var rewards = _dataDaily?.Reference?.rewards.items ?? [];
        for (var i = 0; i < Math.Min(dailyCount, rewards.Count); i++)
        {
            Fill(_itemsV, verticalItemsPlacer, i, rewards[i]);
            Fill(_itemsH, horizontalItemPlacer, i, rewards[i]);
        }
    }

    private static void Fill(List<ItemDailyBonus> items, List<Transform> places, int day, ReferenceRewardUniversal reward)
    {
        if (day < items.Count) items[day].Initialize(reward, day);
        else if (day < places.Count && UIItemType.ItemDailyBonus.Create<ItemDailyBonus>(places[day], reward, day) is { } item) items.Add(item);
    }

    /// <summary>Both layouts have a button, so the second press of two in one moment finds the day collected.</summary>
    private void OnCollectClick()
    {
        if (DaysPassed < 1 || _dataDaily == null || Payer is not { } payer) return;
        var streak = _dailyCurrent?.Value ?? 0;
        foreach (var items in new[] { _itemsV, _itemsH })
            if (items.Count > 0) items[(int)(streak % items.Count)].OnItemClick();
        if (_dataDaily.Get() is not { } reward) return;
        _dailyDaysBefore!.Set(Today.DayOfYear);
        var amount = reward.GetAmount(payer);
        reward.Pay(payer);
        StartRoutine(Coins(amount));
        EnableButtons(false);
        VibrationSystem?.Vibrate(VibrationTime);
        Close(CloseDelay);
    }

    private void EnableButtons(bool enable)
    {
        collectButtonV?.Interactable = enable;
        collectButtonH?.Interactable = enable;
    }

    /// <summary>Tells of every coin on its way, for counters that let them fly in. The player has them already.</summary>
    private IEnumerator Coins(double amount)
    {
        Event(Message.CheckAddMoney, amount);
        for (var sent = 0; sent < amount; sent++)
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.AddMoney, 1, false, true, true);
            yield return new WaitSeconds(CoinInterval);
        }
    }
}
