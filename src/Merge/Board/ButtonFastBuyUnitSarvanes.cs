using System.Collections;
using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Sells the ship that fits the player's progress with one tap, for its plain price in gold.</summary>
public class ButtonFastBuyUnitSarvanes : UIBase
{
    public Button? button;
    public Image? iconUnit;
    public Text? level;
    public Text? price;

    /// <summary>Fills while the player saves for the price.</summary>
    public Image? saved;

    /// <summary>Says that the board is full; without it a window does.</summary>
    public RectTransform? noSlotsCaptionPanel;

    public int timeToShowNoSlotCaption = 2;

    /// <summary>The currency that the player pays with.</summary>
    public ReferenceGetter mainValutaResource = new(ReferenceType.Resources, "resources.gold");

    /// <summary>Somebody else decides whether the button can be pressed.</summary>
    public bool interactableByChild;

    private ReferenceSettingsLevelHelper? _settingsLevelHelper;
    private DataUnitMerge? _currentFastBuyUnit;
    private Routine? _captionRoutine;

    protected DataUnitsMerge? DataUnits { get; private set; }

    private DataResource? DataGold => mainValutaResource.GetData<DataResource>();

    /// <summary>Shows the ship on sale, its price, and whether it can be paid.</summary>
    public void UpdateInfo()
    {
        if (GetUnitID() is not { } id) return;
        _currentFastBuyUnit = DataUnits?.Dictionary.GetValueOrDefault(id) as DataUnitMerge;
        if (_currentFastBuyUnit?.Reference is not { } unit || Payer is not { } payer) return;
        iconUnit.Show(unit.Icon);
        level?.Value = unit.Level.ToString(CultureInfo.InvariantCulture);
        price?.Value = unit.Price.GetAmountString(payer);
        if (button == null || interactableByChild) return;
        button.Interactable = unit.Price.Check(payer);
        saved?.FillAmount = button.Interactable ? 0 : unit.Price.GetSavedShare(payer);
        price?.Restyle(button.Interactable ? "button" : "buttonPale");
    }

    public void OnFastBuyClick() => Transform.TweenScale(FastBuy);

    public void FastBuy()
    {
        if (GetUnitID() is not { } id) return;
        if (GetSlot(id) is not { } slot)
        {
            ShowNoSlotCaption(id);
            return;
        }

        ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.Units, id, true);
        if (!slot.IsFree) OnBought(id);
    }

    public void ShowNoSlotCaption(string unitId = "")
    {
        if (noSlotsCaptionPanel == null)
        {
            Pages.Open(Page.NoSpace, MainPage.WayBack, timeToShowNoSlotCaption, GetBoard(unitId));
            return;
        }

        noSlotsCaptionPanel.Object.SetActive(false);
        StopRoutine(_captionRoutine);
        _captionRoutine = StartRoutine(Caption(noSlotsCaptionPanel.Object));
    }

    protected override void OnStart()
    {
        button?.Click += OnFastBuyClick;
        _settingsLevelHelper = new ReferenceSettingsLevelHelper();
        Follow(DataGold, UpdateInfo);
        Follow(GetDatas<DataPermanentBonuses>(ReferenceType.PermatentBonuses), UpdateInfo);
        DataUnits = GetDatas<DataUnitsMerge>(ReferenceType.Units);
        if (DataUnits == null) return;
        Follow(DataUnits, UpdateInfo);
        UpdateInfo();
    }

    /// <summary>Where a bought ship goes; nothing when the board is full.</summary>
    protected virtual DataSlot? GetSlot(string unitId) => GetDatas<DataSlots>(ReferenceType.Slots)?.GetFree();

    /// <summary>The unit is paid and has its place.</summary>
    protected virtual void OnBought(string unitId) { }

    /// <summary>The board that is full, in games with several.</summary>
    protected virtual Data? GetBoard(string unitId) => null;

    protected virtual string? GetUnitID() => _settingsLevelHelper?.CurrentFastBuyUnitId;

    private IEnumerator Caption(SceneObject panel)
    {
        panel.SetActive(true);
        yield return new WaitSeconds(timeToShowNoSlotCaption);
        panel.SetActive(false);
    }
}
