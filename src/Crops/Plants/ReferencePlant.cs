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
}
