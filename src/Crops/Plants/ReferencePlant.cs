namespace Varnok.LORRISH;

/// <summary>A kind of crop, and how it looks and moves on a plot.</summary>
public class ReferencePlant : Reference
{
    public PlantType plantType;
    public SeedsImageDensity seedsDensity;
    public FenceType fenceType;
    public HarvestType harvestType;
    public SeedsImageAnimation seedsAnimation;

    /// <summary>A duration: larger is slower.</summary>
    public double seedsAnimationSpeed = 1;

    public double seedsAnimationPower = 1;

    /// <summary>Compare <see cref="PlantRarity"/>.</summary>
    public long rarity = 1;

    public double seedsScale = 1;

    /// <summary>The plot on which it grows.</summary>
    public long group;

    public bool setup;

    /// <summary>Stands in water and throws a softer shadow.</summary>
    public bool water;

    /// <summary>The parts with which a new player starts.</summary>
    public long unlockState;

    public int soundHarvest = -1;

    public ReferencePlant() { }

    public ReferencePlant(JsonMap? dictionary) => Deserealize(dictionary);

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["group"] = group;
        dictionary["rarity"] = rarity;
        dictionary["unlockState"] = unlockState;
        dictionary["seedsDensity"] = (long)seedsDensity;
        dictionary["seedsAnimation"] = (long)seedsAnimation;
        dictionary["seedsAnimationSpeed"] = seedsAnimationSpeed;
        dictionary["seedsAnimationPower"] = seedsAnimationPower;
        dictionary["fenceType"] = (long)fenceType;
        dictionary["harvestType"] = (long)harvestType;
        dictionary["soundHarvest"] = (long)soundHarvest;
        dictionary["seedsScale"] = seedsScale;
        dictionary["setup"] = setup;
        dictionary["water"] = water;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        group = dictionary.Extract<long>("group");
        rarity = dictionary.Extract<long>("rarity");
        unlockState = dictionary.Extract<long>("unlockState");
        seedsDensity = (SeedsImageDensity)dictionary.Extract<long>("seedsDensity");
        seedsAnimation = (SeedsImageAnimation)dictionary.Extract<long>("seedsAnimation");
        seedsAnimationSpeed = dictionary.Extract<double>("seedsAnimationSpeed");
        seedsAnimationPower = dictionary.Extract<double>("seedsAnimationPower");
        fenceType = (FenceType)dictionary.Extract<long>("fenceType");
        harvestType = (HarvestType)dictionary.Extract<long>("harvestType");
        soundHarvest = (int)dictionary.Extract<long>("soundHarvest");
        seedsScale = dictionary.Extract<double>("seedsScale");
        setup = dictionary.Extract<bool>("setup");
        water = dictionary.Extract<bool>("water");
    }
}
