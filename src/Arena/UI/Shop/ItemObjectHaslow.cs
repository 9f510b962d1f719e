/*
 * Shows one thing of a shop and reports clicks on it. Initialize binds the thing and follows both
 * it and its purchase data, so that a change of either runs UpdateData, which redraws the whole
 * card. A click is not handled here but sent to the UI as a message, which WindowObjectsHaslowShop
 * picks up. ColorSets, below, chooses the card's colours and also serves the quest steps.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Something in a shop: its picture, its price, whether it is in use.</summary>
public class ItemObjectHaslow : UIBase, IUIItem
{
    public Image? skinIcon;
    public RectTransform? lockedBG;
    public RectTransform? shoreImagePlacer;
    public RectTransform? usedSkinCheckIcon;
    public Toggle? skinToggle;
    public List<ColorSet> colors = [];
    public Image? back;
    public Image? gradient;
    public Transform? pricePlacement;

    /// <summary>In the price's place: how to get what nobody can buy.</summary>
    public Text? wayText;

    private ItemPriceView? _itemPrice;
    private DataObjectHaslow? _dataObject;

    public UIItemType ItemType => UIItemType.ItemObject;

    public void Initialize(params object?[] parameters)
    {
        _dataObject = parameters.Get<DataObjectHaslow>();
        skinToggle?.Group = parameters.Get<ToggleGroup>();
        Follow(_dataObject, UpdateData);
        Follow(_dataObject?.DataPurchase, UpdateData);
        UpdateData();
    }

    public void UpdateData()
    {
        if (_dataObject is not { Reference: { } row } || Payer is not { } payer) return;
        var isAvailable = _dataObject.Available(payer);
        skinIcon.Show(row.Icon);
        usedSkinCheckIcon?.Object.SetActive(_dataObject.IsCurrent);
        shoreImagePlacer?.Object.SetActive(!isAvailable);
        lockedBG?.Object.SetActive(!isAvailable);
        // A thing that is locked and can be bought shows its price instead, so the two do not
        // share the place.
        wayText?.Object.SetActive(!isAvailable && !row.CanBuy);
        wayText?.Value = $"{row.typeUnit}_short".Translate();
        colors.Paint(row.typeUnit, back, gradient);
        // The view from the last update is handed back to Put. Once the thing is available or not
        // for sale, a view that still exists is removed.
        if (!isAvailable && row.CanBuy) _itemPrice = ItemPriceView.Put(_itemPrice, UIItemType.ItemPriceView, pricePlacement, row.Price);
        else if (_itemPrice.Exists()) _itemPrice.DestroySelf();
    }

    public void OnItemClick()
    {
        skinToggle?.IsOn = true;
        // The table's type goes along because shops compare it with their own before they react.
        if (_dataObject != null) ExtensionsBase.Reaction(StaticType.UI, Message.ItemClick, _dataObject, _dataObject.Type);
    }

    public void Select() => OnItemClick();

    public void DestroySelf() => Object.Destroy();

    /// <summary>
    /// May run before Initialize; UpdateData then finds no thing and returns.
    /// </summary>
    protected override void OnEnable() => UpdateData();
}

internal static class ColorSets
{
    /// <summary>The colours of a kind; those of the first one for a kind without any.</summary>
    public static void Paint(this List<ColorSet> colors, string type, Image? back, Image? gradient)
    {
        // If several sets share a type, the last one wins. With an empty list the images keep
        // their colours.
        if ((colors.FindLast(set => set.type == type) ?? colors.FirstOrDefault()) is not { } set) return;
        back?.Color = set.back;
        gradient?.Color = set.gradient;
    }
}
