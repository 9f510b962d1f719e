using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>One level of the ladder of ships: two units of a level merge into one of the next.</summary>
public class ReferenceUnit : Reference, IFilled
{
    private const string Category = "shop_units";
    private const string Placement = "getfreeunit";
    private const string LevelUpCooldown = "resources.timeUnitLevelUpAds";
    private const long LevelUpSeconds = 300;
    private const double LevelUpGems = 3;
    private const string Hidden = "hidden";

    /// <summary>Earning is gold per second, Speed how fast the ship sails.</summary>
    public Settings settings = new();

    public long level;

    /// <summary>The level that the paid upgrade gives. From level 2 on the next one, if nothing else is said.</summary>
    public long levelOnUpgrade;

    /// <summary>Grows with every unit of this level that is bought.</summary>
    public ReferencePriceGeometryProgression price = new();

    public ReferencePriceAds priceAds = new();
    public ReferencePriceAds priceLevelUpAds = new();
    public ReferencePriceResource priceInGems = new();
    public ReferencePriceResource priceLevelUpInGems = new();

    /// <summary>Paid for every merge that makes a unit of this level.</summary>
    public ReferenceRewardResource rewardOnCreate = new();

    /// <summary>Lists show the unit as a silhouette until this is met.</summary>
    public RequirementUnitLevel requirement = new();

    /// <summary>The unit costs gold while this is met,</summary>
    public RequirementUnitLevel requirementGoldPrice = new();

    /// <summary>and an advertisement while this is.</summary>
    public RequirementUnitLevelEqual requirementAdsPriceUnit = new();

    private ReferenceUnit? _nextUnit;
    private ReferenceUnit? _levelUpUnit;

    public Settings Settings => settings;
    public long Level => level;
    public long LevelOnAds => levelOnUpgrade;
    public ReferencePriceGeometryProgression Price => price;
    public ReferencePriceAds AdsPriceLevelUp => priceLevelUpAds;
    public ReferencePriceResource InGemsPriceLevelUp => priceLevelUpInGems;
    public ReferenceRewardResource RewardOnCreate => rewardOnCreate;
    public RequirementUnitLevel Requrement => requirement;
    public RequirementUnitLevel RequirementGold => requirementGoldPrice;
    public RequirementUnitLevelEqual RequirementAdsPriceUnit => requirementAdsPriceUnit;

    public string IconSlot => Icon;
    public string IconAction => Icon;
    public string IconHidden => GetIcon(Hidden);
    public string IconBack => Icon;

    /// <summary>A unit has two pictures, which serve at every size: itself, and the silhouette that "hidden" names.</summary>
    public override string GetIcon(string type = "", string quality = "") => base.GetIcon(type == Hidden ? type : "");

    /// <summary>What two of these merge into; nothing at the top of the ladder.</summary>
    public virtual ReferenceUnit? NextUnit =>
        _nextUnit ??= Find(level + 1, $"Next level not found: {Id}: {level + 1}");

    /// <summary>What the paid upgrade gives; nothing where there is none.</summary>
    public virtual ReferenceUnit? LevelUpUnit =>
        _levelUpUnit ??= Find(levelOnUpgrade, $"LevelUpUnit level not found: {Id}: {level}");

    /// <summary>What the shop asks for the unit now.</summary>
    public virtual IPrice GetPrice(IPayer payer)
    {
        if (requirementAdsPriceUnit.Check(payer) && priceAds.Check(payer)) return priceAds;
        return requirementGoldPrice.Check(payer) ? price : priceInGems;
    }

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["q"] = price.q;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        price.q = dictionary.Extract<double>("q");
    }

    /// <summary>Completes what follows from the id and the level, so that a row only says what is its own.</summary>
    public virtual void OnFilled()
    {
        name = Id + ".name";
        if (levelOnUpgrade == 0 && level >= 2) levelOnUpgrade = level + 1;
        var number = level.ToString(CultureInfo.InvariantCulture);
        if (!icon.Contains(number)) icon = "UI/Icons/Units/unit." + number;

        price.discountId = "permanentBonuses.unitsDiscount";
        price.dependenceReferenceType = ReferenceType.Units;
        price.dependenceReferenceId = Id;

        if (priceLevelUpAds.id.Length == 0)
        {
            priceLevelUpAds = priceAds.Clone();
            priceLevelUpAds.requirement = new RequirementTimeResource(LevelUpSeconds) { timeResource = LevelUpCooldown };
        }

        priceAds.placementId = priceLevelUpAds.placementId = Placement;
        NameCounter(priceAds);
        NameCounter(priceLevelUpAds);
        if (priceLevelUpInGems.resourceId.Length == 0)
        {
            priceLevelUpInGems.resourceType = ReferenceType.Resources;
            priceLevelUpInGems.resourceId = "resources.gems";
            priceLevelUpInGems.amount = LevelUpGems;
        }

        NamePrice(price, "price");
        NamePrice(priceAds, "priceAds");
        NamePrice(priceLevelUpAds, "priceLevelUpAds");
        NamePrice(priceInGems, "priceInGems");
        NamePrice(priceLevelUpInGems, "priceLevelUpInGems");
        rewardOnCreate.id = Id + ".rewardOnCreate";
        requirement.id = Id + ".requirement";
        requirementGoldPrice.id = Id + ".requirementGoldPrice";
        requirementAdsPriceUnit.id = Id + ".requirementAdsPriceUnit";
    }

    /// <summary>Every request for an advertisement adds one to its record.</summary>
    private static void NameCounter(ReferencePriceAds price)
    {
        price.amount = -1;
        if (price.resourceId.Length == 0) price.resourceId = "resources.ads";
    }

    private void NamePrice(ReferencePrice price, string part)
    {
        price.id = $"{Id}.{part}";
        price.category = Category;
    }

    private static ReferenceUnit? Find(long level, string missing)
    {
        var unit = ExtensionsBase.GetRefs<ReferenceUnits>(ReferenceType.Units)?.ItemsByLevel.GetValueOrDefault(level);
        if (unit == null) Log.Info(missing);
        return unit;
    }
}
