using System.Numerics;

namespace Varnok.LORRISH;

/// <summary>Times, chances and amounts of the whole game. A table without rows.</summary>
public class ReferenceLorrish : ReferenceCollection
{
    /// <summary>Seconds away after which the game greets with what the garden has earned.</summary>
    public long idleResultWindowDeltaTime = 3600;

    public RequirementTimeResource timeMarketOpens = new();
    public RequirementTimeResource timeDailyDouble = new();
    public RequirementTimeResource timeRateUs = new();

    /// <summary>Grows with every step of the reward chain; its seconds are saved with the player's season.</summary>
    public RequirementTimeResource timeChainAds = new();

    public RequirementTimeResource timeQuest1 = new();
    public RequirementTimeResource timeQuest2 = new();
    public RequirementTimeResource timeQuest3 = new();
    public ReferencePriceAds marketPrice = new();
    public ReferencePriceAds dailyDoublePrice = new();
    public ReferencePriceAds siloDoublePrice = new();

    /// <summary>Seconds that each step adds to the reward chain.</summary>
    public long chainAdsAddition = 10800;

    /// <summary>Planted plots from which on the market lets a season end.</summary>
    public long marketOpensAt = 6;

    public double expChanceDelta = 0.1f;
    public double boxChanceDelta = 0.001f;

    /// <summary>The first seed of a season asks for this gold and <see cref="seedsFirst"/>, each further one for <see cref="seedsDelta"/> more than the one before.</summary>
    public double seedsStartSum = 1e9;

    public double seedsDelta = 1e8;
    public double seedsFirst = 1e8;

    /// <summary>What the garden's picture measures.</summary>
    public Vector2 backgroundSize;

    public ReferenceLorrish() => type = ReferenceType.Lorrish;

    public override List<IReference> Items => [];
}
