using Varnok.Engine;

namespace Varnok;

/// <summary>Offers to raise a creature by a level for an advertisement.</summary>
public class WindowLevelUpAdsPentrix : Window
{
    /// <summary>Seconds until the offer can be taken: a hand that still taps on the board has not read it.</summary>
    private const double ReadingTime = 0.7;

    public Image? oldUnitIcon;
    public Text? oldUnitName;
    public Image? newUnitIcon;
    public Text? newUnitName;
    public Button? adsButton;

    private DataSlot? _dataSlot;
    private double _shownAt;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _shownAt = World.Time.UnscaledNow;
        _dataSlot = parameters.Get<DataSlot>();
        var unit = _dataSlot?.DataUnit?.Reference;
        Show(unit, oldUnitIcon, oldUnitName);
        Show(unit?.NextUnit, newUnitIcon, newUnitName);
        adsButton?.Interactable = unit?.NextUnit != null;
    }

    /// <summary>The offer rests for a while, taken or not.</summary>
    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (Payer is { } payer) _dataSlot?.DataUnit?.Reference?.priceLevelUpAds.requirement.Update(payer);
    }

    public override void Init()
    {
        base.Init();
        adsButton.OnPress(OnAdsButtonClick);
    }

    private static void Show(ReferenceUnit? unit, Image? icon, Text? name)
    {
        icon.Show(unit?.Icon);
        name?.Value = (unit?.Name).Translate();
    }

    private void OnAdsButtonClick()
    {
        if (World.Time.UnscaledNow - _shownAt < ReadingTime || _dataSlot is not { DataUnit: { } unit } slot || Payer is not { } payer) return;
        // All epochs share the pause between two badges, but one that is there can be taken.
        unit.Reference?.priceLevelUpAds.requirement.Set(0);
        if (unit.LevelUp(payer, slot, true, AfterPay)) return;
        Log.Info($"Can't ads level up: {unit.Id}", this);
        Event(Message.ShowWarning, "c_ads_no_video".Translate(), 2);
    }

    private void AfterPay(bool result)
    {
        if (result) Pages.Open(Page.UnitFreeUpgradeWow, _dataSlot?.DataUnit?.Reference);
    }
}
