using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A button over a part of the character that leads to what can be worn there.</summary>
public class ButtonContext : ItemContext, IUIItem, IButtonContext
{
    public Image? image;

    private ItemShopType _itemType;
    private WeaponSlot _slot;

    public UIItemType ItemType => UIItemType.ItemLoginContext;

    private int ItemId => ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.GetWeaponIdInSlot(_slot) ?? -1;

    public void Initialize(params object?[] parameters)
    {
        SetTarget(parameters.Get<Transform>());
        // The lobby's camera follows nobody and is no service.
        mainCamera = World.Find<Camera>();
        if (parameters.Get<Sprite>() is { } icon) image?.Sprite = icon;
        (_itemType, _slot) = (parameters.Get<ItemShopType>(), parameters.Get<WeaponSlot>());
    }

    /// <summary>Asks for the choice of what fits here, beginning with what is worn.</summary>
    public void Click()
    {
        var worn = ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.ShopEntities.Find(entity => entity.ID == ItemId);
        ExtensionsBase.Reaction(StaticType.UI, Message.SelectItem, MessageType.Request, _itemType, 0, true, worn);
    }

    public void OnHover() => ExtensionsBase.Reaction(StaticType.UI, Message.HighlightItem, _slot, true);

    public void OffHover() => ExtensionsBase.Reaction(StaticType.UI, Message.HighlightItem, _slot, false);

    public void DestroySelf() => Object.Destroy();
}
