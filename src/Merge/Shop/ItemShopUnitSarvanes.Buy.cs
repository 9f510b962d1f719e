using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The row's button: a price that can be paid, one that can't, or the ship that is needed first.</summary>
public partial class ItemShopUnitSarvanes
{
    private const string Gold = "resources.gold";
    private const string Gems = "resources.gems";

    public Button? buttonBuy;

    /// <summary>The button's background, and its pictures.</summary>
    public Image? btnBackImage;
    public Sprite? imgGoldPriceButton;
    public Sprite? imgGemPriceButton;
    public Sprite? imgADSPriceButton;
    public Sprite? imgUnavailableButton;

    /// <summary>Fills on the button while the player saves for a price in gold.</summary>
    public Image? saved;

    public Transform? buyButtonPlacer;

    /// <summary>The ship that unlocks this one.</summary>
    public Image? imageRequirement;

    private IPrice? _priceInfo;

    // One of them stands on the button.
    private ItemPriceView? _priceView;
    private ItemRequirementViewSarvanes? _requirementView;

    private void UpdateButton(ReferenceUnit row, bool unlocked, bool affordable)
    {
        if (buttonBuy == null) return;
        if (!unlocked)
        {
            buttonBuy.Interactable = false;
            saved?.FillAmount = 0;
            ShowRequirement(row.Requrement);
            return;
        }

        _requirementView?.DestroySelf();
        _requirementView = null;
        // Who is short of gems is led to more.
        buttonBuy.Interactable = affordable || _priceInfo!.ResourceId == Gems;
        var kind = _priceInfo!.ResourceId switch
        {
            Gold => UIItemType.ItemPriceViewUnit,
            Gems => UIItemType.ItemPriceViewUnitGem,
            _ => UIItemType.ItemPriceViewUnitADS,
        };
        _priceView = ItemPriceView.Put(_priceView, kind, buyButtonPlacer, _priceInfo, buttonBuy);
        UpdateButtonIcon(affordable);
        saved?.FillAmount = !affordable && _priceInfo == row.price ? row.price.GetSavedShare(Payer!) : 0;
    }

    private void ShowRequirement(RequirementUnitLevel requirement)
    {
        _priceView?.DestroySelf();
        _priceView = null;
        if (_requirementView != null) _requirementView.UpdateItem(requirement);
        else if (buyButtonPlacer != null) _requirementView = UIItemType.ItemRequirement.Create<ItemRequirementViewSarvanes>(buyButtonPlacer, requirement, Payer);
        imageRequirement.Show(requirement.Icon);
    }

    private void UpdateButtonIcon(bool affordable)
    {
        var available = affordable || _priceInfo!.ResourceId != Gold;
        if (hideUnawailable && available == IsUnavailable)
        {
            IsUnavailable = !available;
            Object.SetActive(available);
        }

        var picture = _priceInfo!.ResourceId switch
        {
            Gems => imgGemPriceButton,
            not Gold => imgADSPriceButton,
            _ => available ? imgGoldPriceButton : imgUnavailableButton,
        };
        if (btnBackImage != null && picture != null) btnBackImage.Sprite = picture;
    }

    private void OnBuyClick()
    {
        // The player buys for the price that was shown. If another one holds by now, that one shows first.
        var shown = _priceInfo;
        UpdateItem();
        if (_unitData == null || _priceInfo != shown || Payer is not { } payer) return;
        if (!shown!.Check(payer))
        {
            if (shown.ResourceId == Gems) _openGemShopWindow?.Invoke();
        }
        else if (_dataSlots?.GetFree() == null)
        {
            _showNoSlotCaption?.Invoke();
        }
        else
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.Units, _unitData.ReferenceId);
            UpdateItem();
        }
    }
}
