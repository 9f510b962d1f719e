using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>
/// Exchanges one currency for another at the rate of an action. The chosen amount is a whole number from 1 to what the
/// player can afford; what the field shows of it is only its text.
/// </summary>
public class WindowConverter : Window
{
    private const int Digits = 6;

    public InputField? inputFieldAmount;

    /// <summary>The action whose price and reward make the rate.</summary>
    [ContentKey("row")]
    public string actionId = "actions.goldtopremium";

    // Where the price of one, what one is, and the whole price are shown.
    public RectTransform? placePrice;
    public RectTransform? placeReward;
    public RectTransform? placeFullPrice;

    public Image? imageReward;

    public Button? buttonMin;
    public Button? buttonMinus;
    public Button? buttonPlus;
    public Button? buttonMax;
    public Button? buttonExchange;

    public int soundBuyPremiumCurrency = 6;

    /// <summary>Sound of the buttons that change the amount; below 0 there is none.</summary>
    public int soundOnButtonClick = 12;

    private readonly List<IUIItem> _items = [];
    private ReferenceAction? _action;
    private DataResources? _dataResources;
    private ReferencePriceResource _fullPrice = new();
    private ReferenceRewardUniversal _fullReward = new();
    private ItemPriceView? _itemFullPrice;
    private Page _callFromPage = Page.Main;

    /// <summary>The field holds something that is no number. Nothing is exchanged before that is mended.</summary>
    private bool _isUnclear;

    private double Amount
    {
        get => _fullReward.amount;
        set => _fullReward.amount = Math.Clamp(Math.Floor(value), 1, MaxReward);
    }

    /// <summary>As many as the player can pay, but at least one.</summary>
    private double MaxReward
    {
        get
        {
            if (_action == null || Payer is not { } payer || _action.price.GetAmount(payer) is var one && one <= 0) return 1;
            return Math.Max(Math.Floor((_action.price.FindRecord(payer)?.AmountValue ?? 0) / one), 1);
        }
    }

    private string AmountText => Amount.ToFormatNumber(Digits, 0, false);

    /// <summary>Takes the page to return to and, where given, how much the player is short of.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _callFromPage = parameters.Get<Page>(1) == Page.Shop ? Page.Shop : Page.Main;
        foreach (var item in _items) item.DestroySelf();
        _items.Clear();
        if (_action == null || _dataResources == null) return;
        Follow(_dataResources, OnResources);
        Show(UIItemType.ItemPriceViewConverter, placePrice, _action.price, true);
        Show(UIItemType.ItemPriceViewConverter, placeReward, _action.Reward, true);
        _itemFullPrice = Show(UIItemType.ItemPriceViewExchange, placeFullPrice, _fullPrice);
        if (parameters.Get<double>() is var wanted and > 0) Amount = Math.Ceiling(wanted);
        _isUnclear = false;
        UpdateInfo();
    }

    /// <summary>The player types, or the field shows the amount.</summary>
    public void OnInputChanged(string typed)
    {
        if (typed == AmountText) return;
        var number = ReadNumber(typed);
        _isUnclear = number == null;
        Amount = number ?? Amount;
        ShowPrice();
    }

    /// <summary>The player leaves the field, which then shows what was understood. What was not stays to be mended.</summary>
    public void OnInputEnd(string typed)
    {
        if (!_isUnclear) UpdateInfo();
    }

    /// <summary>Back to the shop if the player came from there.</summary>
    public void OnExitReaction()
    {
        if (_callFromPage == Page.Main) Close();
        else Pages.Open(_callFromPage, 1);
    }

    public override void OnCloseWindowClick()
    {
        if (closeWindowButton != null) closeWindowButton.Transform.TweenScale(OnExitReaction);
        else OnExitReaction();
    }

    public override void Init()
    {
        base.Init();
        buttonMin.OnPress(() => Choose(1));
        buttonMinus.OnPress(() => Choose(Amount - 1));
        buttonPlus.OnPress(() => Choose(Amount + 1));
        buttonMax.OnPress(() => Choose(MaxReward));
        buttonExchange.OnPress(Exchange);
        if (inputFieldAmount == null) return;
        inputFieldAmount.BeginEdit += ShowDigits;
        inputFieldAmount.Changed += OnInputChanged;
        inputFieldAmount.EndEdit += OnInputEnd;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _dataResources = GetDatas<DataResources>(ReferenceType.Resources);
        _action = GetData<DataAction>(ReferenceType.Actions, actionId)?.Reference;
        if (_action == null) return;
        _fullPrice = _action.price.Clone();
        _fullReward = _action.Reward.Clone();
        Amount = 1;
    }

    private void Choose(double amount)
    {
        if (soundOnButtonClick >= 0) Sounds?.Play(soundOnButtonClick);
        Amount = amount;
        _isUnclear = false;
        UpdateInfo();
    }

    /// <summary>Whole numbers, also with their thousands apart.</summary>
    private static double? ReadNumber(string typed)
    {
        var parts = typed.Trim().Split(' ', ',', '.', '\'', '\u00A0', '\u202F');
        var digits = string.Concat(parts);
        var isGrouped = parts.Length == 1 || (parts[0].Length is >= 1 and <= 3 && parts.Skip(1).All(static part => part.Length == 3));
        return isGrouped && digits.Length > 0 && digits.All(char.IsAsciiDigit) ? double.Parse(digits, CultureInfo.InvariantCulture) : null;
    }

    /// <summary>The short form with its letters is for reading; who writes gets plain digits.</summary>
    private void ShowDigits()
    {
        if (!_isUnclear) inputFieldAmount?.Value = Amount.ToString("F0", CultureInfo.InvariantCulture);
    }

    /// <summary>Gold comes in all the time, also while the player types.</summary>
    private void OnResources()
    {
        if (inputFieldAmount != null && (_isUnclear || World.UI.Focus.Current == inputFieldAmount)) ShowPrice();
        else UpdateInfo();
    }

    private void UpdateInfo()
    {
        Amount = Amount;
        inputFieldAmount?.Value = AmountText;
        ShowPrice();
    }

    private void ShowPrice()
    {
        if (_action == null || Payer is not { } payer) return;
        _fullPrice.amount = Amount * _action.price.amount;
        _itemFullPrice?.UpdateItem(_fullPrice);
        // No price for what was not understood.
        placeFullPrice?.Object.SetActive(!_isUnclear);
        buttonExchange?.Interactable = !_isUnclear && _fullPrice.Check(payer);
    }

    private void Exchange()
    {
        if (_isUnclear || _action == null || Payer is not { } payer) return;
        UpdateInfo();
        if (_fullReward.FindRecord(payer) == null)
        {
            Log.Error($"Resource ID: {_fullReward.ResourceId} was not found!", this);
            return;
        }

        // Paying changes the resources, and with them the amount that can be afforded.
        var bought = _fullReward.Clone();
        if (!_fullPrice.Pay(payer)) return;
        GiftFlight.Hold();
        bought.Pay(payer);
        GiftFlight.Deliver(placeReward);
        if (soundBuyPremiumCurrency >= 0) Sounds?.Play(soundBuyPremiumCurrency);
        ExtensionsBase.Reaction(StaticType.UI, Message.Exchange);
        Choose(1);
    }

    private ItemPriceView? Show(UIItemType type, RectTransform? place, params object?[] parameters)
    {
        if (place == null || type.Create<ItemPriceView>(place, parameters) is not { } item) return null;
        _items.Add(item);
        return item;
    }
}
