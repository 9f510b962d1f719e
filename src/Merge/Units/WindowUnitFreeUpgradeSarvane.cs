/*
 * Shows the ship of a board slot beside its LevelUpUnit, with one price for an advertisement and
 * one for gems. AfterShow takes the slot from the parameters and fills the window; both buttons
 * then go through LevelUp, which works on that slot until AfterHide lets go of it. Success leads
 * to the page that celebrates the better ship.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Offers to change a ship on the board for a better one, for an advertisement or for gems.</summary>
public class WindowUnitFreeUpgradeSarvane : Window
{
    public Image? oldUnitIcon;
    public Text? oldUnitName;
    public Image? newUnitIcon;
    public Text? newUnitName;

    public Button? adsButton;
    public Transform? priceAdsPlacement;
    public Button? priceButton;
    public Transform? pricePlacement;

    /// <summary>
    /// Price views made by the last UpdateInfo, kept so that the next one can destroy them instead
    /// of piling new ones on top.
    /// </summary>
    private readonly List<IUIItem> _prices = [];
    private DataSlot? _dataSlot;

    public override void Init()
    {
        base.Init();
        adsButton.OnPress(OnAdsButtonClick);
        priceButton.OnPress(OnPriceButtonClick);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _dataSlot = parameters.Get<DataSlot>();
        if (_dataSlot?.DataUnit?.Reference is { } unit) UpdateInfo(unit);
    }

    /// <summary>The offer for advertisements rests for a while, taken or not.</summary>
    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        // Needs the slot, so it must run before the slot is cleared.
        if (Payer is { } payer) _dataSlot?.DataUnit?.Reference?.priceLevelUpAds.requirement.Update(payer);
        _dataSlot = null;
    }

    public void UpdateInfo(ReferenceUnit unit)
    {
        foreach (var price in _prices) price.DestroySelf();
        _prices.Clear();
        Show(priceAdsPlacement, unit.priceLevelUpAds, adsButton);
        Show(pricePlacement, unit.priceLevelUpInGems, priceButton);
        Show(unit, oldUnitIcon, oldUnitName);

        var better = unit.LevelUpUnit;
        Show(better, newUnitIcon, newUnitName);
        // Without a better ship its icon and name are blank and neither button can be pressed.
        adsButton?.Interactable = better != null;
        priceButton?.Interactable = better != null;
    }

    public void OnAdsButtonClick()
    {
        if (LevelUp(ads: true)) return;
        Log.Info($"Can't ads level up: {_dataSlot?.DataUnit?.Id}", this);
        Event(Message.ShowWarning, "c_ads_no_video".Translate(), 2);
    }

    public void OnPriceButtonClick()
    {
        // Read before LevelUp, because afterwards the slot may hold the better ship, whose own
        // LevelUpUnit is one step further.
        var better = _dataSlot?.DataUnit?.Reference?.LevelUpUnit;
        if (LevelUp(ads: false)) Celebrate(better);
        else Log.Info($"Can't buy level up: {_dataSlot?.DataUnit?.Id}", this);
    }

    /// <summary>An advertisement brings the better ship when it has ended.</summary>
    private bool LevelUp(bool ads)
    {
        if (_dataSlot is not { DataUnit: { Reference: { } row } unit } slot || Payer is not { } payer) return false;
        // Captured now, so the callback celebrates the ship that was offered, even if the window
        // has closed and cleared its slot by then.
        var better = row.LevelUpUnit;
        return unit.LevelUp(payer, slot, ads, _ => Celebrate(better));
    }

    private static void Celebrate(ReferenceUnit? unit) =>
        Pages.Open(Page.UnitFreeUpgradeWow, unit);

    private static void Show(ReferenceUnit? unit, Image? icon, Text? name)
    {
        icon?.Sprite = unit == null ? null : ResourcesLoader?.Load<Sprite>(unit.GetIcon("slot", "hr"));
        name?.Value = unit?.Name.Translate() ?? "";
    }

    private void Show(Transform? place, IPrice price, Button? button)
    {
        if (place != null && UIItemType.ItemPriceView.Create(place, price, button) is { } view) _prices.Add(view);
    }
}
