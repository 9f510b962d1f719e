using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>
/// The shop: all ships on one tab, the grades of the permanent bonuses on the other. It calls whoever can pay a better ship
/// than the one that is sold beside the board.
/// </summary>
public partial class WindowShopSarvane : Window, IGiver
{
    public ScrollView? unitsScroller;
    public ScrollView? bonusesScroller;

    // The tabs, each in its open and its closed look
    public Button? btnTabUnits;
    public Button? btnTabOthers;
    public Image? imgTabUnits;
    public Image? imgTabUnitsDisabled;
    public Image? imgTabOthers;
    public Image? imgTabOthersDisabled;

    // Their pages, and what their rows hang below
    public RectTransform? unitPlacer;
    public RectTransform? othersPlacer;
    public RectTransform? unitElementsPlacer;
    public RectTransform? othersElementsPlacer;

    /// <summary>Seconds.</summary>
    public int timeToShowNoSlotCaption = 2;

    private readonly Dictionary<DataUnitMerge, ItemShopUnitSarvanes> _unitsItems = [];
    private readonly Dictionary<ReferenceBonusGrade, ItemShopOthersSarvanes> _bonusItems = [];
    private readonly Dictionary<ReferenceBonusGrade, DataPermanentBonus> _bonusPair = [];
    private List<ReferenceBonusGrade> _dataBonuses = [];
    private DataUnitsMerge? _dataUnits;
    private DataPermanentBonuses? _dataPermanentBonuses;
    private DataSlots? _dataSlots;
    private ReferenceSettingsLevelHelper? _settings;
    private bool _isLeft;

    /// <summary>Leads to the exchange of gold for premium points, and back. Takes how many are missing.</summary>
    public delegate void OpenExchangeWindowFromShop(double missing);

    public delegate void OpenGemShopWindow();

    public delegate void ShowNoSlotCaptionDelegate();

    public bool HasGift =>
        Payer is { } payer && GetDatas<DataSlots>(ReferenceType.Slots)?.GetFree() != null
        && GetDatas<DataUnitsMerge>(ReferenceType.Units) is { } units && (_settings ??= new()).CurrentFastBuyUnit is { } sold
        && units.Items.Exists(item => item is DataUnitMerge { Reference: { } row } && row.Level > sold.Level && row.requirementGoldPrice.Check(payer) && row.price.Check(payer));

    public override void Init()
    {
        base.Init();
        _dataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        _lastADSShowDate = GetData<DataLong>(ReferenceType.Longs, getFreeADSDateTimeId);
        btnTabUnits.OnPress(() => Select(others: false));
        btnTabOthers.OnPress(() => Select(others: true));
    }

    /// <summary>Opens the ships, or with a 1 in the request the bonuses. Who comes back from the exchange finds the tab that he left.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _wasShown = true;
        var scrolls = DataTutorial is not { IsCompleted: false };
        unitsScroller?.Vertical = scrolls;
        bonusesScroller?.Vertical = scrolls;
        _dataUnits = GetDatas<DataUnitsMerge>(ReferenceType.Units);
        _dataPermanentBonuses = GetDatas<DataPermanentBonuses>(ReferenceType.PermatentBonuses);
        PanelPlayer.ShowShopResources();
        UpdateUnits();
        UpdateOthers();
        Select(others: parameters.Int() == 1 || _isLeft);
        _isLeft = false;
        // What can be bought comes first.
        bonusesScroller?.VerticalPosition = 1;
        if (scrolls) ScrollToBest();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (!_wasShown) return;
        // Another window in its place is no end of the visit, and must not be pushed aside.
        if (parameters.Get<Page>() is Page.Base or Page.Main) ShowADS();
        Event(Message.ShowSimplePanel, true);
    }

    private void Select(bool others)
    {
        Unfollow();
        if (others)
        {
            Follow(_dataPermanentBonuses, OnBonusDataChanged);
            OnBonusDataChanged();
            ExtensionsBase.Reaction(StaticType.UI, Message.OthersClick);
        }
        else if (_dataUnits != null)
        {
            Follow(_dataUnits, OnUnitsChanged);
        }

        Show(others, imgTabOthers, othersPlacer, imgTabOthersDisabled);
        Show(!others, imgTabUnits, unitPlacer, imgTabUnitsDisabled);
    }

    /// <summary>Opens the long list where it matters: at the best ship that gold buys, with what comes next below it.</summary>
    private void ScrollToBest()
    {
        if (unitsScroller == null || unitElementsPlacer == null || Payer is not { } payer) return;
        World.UI.LayoutNow();
        var best = _unitsItems.Keys.ToList().FindLastIndex(unit => unit.Reference?.requirementGoldPrice.Check(payer) == true);
        var above = unitElementsPlacer.Size.Y * (best - 1) / MathF.Max(_unitsItems.Count, 1);
        unitsScroller.VerticalPosition = 1 - (above / MathF.Max(unitsScroller.Room.Y, 1));
    }

    private static void Show(bool open, Image? tab, RectTransform? page, Image? closedTab)
    {
        tab?.Object.SetActive(open);
        page?.Object.SetActive(open);
        closedTab?.Object.SetActive(!open);
    }

    private void OnUnitsChanged() => UpdateUnits();

    private void OnBonusDataChanged()
    {
        UpdateOthers();
        ResortBonuses();
        var place = 0;
        foreach (var grade in _dataBonuses)
            if (_bonusItems.TryGetValue(grade, out var item)) item.Object.SiblingIndex = place++;
    }

    private void UpdateUnits()
    {
        if (_unitsItems.Count > 0 || _dataUnits == null || unitElementsPlacer == null) return;
        ShowNoSlotCaptionDelegate full = ShowNoSlotCaption;
        OpenGemShopWindow gems = OpenGemShop;
        foreach (var unit in _dataUnits.ItemsSorted.OfType<DataUnitMerge>())
            if (UIItemType.ItemShopUnit.Create<ItemShopUnitSarvanes>(unitElementsPlacer, unit, full, gems) is { } item)
                _unitsItems[unit] = item;
    }

    private void UpdateOthers()
    {
        if (_bonusItems.Count > 0 || othersElementsPlacer == null) return;
        ResortBonuses();
        OpenExchangeWindowFromShop exchange = OpenExchangeWindow;
        foreach (var grade in _dataBonuses)
            if (grade.level > 0 && UIItemType.ItemShopOthers.Create<ItemShopOthersSarvanes>(othersElementsPlacer, grade, _bonusPair[grade], exchange) is { } item)
                _bonusItems[grade] = item;
    }

    /// <summary>First the grades that can be bought now, then those after them, then what the player has; each by level.</summary>
    private void ResortBonuses()
    {
        if (_dataPermanentBonuses == null) return;
        foreach (var bonus in _dataPermanentBonuses.ItemsSorted.OfType<DataPermanentBonus>())
            if (bonus.Reference is { place: BonusPlace.Shop } row)
                foreach (var grade in row.Grades.items)
                    _bonusPair[grade] = bonus;

        _dataBonuses = [.. _bonusPair.Keys.OrderBy(Section).ThenBy(static grade => grade.level)];

        int Section(ReferenceBonusGrade grade) => (grade.level - _bonusPair[grade].Grade) switch { 1 => 0, > 1 => 1, _ => 2 };
    }

    private void OpenExchangeWindow(double missing)
    {
        _isLeft = true;
        Event(Message.SetPage, Page.CurrencyExchange, Page.Shop, missing);
    }

    private void OpenGemShop() => Event(Message.SetPage, Page.GemShop, Page.Shop);

    private void ShowNoSlotCaption()
    {
        var places = _dataSlots?.Items.Count ?? 0;
        Event(Message.ShowSimplePanel, timeToShowNoSlotCaption, $"{places}/{places}");
    }
}
