/*
 * Runs a shop for one table and group. AfterShow creates the cards, sorts them and selects the
 * current thing; the selection comes back as an ItemClick message to Reaction, which sets the
 * thing to purchase and fills the details. Purchases go through OnPurchaseMoneyClick, and the
 * followed data then refreshes details and order. The cards live in _items and are reused each
 * time the window is shown.
 */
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

    [ContentKey("sound")]
    public int soundBought = -1;

    /// <summary>
    /// Cards by the Id of their thing, which links the sorted data to what is on the screen.
    /// </summary>
    private readonly Dictionary<string, ItemObjectHaslow> _items = [];
    private ItemSkinInformer? _skinInformer;
    private DataObjectsHaslow? _dataObjects;
    private DataObjectHaslow? _dataToPurchase;
    private ItemPriceView? _itemPrice;

    /// <summary>
    /// Built anew on each read, so it reflects the data of the moment; things not meant to be drawn
    /// are left out.
    /// </summary>
    private List<DataObjectHaslow> List => [.. (_dataObjects?.GetItems(group) ?? []).Where(static thing => thing.Draw)];

    public override void Init()
    {
        base.Init();
        _dataObjects = GetDatas<DataObjectsHaslow>(refType);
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
        if (_items.Count == 0 && root != null)
        {
            foreach (var thing in List)
                if (UIItemType.ItemObject.Create<ItemObjectHaslow>(root, thing, skinsToggleGroup) is { } item) _items[thing.Id] = item;
            if (_items.Count > 0) dragger?.ItemCount = _items.Count;
        }

        // Sorting comes before the selection, because SetItem below goes by the card's place among
        // its siblings.
        UpdateItemsOrders();
        if (List.Find(static thing => thing.IsCurrent) is not { } current || !_items.TryGetValue(current.Id, out var chosen)) return;
        // Raises the ItemClick that fills the details, so they need no separate call here.
        chosen.Select();
        dragger?.SetItem(chosen.Object.SiblingIndex);
    }

    public void SetupCurrentPurchase(DataObjectHaslow? thing)
    {
        // Drops what was followed for the previous thing, so that its changes no longer redraw the
        // details.
        Unfollow();
        _dataToPurchase = thing;
        Follow(thing, UpdateInfo);
        Follow(thing?.DataPurchase, UpdateInfo);
        Follow(thing?.DataPurchase, UpdateItemsOrders);
    }

    public void UpdateInfo()
    {
        if (_dataToPurchase is not { Reference: { } row } thing || Payer is not { } payer) return;
        skinNameText?.Value = row.Name.Translate();
        // The informer is created for the first thing and reused for later ones.
        if (_skinInformer.Exists()) _skinInformer.UpdateItem(thing);
        else if (skinInformerPlacer != null) _skinInformer = UIItemType.ItemSkinInformer.Create<ItemSkinInformer>(skinInformerPlacer, _dataObjects, thing);
        var isForSale = !thing.Available(payer) && row.CanBuy;
        purchaseButtonParent?.Object.SetActive(isForSale);
        buttonsParent?.Object.SetActive(isForSale);
        if (!isForSale) return;
        // The button remains visible to a player who cannot pay, but does not react.
        purchaseButtonMoney?.Interactable = row.priceResource.Check(payer);
        _itemPrice = ItemPriceView.Put(_itemPrice, UIItemType.ItemPriceView, priceParent, row.Price, purchaseButtonMoney);
        _itemPrice?.UpdateFonts();
    }

    /// <summary>What the player has comes first.</summary>
    public void UpdateItemsOrders()
    {
        if (Payer is not { } payer) return;
        var index = 0;
        // False sorts before true, so available things lead, each part by Order. An owned thing of
        // order 5 stands before a locked one of order 1. The index grows only for things with a
        // card, which leaves no gaps.
        foreach (var thing in List.OrderBy(thing => !thing.Available(payer)).ThenBy(static thing => thing.Reference?.Order))
            if (_items.TryGetValue(thing.Id, out var item)) item.Object.SiblingIndex = index++;
    }

    public void OnPurchaseMoneyClick()
    {
        // Nobody needs the news of what he has just bought.
        if (Payer is not { } payer || _dataToPurchase is not { } thing || thing.Available(payer) || !thing.Buy(payer)) return;
        thing.SetShow(true);
        Sounds?.Play(soundBought);
        (GameManager as GameManagerHaslow)?.Applaud();
    }
}
