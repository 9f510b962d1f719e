using System.Collections;
using System.Globalization;
using System.Numerics;
using Varnok.DROMLET;
using Varnok.Engine;
using Wimbre.UI;

namespace Varnok.UI.DROMLET;

/// <summary>The garage: cars to choose, a random one to buy, and paint.</summary>
public class WindowGarageDromlet : WindowCollection
{
    private const int CarsOnPage = 12;
    private const float WonTime = 0.7f;

    public Button? buttonSelect;
    public Button? buttonBuy;
    public Text? title;

    /// <summary>What the selected car is good at.</summary>
    public Text? skill;

    public Text? price;
    public SceneObject? buttonsParent;

    /// <summary>Stands there instead when coins buy no more cars.</summary>
    public Text? complete;

    /// <summary>For a car that videos pay: the next one, and how many it takes.</summary>
    public Button? buttonWatch;
    public Text? watched;

    /// <summary>For a car that is a gift: leads to the gifts.</summary>
    public SceneObject? toGifts;

    public Toggle? toggleAds;
    public Toggle? toggleCash;
    public DragSnapper? snapper;

    [ContentKey("sound")]
    public int buySound = -1;

    public SoundEventBase? rouletteSound;

    /// <summary>At the new car.</summary>
    [EffectSelector]
    public int wonEffect = -1;

    /// <summary>Receives how many cars were bought; the price grows by it.</summary>
    public ReferenceGetter? dataVehiclesCount;

    public ReferenceGetter? dataMoney;
    public GridLayout? grid;
    public Transform? colorsParent;
    public SceneObject? colorsObject;

    private readonly List<ItemColorDromlet> _itemsColors = [];
    private readonly List<DataUnitDromlet> _availableToBuy = [];
    private readonly Dictionary<PageUnlock, List<ItemGridDromlet>> _itemsGrid = [];
    private readonly Dictionary<PageUnlock, List<DataUnitDromlet>> _itemsUnits = [];
    private DataUnitsDromlet? _dataUnits;
    private DataUnitDromlet? _selectedUnit;
    private DataColorsDromlet? _colors;
    private DataUnitDromlet? _result;
    private Routine? _randomBuy;

    private bool IsBuying => _randomBuy is { IsDone: false };

    private ReferenceUnitsDromlet? Table => GetRefs<ReferenceUnitsDromlet>(referenceType);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.ItemClick || !OnScreen || IsBuying || parameters.Get<DataUnitDromlet>() is not { } unit) return;
        _selectedUnit = unit;
        if (buttonSelect == null) OnSelectClick();
        else OnChangeUnit();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        StartRoutine(SetSizes());
        _selectedUnit = _dataUnits?.Current;
        OnChangeUnit();
        // It opens on the car that is driven and its paints, whatever was looked at last.
        (_selectedUnit?.Reference is { } row && PageOf(row) == PageUnlock.Ads ? toggleAds : toggleCash)?.IsOn = true;
        OnToggleAdsChange(toggleAds is { IsOn: true });
    }

    /// <summary>The page of the n-th car, made when it is needed first.</summary>
    public override Transform? GetItemsParent(int index)
    {
        if (_dataUnits?.ItemsSorted[index] is not DataUnitDromlet { Reference: { } row } unit) return itemsParent;
        var kind = PageOf(row);
        if (!_itemsGrid.TryGetValue(kind, out var pages)) _itemsGrid[kind] = pages = [];
        var number = Math.Max(0, _itemsUnits.GetValueOrDefault(kind)?.IndexOf(unit) ?? 0) / CarsOnPage;
        if (pages.Count <= number && UIItemType.ItemGrid.Create<ItemGridDromlet>(itemsParent!, kind) is { } page)
        {
            page.Object.Name = $"[{kind}]{page.Object.Name}";
            pages.Add(page);
        }

        return pages[number].cells ?? pages[number].Transform;
    }

    public override void UpdateAll()
    {
        foreach (var record in _dataUnits?.ItemsSorted ?? [])
        {
            if (record is not DataUnitDromlet { Reference: { } row } unit) continue;
            if (!_itemsUnits.TryGetValue(PageOf(row), out var same)) _itemsUnits[PageOf(row)] = same = [];
            if (!same.Contains(unit)) same.Add(unit);
        }

        if (Items.Count > 0) Items.ForEach(static item => item.Initialize());
        else if (_dataUnits != null) Items.AddRange(DrawItems<IUIItem>(_dataUnits, itemType));
    }

    public void OnSelectClick()
    {
        if (IsBuying) return;
        _dataUnits?.Current = _selectedUnit;
        OnChangeUnit();
    }

    /// <summary>Shows everything anew.</summary>
    public void OnChangeUnit()
    {
        if (_dataUnits == null || Payer is not { } payer || Table is not { } table) return;
        UpdateAll();
        foreach (var cell in Items.OfType<ItemUnitDromlet>()) cell.SetSelected(cell.DataUnit == _selectedUnit);
        var toBuy = _dataUnits.All.Where(static unit => unit.Reference?.page == PageUnlock.Buy).ToList();
        _availableToBuy.Clear();
        _availableToBuy.AddRange(toBuy.Where(static unit => !unit.Bought));
        dataVehiclesCount?.GetData<DataLong>()?.Set(toBuy.Count - _availableToBuy.Count);
        buttonBuy?.Interactable = !IsBuying && _availableToBuy.Count > 0 && table.price.Check(payer);
        buttonSelect?.Interactable = !IsBuying && _selectedUnit is { Bought: true } && _selectedUnit != _dataUnits.Current;
        title?.Value = (_selectedUnit?.Reference?.Name).Translate();
        skill?.Value = (_selectedUnit?.Reference?.Description).Translate();
        price?.Value = table.price.GetAmountString(payer);
        ShowBuying();
        if (_colors != _selectedUnit?.Colors) Unfollow(_colors);
        _colors = _selectedUnit?.Colors;
        Follow(_colors, UpdateColors);
        UpdateColors();
    }

    public void OnChangeUnits()
    {
        if (!OnScreen) return;
        if (!IsBuying && _selectedUnit is not { Bought: false } && _dataUnits?.Current is { } current) _selectedUnit = current;
        OnChangeUnit();
    }

    public void OnToggleAdsChange(bool on)
    {
        var page = on ? PageUnlock.Ads : PageUnlock.Buy;
        // What is said belongs to a car that one sees.
        if (!IsBuying && _selectedUnit?.Reference is { } row && PageOf(row) != page && _itemsUnits.GetValueOrDefault(page) is { Count: > 0 } cars)
        {
            _selectedUnit = (on ? null : cars.Find(car => car == _dataUnits?.Current)) ?? cars.Find(car => car.Bought != on) ?? cars[0];
            OnChangeUnit();
        }

        ShowBuying();
        snapper?.SetItem(on ? snapper.ItemCount - 1 : 0);
    }

    public void OnToggleCashChange(bool on) { }

    public void OnBuyClick()
    {
        if (IsBuying || Payer is not { } payer || Table?.price.Check(payer) != true) return;
        toggleCash?.IsOn = true;
        if (_availableToBuy is [var only]) Buy(only);
        else if (_availableToBuy.Count > 1) _randomBuy = StartRoutine(RandomBuyAnimation());
        buttonBuy?.Interactable = !IsBuying && buttonBuy.Interactable;
    }

    public void Buy(DataUnitDromlet car)
    {
        if (Payer is not { } payer || Table is not { } table || !car.Buy(table.price, payer)) return;
        _selectedUnit = car;
        _dataUnits?.Current = car;
        OnChangeUnit();
        if (buySound >= 0) Sounds?.Play(buySound);
        Analytics?.SendEvent("buy_vehicle", new Dictionary<string, object> { ["id"] = car.ReferenceId, ["price"] = table.price.GetAmount(payer) });
    }

    protected override void OnStart()
    {
        _dataUnits = GetDatas<DataUnitsDromlet>(referenceType);
        base.OnStart();
        buttonSelect?.Click += OnSelectClick;
        buttonBuy?.Click += OnBuyClick;
        buttonWatch?.Click += () => FindCell(_selectedUnit)?.OnAdsClick();
        toggleAds?.Changed += OnToggleAdsChange;
        Follow(dataMoney?.Data, OnChangeUnits);
        Follow(_dataUnits, OnChangeUnits);
    }

    /// <summary>All cars that no coin buys stand on one page.</summary>
    private static PageUnlock PageOf(ReferenceUnitDromlet row) => row.page == PageUnlock.Buy ? PageUnlock.Buy : PageUnlock.Ads;

    private void ShowBuying()
    {
        if (_dataUnits == null || Payer is not { } payer) return;
        var isCash = toggleAds is not { IsOn: true };
        var wanted = isCash || _selectedUnit is not { Bought: false } ? null : _selectedUnit.Reference;
        // Who drives a special car and can pay another one needn't look for the button.
        buttonsParent?.SetActive(_dataUnits.ReadyToBuy && (isCash || (wanted == null && buttonBuy is { Interactable: true })));
        buttonWatch?.Object.SetActive(wanted?.page == PageUnlock.Ads);
        watched?.Value = string.Create(CultureInfo.InvariantCulture, $"{_selectedUnit?.AdsCount} / {wanted?.countAds}");
        toGifts?.SetActive(wanted?.page == PageUnlock.Gift);
        var isOver = Goal.Find(payer) == null && _dataUnits.All.All(static unit => unit.Bought);
        complete?.Object.SetActive(isOver || (isCash && Goal.Find(payer) is { IsPaint: true }));
        complete?.Value = (isOver ? "taxi_complete" : "taxi_paints").Translate();
    }

    private void UpdateColors()
    {
        foreach (var item in _itemsColors) item.DestroySelf();
        _itemsColors.Clear();
        // Only the car that stands on the road shows what a paint looks like.
        var colors = _selectedUnit is { Bought: true } && _selectedUnit == _dataUnits?.Current ? _colors?.Items : null;
        colorsObject?.SetActive(colors is { Count: > 0 });
        if (colors == null || colorsParent == null) return;
        foreach (var color in colors)
            if (UIItemType.ItemColor.Create<ItemColorDromlet>(colorsParent, color) is { } item) _itemsColors.Add(item);
    }

    /// <summary>The light runs from car to car, slower and slower; where it stops, that one it is.</summary>
    private IEnumerator RandomBuyAnimation()
    {
        _result = null;
        foreach (var item in Items.OfType<ItemUnitDromlet>()) item.SetSelected(false);
        var random = World.Random;
        yield return Move(0.05f, random.Range(8, 11));
        yield return Move(0.1f, random.Range(5, 9));
        yield return Move(0.15f, random.Range(3, 6));
        yield return Move(0.2f, 3);
        if (_result is { } won && FindCell(won) is { } cell)
        {
            // A breath before it is the player's.
            Light(cell, true);
            yield return new WaitSeconds(WonTime);
            Buy(won);
            cell.icon?.Transform.TweenScale(null, Vector3.One, new Vector3(1.18f), 0.18f, TweenMode.PingPong, 2);
            if (wonEffect >= 0 && (ExtensionsBase.Instance(StaticType.GameManager) as GameControllerDromlet)?.Vehicle is { } car) Effects?.Play(wonEffect, car.Transform.Position, Quaternion.Identity);
        }

        _randomBuy = null;
        OnChangeUnit();
    }

    private IEnumerator Move(float time, int count)
    {
        for (; count > 0; count--)
        {
            _result = _availableToBuy.FindAll(unit => unit != _result).RandomElement();
            var cell = FindCell(_result);
            Light(cell, true);
            rouletteSound?.Play();
            yield return new WaitSeconds(time);
            Light(cell, false);
        }
    }

    private ItemUnitDromlet? FindCell(DataUnitDromlet? unit) => Items.OfType<ItemUnitDromlet>().FirstOrDefault(item => item.DataUnit == unit);

    private static void Light(ItemUnitDromlet? cell, bool on)
    {
        cell?.SetLocked(!on);
        cell?.SetSelected(on);
    }

    /// <summary>Each page fills a square of what one sees.</summary>
    private IEnumerator SetSizes()
    {
        yield return null;
        if (grid?.Object.Parent is not { } parent) yield break;
        grid.CellSize = new Vector2(MathF.Min(parent.Rect.Size.X, parent.Rect.Size.Y));
    }
}
