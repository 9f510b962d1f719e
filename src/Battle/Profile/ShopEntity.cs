using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Something that is sold to the player of a shooter: a file in "Entities/Shop". What he has of it is a preference, written
/// with each change. A thing without a price in credits is neither bought nor sold.
/// </summary>
public class ShopEntity : IEntity, IPrefabEntity
{
    private const float SaleShare = 0.8f;

    public bool isAvailable = true;
    public string title = "";
    public string description = "";
    public int id;

    /// <summary>The rank from which it can be bought.</summary>
    public int level = -1;

    public string icon = "";
    public UIItemType itemType = UIItemType.ItemShop;
    public string prefabBase = "";
    public string prefabBattle = "";
    public Settings settings = new();
    public ItemShopType itemShopType;
    public Cost cost = new();
    public ItemShopState defaultState;
    public ItemGroup group = ItemGroup.Weapons;
    public WeaponSlot slot = WeaponSlot.Empty;

    private ItemShopState _state;
    private ItemShopState _lastState = ItemShopState.Priced;
    private bool _isLoaded;

    public bool IsAvailable => isAvailable;
    public string Title => title;
    public int Level => level;
    public Cost Cost => cost;
    public Settings Settings => settings;
    public ItemShopType ItemShopType => itemShopType;
    public ItemGroup Group => group;
    public WeaponSlot Slot => slot;
    public UIItemType ItemType => itemType;
    public int ID => id;
    public string Name => title;
    public string Description => description;
    public string Icon => icon;
    public string Subfolder => "Items";
    public string PrefabBase => prefabBase;
    public string PrefabBattle => prefabBattle;

    /// <summary>It can be bought since the last look.</summary>
    public bool IsNew { get; set; }

    public ItemShopState State
    {
        get
        {
            Load();
            return _state;
        }

        set
        {
            Load();
            (_lastState, _state) = (_state, value);
            KeyOf(value).Save();
        }
    }

    private static IProfile? Profile => ExtensionsBase.Instance<IProfile>(StaticType.Profile);

    private int Price => cost;

    /// <summary>What the player gets for it.</summary>
    public int SalePrice => (int)(Price * SaleShare);

    public bool IsBuyAvailable() => State == ItemShopState.Priced && Price >= 0 && Profile?.Credits >= Price;

    public void Buy()
    {
        if (!IsBuyAvailable())
        {
            Log.Info($"[Shop Entity] {title.Translate()} come to Buy with non priced state!");
            return;
        }

        Profile!.Credits -= Price;
        State = ItemShopState.Available;
    }

    public void Sell()
    {
        if (State is not (ItemShopState.Available or ItemShopState.Selected) || Price < 0 || Profile is not { } profile)
        {
            Log.Info($"[Shop Entity] {title.Translate()} come to Sell with non priced state!");
            return;
        }

        profile.Credits = (int)Math.Min(int.MaxValue, profile.Credits + (long)SalePrice);
        State = ItemShopState.Priced;
    }

    public void Unlock() => Change(ItemShopState.Locked, ItemShopState.Priced);

    public void Select()
    {
        if (itemShopType != ItemShopType.ItemEmpty) Change(ItemShopState.Available, ItemShopState.Selected);
    }

    public void Deselect() => Change(ItemShopState.Selected, ItemShopState.Available);

    /// <summary>A rank that is high enough puts it on sale.</summary>
    public void SetEntityStatus()
    {
        if (State is not (ItemShopState.Available or ItemShopState.Selected) && (VelmoreBase.RankSystem?.Current?.Level ?? 0) >= level)
        {
            IsNew |= _lastState == ItemShopState.Locked;
            State = ItemShopState.Priced;
        }

        _lastState = _state;
    }

    private void Change(ItemShopState from, ItemShopState to)
    {
        if (State == from) State = to;
    }

    private SaveInt KeyOf(ItemShopState value)
    {
        var key = new SaveInt(SaveKey.ItemShop, id);
        key.SetDepth(new SaveInt(SaveKey.Status, (int)value));
        return key;
    }

    private void Load()
    {
        if (_isLoaded) return;
        _isLoaded = true;
        _state = (ItemShopState)KeyOf(defaultState).Load((int)defaultState);
        var isOwned = _state is ItemShopState.Selected or ItemShopState.Available;
        // The line of weapons knows best what is in use.
        if (isOwned && itemShopType == ItemShopType.ItemPrimary && ExtensionsBase.Instance<IStackController>(StaticType.StackController)?.GetSlotID(id) >= 0)
            _state = ItemShopState.Selected;
        // Who closed the game right after his new rank still hears what it opens.
        _lastState = _state;
    }
}
