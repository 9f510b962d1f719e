namespace Varnok.LORRISH;

/// <summary>What the shop's screens know of an offer.</summary>
public interface IShopItemData
{
    DataBonusLorrish? Bonus { get; }
    ReferenceBonusGrade? Grade { get; }
    DataAction? Action { get; }
    Data Data { get; }
    DataTimeWarp? TimeWarp { get; }

    /// <summary>What the price is paid from.</summary>
    DataResource? Resource { get; }

    /// <summary>The crop on the plot of a bonus that belongs to one.</summary>
    DataPlant? Plant { get; }

    DataPurchase? Purchase { get; }
    string ResourceID { get; }

    /// <summary>A localization key.</summary>
    string Name { get; }

    ReferencePriceResource Price { get; }
    string ID { get; }
    bool EnoughMoney { get; }

    /// <summary>Whether it can be paid now and could not when this was last asked.</summary>
    bool JustGotMoney { get; }

    bool IsBonus { get; }
    bool IsAction { get; }
    bool IsTimeWarp { get; }
    bool IsPurchase { get; }
    string Icon { get; }

    /// <summary>Buys it, or asks first where it costs gems and is not <paramref name="confirmed"/>. Tells whether it was bought.</summary>
    bool Buy(IPayer payer, bool confirmed);
}

/// <summary>An offer of the shop: a bonus's next grade, an exchange, a time warp or a pack.</summary>
public class ShopItemData : IShopItemData
{
    private const string Money = "resources.money";
    private const string QuickSeeds = "actions.quickseeds";

    private bool _enoughMoneyPrevious;

    public ShopItemData(DataBonusLorrish bonus, ReferenceBonusGrade grade)
        : this(bonus, bonus.Reference!.name, grade.price, $"{bonus.ReferenceId}_{grade.Id}")
    {
        Bonus = bonus;
        Grade = grade;
        ResourceID = grade.price.resourceId;
        if (bonus.Reference.SlotAttachment) Plant = DataLorrish.Current.Slots.GetItem<DataSlotLorrish>($"slot.{bonus.Reference.slotGroup}")?.DataPlant;
        _enoughMoneyPrevious = EnoughMoney;
    }

    public ShopItemData(DataAction action) : this(action, action.Reference!.name, action.Reference.price, "action_" + action.ReferenceId)
    {
        Action = action;
        _enoughMoneyPrevious = EnoughMoney;
    }

    public ShopItemData(DataTimeWarp warp) : this(warp, warp.Reference!.name, warp.Reference.price, "timeWarp_" + warp.ReferenceId)
    {
        TimeWarp = warp;
        _enoughMoneyPrevious = EnoughMoney;
    }

    public ShopItemData(DataPurchase purchase)
        : this(purchase, purchase.Reference!.name, new ReferencePriceResource(ReferenceType.Resources, Money, purchase.Reference.baseCost), "purchase_" + purchase.ReferenceId) =>
        Purchase = purchase;

    private ShopItemData(Data data, string name, ReferencePriceResource price, string id)
    {
        Data = data;
        Name = name;
        Price = price;
        ID = id;
        if (price.resourceId != Money) Resource = DataLorrish.Current.Resource(price.resourceId);
    }

    public DataBonusLorrish? Bonus { get; }
    public ReferenceBonusGrade? Grade { get; }
    public DataAction? Action { get; }
    public Data Data { get; }
    public DataTimeWarp? TimeWarp { get; }
    public DataResource? Resource { get; }
    public DataPlant? Plant { get; }
    public DataPurchase? Purchase { get; }
    public string ResourceID { get; } = "";
    public string Name { get; }
    public ReferencePriceResource Price { get; }
    public string ID { get; }

    public bool EnoughMoney => Price.amount <= Resource?.Value && HasWorth;

    public bool JustGotMoney
    {
        get
        {
            var before = _enoughMoneyPrevious;
            _enoughMoneyPrevious = EnoughMoney;
            return _enoughMoneyPrevious && !before;
        }
    }

    public bool IsBonus => Bonus != null;
    public bool IsAction => Action != null;
    public bool IsTimeWarp => TimeWarp != null;
    public bool IsPurchase => Purchase != null;

    public string Icon => (Data.Reference as ReferenceIcon)?.icon is { Length: > 0 } icon ? icon : Plant?.Reference?.icon ?? "";

    /// <summary>Seeds that nobody would get and hours in which nothing grows by itself are not sold.</summary>
    private bool HasWorth =>
        IsTimeWarp ? DataLorrish.Current.Slots.EarningPerSecond > 0 : Action?.ReferenceId != QuickSeeds || DataLorrish.Current.CalculateSeeds() >= 1;

    public bool Buy(IPayer payer, bool confirmed)
    {
        if (!confirmed && Resource?.ReferenceId == "resources.gems")
        {
            Pages.Open(Page.PurchaseConfirm, Page.Shop, this);
            return false;
        }

        if (!Take(payer)) return false;
        if (Resource == null) return true;
        // A time warp tells itself what it has brought.
        if (!IsTimeWarp) ExtensionsBase.Reaction(StaticType.UI, Message.NewPopup, PopupType.Purchase, Resource.ReferenceId);
        var counter = Resource.ReferenceId switch
        {
            "resources.gold" => "resources.shopGold",
            "resources.seeds" => "resources.shopSeeds",
            _ => null,
        };
        if (counter != null) DataLorrish.Current.Resource(counter).Increment(1);
        return true;
    }

    private bool Take(IPayer payer)
    {
        if (Bonus != null) return Bonus.Buy(payer);
        if (TimeWarp != null) return HasWorth && TimeWarp.Buy(payer);
        if (Purchase != null) return Purchase.Take(payer);
        if (Action!.ReferenceId != QuickSeeds) return Action.Buy(payer);
        var seeds = Math.Floor(DataLorrish.Current.CalculateSeeds());
        Action.Reference!.reward.amount = seeds;
        if (seeds < 1 || !Action.Buy(payer)) return false;
        DataLorrish.Current.SeedsTotal.Increment(seeds);
        return true;
    }
}
