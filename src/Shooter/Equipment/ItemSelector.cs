using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>
/// A slot of the player's equipment. A click asks for something to put into it; the next thing that is chosen or bought
/// goes there.
/// </summary>
public class ItemSelector : UISender, IUIItem, ISubscriber
{
    private const int Nothing = -1;

    public Image? itemIcon;
    public Text? indexTitle;
    public Text? itemTitle;
    public WeaponBars? bars;
    public ItemShopType itemType;
    public WeaponSlot slot;

    /// <summary>The place in the line of weapons.</summary>
    public int slotID = -1;

    public SceneObject? lockElement;
    public SceneObject? selectionBorder;
    public bool allowEmptyElements;

    /// <summary>A place in the line of weapons, not a slot of the profile.</summary>
    public bool isStacked;

    public Button? button;

    private ShopEntity? _currentEntity;
    private bool _isActiveSelection;

    public UIItemType ItemType => UIItemType.ItemWindowSelectItem;

    private static EntitiesContainer? Entities => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities);

    private static IStackController? Stack => ExtensionsBase.Instance<IStackController>(StaticType.StackController);

    private int Held => (isStacked ? Stack?.GetWeaponID(slotID) : ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.GetWeaponIdInSlot(slot)) ?? Nothing;

    /// <summary>Nobody sees a weapon behind an empty place in the line.</summary>
    private bool IsLocked => isStacked && Enumerable.Range(0, Math.Max(slotID, 0)).Any(static place => Stack?.GetWeaponID(place) is null or Nothing);

    public void Initialize(params object?[] parameters)
    {
        slotID = parameters.Int();
        itemType = parameters.Get<ItemShopType>();
        slot = parameters.Get<WeaponSlot>();
        allowEmptyElements = parameters.Get<bool>();
        isStacked = parameters.Get<bool>(1);
        indexTitle?.Object.SetActive(parameters.Get<bool>(2));
    }

    public void DestroySelf() => Object.Destroy();

    public void OnClick()
    {
        Event(Message.SelectItem, MessageType.Request, itemType, slotID, allowEmptyElements, _currentEntity);
        Log.Info($"[WindowSelectItem] Clicked slot {slot} with item {_currentEntity?.Name}", this);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ItemChange when parameters.Get<ShopEntity>() is { } entity:
                if (_isActiveSelection && (entity.ItemShopType == ItemShopType.ItemEmpty || (entity.ItemShopType == itemType && entity.State == ItemShopState.Available)))
                    Put(entity);
                SetActive(false);
                break;
            case Message.CancelPage:
                SetActive(false);
                break;
            // The request may come from elsewhere, as from the character's own hat.
            case Message.SelectItem when parameters.Get<MessageType>() == MessageType.Request:
                SetActive(parameters.Get<ItemShopType>() == itemType && (!isStacked || parameters.Int() == slotID));
                break;
            // One place is marked: that under the pointer, or else the chosen one.
            case Message.HighlightItem:
                selectionBorder?.SetActive(parameters.Get<bool>() ? parameters.Get<WeaponSlot>() == slot : _isActiveSelection);
                break;
            case Message.SelectItem when _isActiveSelection && parameters.Get<MessageType>() == MessageType.Answer:
                Event(Message.ItemChange, parameters.Get<ShopEntity>(), slotID);
                break;
            // Profile and line of weapons have heard of it first.
            case Message.WeaponChase or Message.StackChange or Message.EntitySell or Message.TranslateAll:
                Read();
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        button ??= GetComponent<Button>();
        button?.Click += OnClick;
        indexTitle?.Value = (slotID + 1).ToString(CultureInfo.InvariantCulture);
        SetActive(false);
        Read();
    }

    private void SetActive(bool isActive)
    {
        _isActiveSelection = isActive;
        selectionBorder?.SetActive(isActive);
    }

    private void Put(ShopEntity entity)
    {
        _currentEntity?.Deselect();
        if (isStacked) Event(Message.DeselectSlot, slotID);
        entity.Select();
        Event(Message.WeaponChase, entity.ID, itemType, slot, slotID);
    }

    /// <summary>Shows what the slot holds. What was sold is no longer there, whatever an old record says.</summary>
    private void Read()
    {
        _currentEntity = Entities?.ShopEntities.Find(entity => entity.ID == Held && entity.State is ItemShopState.Selected or ItemShopState.Available);
        _currentEntity?.Select();
        if (_currentEntity != null) itemIcon.Show(ItemShop.Pictures + _currentEntity.Icon);
        itemTitle?.Value = (_currentEntity?.Title ?? "slot_empty").Translate();
        bars?.Tell(_currentEntity?.PrefabBattle ?? "");
        lockElement?.SetActive(IsLocked);
        button?.Interactable = !IsLocked;
        itemIcon?.Object.SetActive(!IsLocked && _currentEntity != null);
    }
}
