/*
 * Lets the player look at cars, choose a bought one, buy a random one for coins and paint it.
 * _selectedUnit is the car being looked at, while Current in _dataUnits is the one in use; they
 * differ while a locked car is viewed. Clicks, purchases and data changes end in OnChangeUnit,
 * which redraws cells, buttons and swatches from that state. A purchase with several cars left
 * runs as a routine, and while IsBuying holds, clicks and buttons are locked.
 */
using System.Collections;
using System.Numerics;
using Varnok.DROMLET;
using Varnok.Engine;
using Wimbre.UI;

namespace Varnok.UI.DROMLET;

/// <summary>The garage: cars to choose, a random one to buy, and paint.</summary>
public class WindowGarageDromlet : WindowCollection
{
    private const int CarsOnPage = 9;
    private const float WonTime = 0.7f;

    public Button? buttonSelect;
    public Button? buttonBuy;
    public Text? title;
    public Text? price;
    public SceneObject? buttonsParent;

    /// <summary>Stands there instead where coins buy no car.</summary>
    public Text? complete;

    public Toggle? toggleAds;
    public PageSwipe? swipe;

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
    /// <summary>
    /// Refilled by OnChangeUnit; the random purchase draws from it.
    /// </summary>
    private readonly List<DataUnitDromlet> _availableToBuy = [];
    /// <summary>
    /// The pages of each way to get a car, in order: a car's place in its _itemsUnits list, divided
    /// by CarsOnPage, is the index here.
    /// </summary>
    private readonly Dictionary<PageUnlock, List<ItemGridDromlet>> _itemsGrid = [];
    private readonly Dictionary<PageUnlock, List<DataUnitDromlet>> _itemsUnits = [];
    private DataUnitsDromlet? _dataUnits;
    private DataUnitDromlet? _selectedUnit;
    private DataColorsDromlet? _colors;
    /// <summary>
    /// The car lit last. Move writes it and RandomBuyAnimation reads it, as a routine cannot return
    /// a value.
    /// </summary>
    private DataUnitDromlet? _result;
    private Routine? _randomBuy;

    private bool IsBuying => _randomBuy is { IsDone: false };

    private ReferenceUnitsDromlet? Table => GetRefs<ReferenceUnitsDromlet>(referenceType);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.ItemClick || !OnScreen || IsBuying || parameters.Get<DataUnitDromlet>() is not { } unit) return;
        _selectedUnit = unit;
        // Without a select button, the click itself makes the choice.
        if (buttonSelect == null) OnSelectClick();
        else OnChangeUnit();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        StartRoutine(SetSizes());
        _selectedUnit = _dataUnits?.Current;
        // Has to run before the page is picked below: it draws the cells that PageOf searches and
        // sets whether buttonBuy can be pressed.
        OnChangeUnit();
        // Whoever can pay a car sees how, all others the car that they drive.
        swipe?.Turn(buttonBuy is { Interactable: true } ? 0 : PageOf(_selectedUnit));
        OnToggleAdsChange(toggleAds is { IsOn: true });
    }

    /// <summary>The page of the n-th car, made when it is needed first.</summary>
    public override Transform? GetItemsParent(int index)
    {
        if (_dataUnits?.ItemsSorted[index] is not DataUnitDromlet { Reference: { } row } unit) return itemsParent;
        if (!_itemsGrid.TryGetValue(row.page, out var pages)) _itemsGrid[row.page] = pages = [];
        // Whole pages before this car: place 8 gives 0, place 9 gives 1. A car not yet in its list
        // counts as place 0.
        var number = Math.Max(0, _itemsUnits.GetValueOrDefault(row.page)?.IndexOf(unit) ?? 0) / CarsOnPage;
        // One call adds at most one page, so the cars of a group have to be asked for in their
        // order.
        if (pages.Count <= number && UIItemType.ItemGrid.Create<ItemGridDromlet>(itemsParent!, row.page) is { } page)
        {
            page.Object.Name = $"[{row.page}]{page.Object.Name}";
            pages.Add(page);
        }

        return pages[number].cells ?? pages[number].Transform;
    }

    public override void UpdateAll()
    {
        // The groups are filled before cells are drawn, since GetItemsParent works out the page
        // from them. The Contains check keeps repeated calls from adding a car twice.
        foreach (var record in _dataUnits?.ItemsSorted ?? [])
        {
            if (record is not DataUnitDromlet { Reference: { } row } unit) continue;
            if (!_itemsUnits.TryGetValue(row.page, out var same)) _itemsUnits[row.page] = same = [];
            if (!same.Contains(unit)) same.Add(unit);
        }

        // Cells are created once; later calls refresh the existing ones, which keep their car.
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
        // Bought cars are those of the Buy page less the ones still to be had: 9 with 4 left gives
        // 5.
        dataVehiclesCount?.GetData<DataLong>()?.Set(toBuy.Count - _availableToBuy.Count);
        buttonBuy?.Interactable = !IsBuying && _availableToBuy.Count > 0 && table.price.Check(payer);
        buttonSelect?.Interactable = !IsBuying && _selectedUnit is { Bought: true } && _selectedUnit != _dataUnits.Current;
        title?.Value = (_selectedUnit?.Reference?.Name).Translate();
        price?.Value = table.price.GetAmountString(payer);
        ShowBuying();
        // _colors still belongs to the car shown before. It is unfollowed before being replaced,
        // or changes to that car's paint would still redraw the swatches.
        if (_colors != _selectedUnit?.Colors) Unfollow(_colors);
        _colors = _selectedUnit?.Colors;
        Follow(_colors, UpdateColors);
        UpdateColors();
    }

    public void OnChangeUnits()
    {
        if (!OnScreen) return;
        // A change of money or cars moves the view to the current car, unless the player is
        // looking at a locked one or the random purchase is running.
        if (!IsBuying && _selectedUnit is not { Bought: false } && _dataUnits?.Current is { } current) _selectedUnit = current;
        OnChangeUnit();
    }

    public void OnToggleAdsChange(bool on)
    {
        // The name of a locked car stays on its page.
        if (!IsBuying && _selectedUnit is { Bought: false, Reference: { } row } && row.page == PageUnlock.Ads != on)
        {
            // Reached when the locked car and the tab disagree: an Ads car with the tab off, or
            // any other with it on.
            _selectedUnit = _dataUnits?.Current;
            OnChangeUnit();
        }

        ShowBuying();
    }

    public void OnToggleCashChange(bool on) { }

    public void OnBuyClick()
    {
        if (IsBuying || Payer is not { } payer || Table?.price.Check(payer) != true) return;
        // With one car left there is nothing to draw, so it is bought at once without the
        // animation.
        if (_availableToBuy is [var only]) Buy(only);
        else if (_availableToBuy.Count > 1) _randomBuy = StartRoutine(RandomBuyAnimation());
        // Starting the animation switches the button off; after a direct purchase it keeps what
        // OnChangeUnit has set.
        buttonBuy?.Interactable = !IsBuying && buttonBuy.Interactable;
    }

    public void Buy(DataUnitDromlet car)
    {
        // If the car cannot be bought, selection, sound and event are all left out.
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
        toggleAds?.Changed += OnToggleAdsChange;
        // Coins decide whether the buy button can be pressed, so a change of money redraws just
        // like a change of cars.
        Follow(dataMoney?.Data, OnChangeUnits);
        Follow(_dataUnits, OnChangeUnits);
    }

    /// <summary>
    /// The page number is the place of the cell's grid among its siblings; without a cell or grid
    /// it is 0.
    /// </summary>
    private int PageOf(DataUnitDromlet? unit) => FindCell(unit)?.Object.GetComponentInParent<ItemGridDromlet>()?.Object.SiblingIndex ?? 0;

    private void ShowBuying()
    {
        if (_dataUnits == null) return;
        var isAds = toggleAds is { IsOn: true };
        buttonsParent?.SetActive(!isAds && _dataUnits.ReadyToBuy);
        complete?.Object.SetActive(isAds || !_dataUnits.ReadyToBuy);
        // The films text shows on the Ads tab while a car there is still locked; otherwise it is
        // the text for a complete collection.
        complete?.Value = (isAds && _dataUnits.All.Any(static unit => unit is { Bought: false, Reference.page: PageUnlock.Ads }) ? "taxi_films" : "taxi_complete").Translate();
    }

    private void UpdateColors()
    {
        foreach (var item in _itemsColors) item.DestroySelf();
        _itemsColors.Clear();
        // A locked car shows no paint, and the swatch area is hidden with it.
        var colors = _selectedUnit is { Bought: true } ? _colors?.Items : null;
        colorsObject?.SetActive(colors is { Count: > 0 });
        if (colors == null || colorsParent == null) return;
        foreach (var color in colors) AddSwatch(color);
        // Passed no colour, this last swatch shows its text side; it is left out once the paints
        // are all bought.
        if (colors.Exists(static color => color is DataColorDromlet { Bought: false })) AddSwatch();
    }

    private void AddSwatch(params object?[] parameters)
    {
        if (UIItemType.ItemColor.Create<ItemColorDromlet>(colorsParent!, parameters) is { } item) _itemsColors.Add(item);
    }

    /// <summary>The light runs from car to car, slower and slower; where it stops, that one it is.</summary>
    private IEnumerator RandomBuyAnimation()
    {
        // Cleared so that the first draw may hit any available car.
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
            swipe?.Turn(PageOf(won));
            // The cell stays lit through the pause, unlike in Move, where the light goes out after
            // each step.
            Light(cell, true);
            yield return new WaitSeconds(WonTime);
            Buy(won);
            cell.icon?.Transform.TweenScale(null, Vector3.One, new Vector3(1.18f), 0.18f, TweenMode.PingPong, 2);
            if (wonEffect >= 0 && (ExtensionsBase.Instance(StaticType.GameManager) as GameControllerDromlet)?.Vehicle is { } car) Effects?.Play(wonEffect, car.Transform.Position, Quaternion.Identity);
        }

        // Cleared before the redraw, because OnChangeUnit keeps the buttons off while IsBuying
        // holds.
        _randomBuy = null;
        OnChangeUnit();
    }

    private IEnumerator Move(float time, int count)
    {
        for (; count > 0; count--)
        {
            // The car lit just now is left out, so the light moves at each step: with A, B and C
            // and A lit, B or C follows. This needs two cars at least, which OnBuyClick checks
            // before starting.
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
        // Changes just the look of the cell, not the car's data; the next OnChangeUnit restores
        // the lock and frame.
        cell?.SetLocked(!on);
        cell?.SetSelected(on);
    }

    /// <summary>Each page fills a square of what one sees.</summary>
    private IEnumerator SetSizes()
    {
        // The parent's size is read one frame after the window was shown, not at once.
        yield return null;
        if (grid?.Object.Parent is not { } parent) yield break;
        // The shorter side counts for both: a parent of 600 by 900 gives cells of 600 by 600.
        grid.CellSize = new Vector2(MathF.Min(parent.Rect.Size.X, parent.Rect.Size.Y));
    }
}
