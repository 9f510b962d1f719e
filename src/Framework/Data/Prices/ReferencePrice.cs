using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A price row: names a player's record and an amount. Prices take it from the record, rewards (which are price rows too)
/// add it.
/// </summary>
public abstract class ReferencePrice : ReferenceIcon, IPrice
{
    public ReferenceType resourceType = ReferenceType.Resources;

    [ContentKey("row")]
    public string resourceId = "";

    public double amount;
    public string textLeft = "";

    [ContentKey("text")]
    public string textRight = "";

    public Color color = Color.White;

    /// <summary>What the analytics file the payment under; gold, gems and premium points need it.</summary>
    public string category = "";

    /// <summary>A permanent bonus that makes this cheaper.</summary>
    [ContentKey("row")]
    public string discountId = "";

    public int level;

    /// <summary>Decimal places that the amount keeps.</summary>
    public int round;

    private Data? _discount;
    private IReference? _referenceResource;

    protected ReferencePrice() => type = ReferenceType.Prices;

    protected ReferencePrice(ReferenceType resourceType, string resourceId, double amount) : this()
    {
        this.resourceType = resourceType;
        this.resourceId = resourceId;
        this.amount = amount;
    }

    public abstract string PriceType { get; }

    public virtual int Level => level;

    public virtual string TextRight
    {
        get => textRight.Translate();
        set => textRight = value;
    }

    public string TextLeft => textLeft;

    public ReferenceType ResourceType => resourceType;

    public string ResourceId => resourceId;

    public Color Color => color;

    /// <summary>The row's own icon, else that of what is paid.</summary>
    public override string Icon
    {
        get => icon.Length > 0 ? icon : (ReferenceResource as ReferenceIcon)?.Icon ?? "";
        set => icon = value;
    }

    /// <summary>The design row of what is paid.</summary>
    protected IReference? ReferenceResource =>
        _referenceResource ??= resourceId.Length > 0 ? ExtensionsBase.GetRef<IReference>(resourceType, resourceId) : null;

    public override string GetIcon(string type = "", string quality = "") =>
        (ReferenceResource as ReferenceIcon)?.GetIcon(type, quality) ?? "";

    public virtual string GetAmountString(IPayer payer) => GetAmount(payer).ToFormatNumber(3, 1, true);

    /// <summary>Takes back what a reward gave, where that is possible.</summary>
    public virtual void Return(IPayer payer) { }

    public virtual bool Pay(IPayer payer, Action<bool>? callback = null, long count = 1)
    {
        if (!Check(payer, count)) return false;
        Analitycs(payer);
        Do(payer, callback, count);
        return true;
    }

    public virtual List<IPrice> RewardResult(IPayer payer, Action<bool>? callback = null, long count = 1)
    {
        if (!Check(payer, count)) return [];
        return ReferenceResource switch
        {
            IPrice price => price.RewardResult(payer, callback, count),
            ReferenceTimeWarp { reward: { } income } => [income],
            _ => [new ReferenceRewardUniversal(resourceType, resourceId, GetAmount(payer, count))],
        };
    }

    public virtual long GetMaximumCount(IPayer payer) => 0;

    /// <summary>Reports a payment in gold, gems or premium points.</summary>
    public virtual void Analitycs(IPayer payer)
    {
        var name = resourceId switch
        {
            "resources.gold" => "soft_currency",
            "resources.gems" => "hard_currency",
            "resources.premium" => "upgrade_point_currency",
            _ => null,
        };
        if (name == null) return;
        if (category.Length == 0)
        {
            Log.Error($"Fix category! {Id}");
            return;
        }

        VelmoreBase.Analytics?.SendEvent(name, new Dictionary<string, object>
        {
            ["category"] = category,
            ["item_id"] = Id,
            ["value"] = GetAmount(payer),
        });
    }

    public virtual void Do(IPayer payer, Action<bool>? callback = null, long count = 1) =>
        FindOrReport(payer)?.Pay(this, payer, count);

    public virtual bool Check(IPayer payer, long count = 1) => true;

    /// <summary>The amount of one unit, discounted and rounded.</summary>
    public virtual double GetAmount(IPayer payer, long count = 1)
    {
        var cost = amount;
        if (discountId.Length > 0)
        {
            _discount ??= ExtensionsBase.GetDatas<DataCollection>(ReferenceType.PermatentBonuses)?.Dictionary.GetValueOrDefault(discountId);
            if (_discount != null) cost *= 1f - _discount.GetBonus(SettingName.Discount);
        }

        return ExtensionMethods.Round(cost, round);
    }

    /// <summary>The player's record that is paid, or null.</summary>
    public Data? FindRecord(IPayer payer) => payer.GetDatas<DataCollection>(resourceType)?.Dictionary.GetValueOrDefault(resourceId);

    /// <summary>How much of the amount the player has, up to 1.</summary>
    public float GetSavedShare(IPayer payer) =>
        GetAmount(payer) is > 0 and var cost ? (float)Math.Clamp((FindRecord(payer)?.AmountValue ?? 0) / cost, 0, 1) : 1;

    protected Data? FindOrReport(IPayer payer)
    {
        var record = FindRecord(payer);
        if (record == null) Log.Error($"Resource ID: {resourceId} was not found!");
        return record;
    }

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["priceType"] = PriceType;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        _discount = null;
        _referenceResource = null;
    }
}
