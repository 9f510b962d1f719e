using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Something in the shop: its picture, its price, and what the player has of it.</summary>
public class ItemShop : UISender, IUIItem
{
    public const string Pictures = "Textures/ShopItems/";

    private const float Gap = 12;

    public Text? title;
    public Image? icon;
    public SceneObject? iconLocked;
    public SceneObject? iconSelected;
    public SceneObject? iconBorder;
    public SceneObject? iconNewOpen;
    public Text? price;

    /// <summary>Shown where the money is short.</summary>
    public SceneObject? iconNonMoney;

    public SceneObject? iconBuy;
    public Button? buttonBuy;

    /// <summary>Shown on what is owned and not in use.</summary>
    public SceneObject? iconBought;

    public Text? level;

    /// <summary>Weapons only; of other things their words tell.</summary>
    public WeaponBars? bars;

    public Text? about;

    /// <summary>Seconds within which a second click makes a double click.</summary>
    public float doubleClickTime = 0.5f;

    private double _doubleClickUntil;

    public UIItemType ItemType => UIItemType.ItemShop;

    public ShopEntity Entity { get; private set; } = new();

    public void Initialize(params object?[] parameters)
    {
        Rect.AnchoredPosition = new Vector2((Width + Gap) * parameters.Int(), 0);
        Entity = parameters.Get<ShopEntity>() ?? Entity;
        title?.Value = Entity.Title.Translate();
        icon.Show(Pictures + Entity.Icon);
        about?.Value = bars?.Tell(Entity.PrefabBattle) == true ? "" : Entity.Description.Translate();
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        UpdateInfo();
    }

    public void DestroySelf() => Object.Destroy();

    public void UpdateInfo()
    {
        foreach (var mark in new[] { iconLocked, iconSelected, iconBought, iconNonMoney, iconBuy }) mark?.SetActive(false);
        buttonBuy?.Object.SetActive(false);
        price?.Value = "";
        iconNewOpen?.SetActive(Entity.IsNew);
        switch (Entity.State)
        {
            case ItemShopState.Locked:
                iconLocked?.SetActive(true);
                level?.Value = Entity.Level.ToString(CultureInfo.InvariantCulture);
                ShowPrice();
                break;
            case ItemShopState.Priced:
                ShowPrice();
                break;
            case ItemShopState.Selected:
                iconSelected?.SetActive(true);
                break;
            case ItemShopState.Available:
                price?.Value = "iSelect".Translate();
                iconBought?.SetActive(true);
                break;
        }
    }

    public void SetCurrentBorder(bool isCurrent) => iconBorder?.SetActive(isCurrent);

    public void OnClick()
    {
        var isDouble = World.Time.Now < _doubleClickUntil;
        _doubleClickUntil = isDouble ? 0 : World.Time.Now + doubleClickTime;
        if (isDouble) Event(Message.ItemDoubleClick, this);
        Event(Message.ItemShopClick, this);
    }

    public void Buy() => Event(Message.ItemShopBuy, this);

    public void Select() => Event(Message.ItemShopSelect, this);

    private void ShowPrice()
    {
        var isAffordable = Entity.IsBuyAvailable();
        buttonBuy?.Object.SetActive(true);
        buttonBuy?.Interactable = isAffordable;
        price?.Value = WindowAccountInfo.GetMoneyFormat(Entity.Cost.ToString(), DeviceText.GroupSeparator);
        iconBuy?.SetActive(isAffordable);
        iconNonMoney?.SetActive(!isAffordable);
    }
}
