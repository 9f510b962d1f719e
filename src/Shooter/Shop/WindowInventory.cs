/*
 * Shows goods as tiles, either the whole range or a choice for one pressed slot, and lets the
 * player mark, use or sell them. Reaction turns messages into changes of the slot fields, the
 * marked tile or the question flag. Fill rebuilds the tiles from the slot fields and ends in Mark,
 * which renews texts, sale button and numbers. Use and Ask carry out no trade themselves but send
 * messages on. The slot fields must be set before Fill, since it reads them.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>
/// The market: all goods side by side, or those that fit the slot that the player has pressed. What is marked shows its
/// numbers and can be sold.
/// </summary>
public class WindowInventory : Window
{
    /// <summary>What the goods hang below; it becomes as wide as they need.</summary>
    public RectTransform? root;

    public ScrollView? scroll;

    /// <summary>Leads from the goods for one slot back to all.</summary>
    public Button? allButton;

    public Text? title;
    public Text? about;
    public Transform? statsRoot;

    /// <summary>Numbers that tell a buyer nothing.</summary>
    public List<SettingName> skipSettings = [];

    public Button? sellButton;
    public Text? sellPrice;

    private readonly List<ItemShop> _items = [];
    private readonly List<IUIItem> _stats = [];

    /// <summary>What the pressed slot takes; empty for everything.</summary>
    private ItemShopType _wanted;

    /// <summary>
    /// Decides what Use sends: an answer to the slot's request, or an order to the shop. It stays
    /// true until ShowAll.
    /// </summary>
    private bool _hasSlot;
    private bool _allowsEmpty;
    private bool _isAsking;
    private ItemShop? _current;

    private static EntitiesContainer? Entities => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities);

    public override void Init()
    {
        base.Init();
        // The field is read at the press, not here, so the button offers whatever is marked at
        // that moment.
        sellButton.OnPress(() => Ask(ItemOperationType.Sell, _current));
        allButton.OnPress(() => Event(Message.CancelPage));
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.SelectItem when parameters.Get<MessageType>() == MessageType.Request:
                // What is empty need not be emptied.
                var isFilled = parameters.Get<ShopEntity>() is { ItemShopType: not ItemShopType.ItemEmpty };
                (_wanted, _allowsEmpty, _hasSlot) = (parameters.Get<ItemShopType>(), isFilled && parameters.Get<bool>(), true);
                // The slot fields are already set in both cases, because a page that has yet to
                // open fills itself in AfterShow.
                if (OnScreen) Fill(parameters.Get<ShopEntity>());
                else Pages.Open(Page.Inventory);
                break;
            // Whether the slot took it or not: the choice is over.
            case Message.CancelPage or Message.ItemChange when OnScreen && _hasSlot:
                // Comes before Fill, which would otherwise still filter by the old slot.
                ShowAll();
                // Fill destroys the present tiles, so the mark is handed over as an entity and
                // found again among the new ones.
                Fill(_current?.Entity);
                break;
            case Message.ItemShopClick:
                Mark(parameters.Get<ItemShop>());
                break;
            case Message.ItemShopBuy:
                Ask(ItemOperationType.Buy, parameters.Get<ItemShop>());
                break;
            case Message.ItemShopSelect or Message.ItemDoubleClick when parameters.Get<ItemShop>() is { Entity.State: ItemShopState.Available } item:
                Use(item);
                break;
            case Message.ItemShopOperation:
                // Use sends true and so leaves no question open, while the message from Ask
                // carries no bool. The flag changes nowhere else, not even when Escape sends the
                // cancel message.
                _isAsking = !parameters.Get<bool>();
                break;
            case Message.WeaponChase or Message.RefreshShopItemStats when OnScreen:
                Refresh();
                break;
        }
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Fill(null);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The lobby is made anew after each battle, which may have brought a rank.
        Event(Message.RefreshShopItemStats, MessageType.Request);
    }

    /// <summary>The back key answers the question first.</summary>
    protected override void OnFrame()
    {
        if (!_isAsking) base.OnFrame();
        else if (World.Input.KeyPressed(Key.Escape)) Event(Message.ItemShopOperationCancel);
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        // Has to precede ShowAll, which clears the flag that is tested here.
        if (_hasSlot) Event(Message.CancelPage);
        ShowAll();
    }

    private void ShowAll() => (_wanted, _allowsEmpty, _hasSlot) = (ItemShopType.ItemEmpty, false, false);

    private void Fill(ShopEntity? marked)
    {
        foreach (var item in _items) item.DestroySelf();
        _items.Clear();
        if (root == null || Entities is not { } entities) return;
        // With ItemEmpty as the wanted type the page decides what is shown, otherwise only the
        // exact type passes. Within one type the lower level comes first, and at equal level the
        // cheaper item.
        var goods = entities.ShopEntities
            .Where(entity => entity.IsAvailable && (_wanted == ItemShopType.ItemEmpty ? IsOnDisplay(entity) : entity.ItemShopType == _wanted))
            .OrderBy(static entity => entity.ItemShopType).ThenBy(static entity => entity.Level).ThenBy(static entity => (int)entity.Cost).ToList();
        // Inserted after sorting, so that the empty choice leads the row whatever its level or
        // cost. With no entity to mark it is then also the first candidate for the mark.
        if (_allowsEmpty && entities.ShopEntities.Find(static entity => entity.ItemShopType == ItemShopType.ItemEmpty) is { } nothing) goods.Insert(0, nothing);
        foreach (var entity in goods)
            if (UIItemType.ItemShop.Create<ItemShop>(root, _items.Count, entity) is { } item) _items.Add(item);
        // The last tile's position plus its width: at 600 and 200 wide, the root becomes 800 wide.
        // An empty list keeps the former width.
        if (_items.Count > 0) root.SizeDelta = root.SizeDelta with { X = _items[^1].Rect.AnchoredPosition.X + _items[^1].Width };
        allButton?.Object.SetActive(_hasSlot);
        // In the wardrobe only what the character wears looks chosen.
        Mark(_items.Find(item => item.Entity == marked) ?? (UI?.CurrentPage == Page.CloakRoom ? null : _items.FirstOrDefault()));
        // Maps the marked index to 0 to 1: index 2 of 5 tiles gives 2 / 4 = 0.5. A single tile
        // would divide by zero and therefore gets 0.
        scroll?.HorizontalPosition = _current != null && _items.Count > 1 ? (float)_items.IndexOf(_current) / (_items.Count - 1) : 0;
    }

    /// <summary>Among the clothes one sees no weapons.</summary>
    private static bool IsOnDisplay(ShopEntity entity) => UI?.CurrentPage != Page.CloakRoom || entity.Group == ItemGroup.Items;

    private void Refresh()
    {
        foreach (var item in _items) item.UpdateInfo();
        ShowSale();
    }

    private void Mark(ItemShop? item)
    {
        // The old border goes before the new one comes, so marking the same tile twice leaves it
        // with its border.
        _current?.SetCurrentBorder(false);
        _current = item;
        item?.SetCurrentBorder(true);
        item?.Entity.IsNew = false;
        item?.UpdateInfo();
        title?.Value = (item?.Entity.Title ?? "menu_wardrobe").Translate();
        about?.Value = (item?.Entity.Description ?? "wardrobe_text").Translate();
        ShowSale();
        ShowStats(item?.Entity);
    }

    private void ShowSale()
    {
        // False when nothing is marked, which is why the price below can rely on a current tile.
        // Goods with a sale price of 0 get no button.
        var isOwned = _current?.Entity is { State: ItemShopState.Available or ItemShopState.Selected, SalePrice: > 0 };
        sellButton?.Object.SetActive(isOwned);
        if (isOwned) sellPrice?.Value = "shop_sell".Translate().Format(WindowAccountInfo.GetMoneyFormat($"{_current!.Entity.SalePrice}", DeviceText.GroupSeparator));
    }

    private void ShowStats(ShopEntity? entity)
    {
        foreach (var line in _stats) line.DestroySelf();
        _stats.Clear();
        if (statsRoot == null || entity == null) return;
        // The entity's own numbers win. Only if it has none and names a battle prefab is the
        // weapon storage asked, and if that finds nothing the list stays empty.
        var settings = entity.Settings.Count > 0 || entity.PrefabBattle.Length == 0 ? entity.Settings : ExtensionsBase.Instance<IWeaponStorage>(StaticType.WeaponStorage)?.GetSettings(entity.PrefabBattle)?.Settings;
        foreach (var row in settings?.List ?? [])
            if (!skipSettings.Contains(row.settingName) && UIItemType.ItemSetting.Create(statsRoot, _stats.Count, row.settingName, row.value) is { } line) _stats.Add(line);
    }

    /// <summary>Puts it into the pressed slot; without one the shop finds the place.</summary>
    private void Use(ItemShop item)
    {
        Mark(item);
        if (_hasSlot) Event(Message.SelectItem, MessageType.Answer, item.Entity, true);
        else Event(Message.ItemShopOperation, true, true, item.Entity, ItemOperationType.Set);
    }

    private void Ask(ItemOperationType operation, ItemShop? item)
    {
        if (item?.Entity is not { } entity) return;
        Mark(item);
        // Sell gives "shop_sell", from which the keys "shop_sell_title" and "shop_sell_text"
        // follow. Invariant lower case keeps the keys the same in every system language.
        var key = $"shop_{operation}".ToLowerInvariant();
        var price = operation == ItemOperationType.Sell ? entity.SalePrice : (int)entity.Cost;
        var text = $"{key}_text".Translate().Format(entity.Title.Translate(), WindowAccountInfo.GetMoneyFormat($"{price}", DeviceText.GroupSeparator));
        Event(Message.ItemShopOperation, $"{key}_title".Translate(), text, operation, entity);
    }
}
