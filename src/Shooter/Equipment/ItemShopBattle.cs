using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Something that the player has taken along: its picture and its name.</summary>
public class ItemShopBattle : UIBase, IUIItem
{
    public Image? icon;
    public Text? title;

    public UIItemType ItemType => UIItemType.ItemShopBattle;

    public void Initialize(params object?[] parameters)
    {
        if (parameters.Get<ShopEntity>() is not { } entity) return;
        icon.Show(ItemShop.Pictures + entity.Icon);
        title?.Value = entity.Title.Translate();
    }

    public void DestroySelf() => Object.Destroy();
}
