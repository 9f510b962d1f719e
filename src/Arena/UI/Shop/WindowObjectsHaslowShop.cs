using Varnok.Engine;
using Varnok.UI;
using Wimbre.UI;

namespace Varnok.HASLOW;

/// <summary>Things of one table and group to look at, buy and choose.</summary>
public class WindowObjectsHaslowShop : Window
{
    public DragSnapper? dragger;
    public Button? purchaseButtonMoney;

    /// <summary>Holders of the price, of the button and of the row of buttons.</summary>
    public RectTransform? priceParent;
    public RectTransform? purchaseButtonParent;
    public RectTransform? buttonsParent;

    public Button? closeButton;
    public RectTransform? skinInformerPlacer;
    public RectTransform? root;
    public ToggleGroup? skinsToggleGroup;
    public Text? skinNameText;
    public ReferenceType refType = ReferenceType.Units;
    public ObjectGroup group;

    private readonly Dictionary<string, ItemObjectHaslow> items = [];
    private ItemSkinInformer? skinInformer;
    private DataObjectsHaslow? dataObjects;
    private DataObjectHaslow? dataToPurchase;
    private ItemPriceView? itemPrice;

    private List<DataObjectHaslow> List => [.. (dataObjects?.GetItems(group) ?? []).Where(static thing => thing.Draw)];

    public override void Init()
    {
        base.Init();
        dataObjects = GetDatas<DataObjectsHaslow>(refType);
        purchaseButtonMoney.OnPress(OnPurchaseMoneyClick);
        closeButton.OnPress(() => Close());
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        // All shops of a table hear each other.
        if (message != Message.ItemClick || parameters.Get<ReferenceType>() != refType || parameters.Get<DataObjectHaslow>() is not { } thing || thing.Reference?.objectGroup != group) return;
        SetupCurrentPurchase(thing);
        UpdateInfo();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (items.Count == 0 && root != null)
        {
            foreach (var thing in List)
                if (UIItemType.ItemObject.Create<ItemObjectHaslow>(root, thing, skinsToggleGroup) is { } item) items[thing.Id] = item;
            if (items.Count > 0) dragger?.ItemCount = items.Count;
        }

        UpdateItemsOrders();
        if (List.Find(static thing => thing.IsCurrent) is { } current && items.TryGetValue(current.Id, out var chosen)) chosen.Select();
    }

    public void SetupCurrentPurchase(DataObjectHaslow? thing)
    {
        Unfollow();
        dataToPurchase = thing;
        thing?.OnChangedItem += UpdateInfo;
        thing?.DataPurchase?.OnChangedItem += UpdateInfo;
        thing?.DataPurchase?.OnChangedItem += UpdateItemsOrders;
    }

    public void UpdateInfo()
    {
        if (dataToPurchase is not { Reference: { } row } thing || Payer is not { } payer) return;
        skinNameText?.Value = row.Name.Translate();
        if (skinInformer.Exists()) skinInformer.UpdateItem(thing);
        else if (skinInformerPlacer != null) skinInformer = UIItemType.ItemSkinInformer.Create<ItemSkinInformer>(skinInformerPlacer, dataObjects, thing);
        var isForSale = !thing.Available(payer) && row.CanBuy;
        purchaseButtonParent?.Object.SetActive(isForSale);
        buttonsParent?.Object.SetActive(isForSale);
        if (!isForSale) return;
        purchaseButtonMoney?.Interactable = row.priceResource.Check(payer);
        itemPrice = ItemPriceView.Put(itemPrice, UIItemType.ItemPriceView, priceParent, row.Price, purchaseButtonMoney);
        itemPrice?.UpdateFonts();
    }

    /// <summary>What the player has comes first.</summary>
    public void UpdateItemsOrders()
    {
        if (Payer is not { } payer) return;
        var index = 0;
        foreach (var thing in List.OrderBy(thing => !thing.Available(payer)).ThenBy(static thing => thing.Reference?.Order))
            if (items.TryGetValue(thing.Id, out var item)) item.Object.SiblingIndex = index++;
    }

    public void OnPurchaseMoneyClick()
    {
        // Nobody needs the news of what he has just bought.
        if (Payer is { } payer && dataToPurchase is { } thing && !thing.Available(payer) && thing.Buy(payer)) thing.SetShow(true);
    }

    protected override void Unfollow()
    {
        dataToPurchase?.OnChangedItem -= UpdateInfo;
        dataToPurchase?.DataPurchase?.OnChangedItem -= UpdateInfo;
        dataToPurchase?.DataPurchase?.OnChangedItem -= UpdateItemsOrders;
    }
}
