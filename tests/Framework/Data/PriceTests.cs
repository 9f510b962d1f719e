/*
 * Checks what prices cost and when they can be paid, from single amounts and growing prices to
 * bundles and advertisements. A started Player holds the resources and the "bought" counter, while
 * StoreFront collects the reported events and ends an advertisement when a test tells it to. xUnit
 * makes a new instance for each test case, so each begins with 100 gold and a counter of 2. The
 * price rows are built in memory, and their effect is read back from the player's resources.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class PriceTests : IDisposable
{
    private readonly Player _player = new Player()
        .WithResource("resources.gold", 100).WithResource("resources.ads", 0).WithResource("stamp", 0)
        .With(new ReferenceLong { id = "bought", defaultValue = 2 })
        .Start();

    private readonly StoreFront _store = new SceneObject("store").AddComponent<StoreFront>();

    private ProfileBase Payer => _player.Profile;

    private double Gold => _player.Resource("resources.gold").Value;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void APriceIsTakenOnceAndReported()
    {
        // The third argument does not multiply the cost: 100 gold falls to 0 and the event reports
        // 100.
        Assert.True(Cost(100).Pay(Payer, null, 3));
        Assert.Equal(0, Gold);
        var (name, data) = Assert.Single(_store.Events);
        Assert.Equal(("soft_currency", "test", "row", 100.0), (name, data["category"], data["item_id"], data["value"]));

        // With no gold left the payment is refused, and a refusal neither touches the gold nor
        // adds an event.
        Assert.False(Cost(1).Pay(Payer));
        Assert.Equal((0, 1), (Gold, _store.Events.Count));
    }

    /// <summary>
    /// Midpoints go to the even neighbour: 2.5 becomes 2, 3.5 becomes 4, and 1.25 at one place
    /// becomes 1.2.
    /// </summary>
    [Theory]
    [InlineData(2.5, 0, 2)]
    [InlineData(3.5, 0, 4)]
    [InlineData(1.25, 1, 1.2)]
    public void AnAmountIsRounded(double amount, int places, double cost)
    {
        var price = Cost(amount);
        price.round = places;
        Assert.Equal(cost, price.GetAmount(Payer));
    }

    [Fact]
    public void APriceGrowsWithWhatWasBought()
    {
        var price = new ReferencePriceGeometryProgression
        {
            resourceId = "resources.gold", amount = 10, q = 1.5, dependenceReferenceType = ReferenceType.Longs, dependenceReferenceId = "bought",
        };
        // With 2 bought, the next one costs 10 * 1.5^2 = 22.5, rounded to 22; two cost 22.5 +
        // 33.75 = 56.25, so 56. A third would bring the sum to about 107, above the 100 gold,
        // hence a maximum of 2.
        Assert.Equal((0, 22, 56), (price.GetAmount(Payer, 0), price.GetAmount(Payer), price.GetAmount(Payer, 2)));
        Assert.Equal((2, true, false), (price.GetMaximumCount(Payer), price.Check(Payer, 2), price.Check(Payer, 3)));

        var table = new ReferencePriceTable { dependenceReferenceType = ReferenceType.Longs, dependenceReferenceId = "bought", amounts = [10, 20, 30] };
        var costs = new List<double>();
        // The counter is the index into amounts and is held inside the table: -1 reads the first
        // entry, 7 the last.
        foreach (var bought in new[] { -1, 0, 1, 2, 7 })
        {
            _player.Record<DataLong>(ReferenceType.Longs, "bought").Set(bought);
            costs.Add(table.GetAmount(Payer));
        }

        Assert.Equal([10, 10, 20, 30, 30], costs);
        table.amounts = [];
        Assert.Equal(0, table.GetAmount(Payer));
    }

    /// <summary>
    /// With q = 1 the sum of the steps has no growth to stop it, so the count needs a bound of its
    /// own.
    /// </summary>
    [Fact]
    public void APriceThatNeverGrowsStillEndsTheCount() =>
        Assert.InRange(new ReferencePriceGeometryProgression { resourceId = "resources.gold", q = 1 }.GetMaximumCount(Payer), 1, 1_000_000);

    [Fact]
    public void SeveralPricesArePaidTogetherOrNotAtAll()
    {
        // Each alone is affordable; the two are not.
        Assert.False(new ReferencePrices { items = [Cost(60), Cost(60)] }.Pay(Payer));
        // The second price fails here, and the 10 of the first must not be gone afterwards.
        Assert.False(new ReferencePrices { items = [Cost(10), Cost(1000), Cost(10)] }.Pay(Payer));
        Assert.Equal(100, Gold);
        Assert.True(new ReferencePrices { items = [Cost(60), Cost(40)] }.Pay(Payer));
        Assert.Equal(0, Gold);
        // An empty list counts as paid, even with 0 gold.
        Assert.True(new ReferencePrices().Pay(Payer));
    }

    [Fact]
    public void AnAdvertisementPaysAfterAPause()
    {
        var price = new ReferencePriceAds { resourceId = "resources.ads", amount = -1, requirement = new(60) { timeResource = "stamp" } };
        var outcomes = new List<bool>();
        // One that was broken off costs no pause.
        foreach (var watched in new[] { false, true })
        {
            // True means that the advertisement has begun; its outcome reaches the callback when
            // End is called.
            Assert.True(price.Pay(Payer, outcomes.Add));
            _store.End(watched);
        }

        // The pause of 60 seconds refuses at once, and the callback still hears false, the third
        // outcome.
        Assert.False(price.Pay(Payer, outcomes.Add));
        Assert.Equal([false, true, false], outcomes);
        Assert.Equal(2, _player.Resource("resources.ads").Value);

        _player.Host.Sleep(TimeSpan.FromSeconds(61));
        Assert.True(price.Check(Payer));
        _store.Available = false;
        Assert.False(price.Check(Payer));
    }

    [Theory]
    [InlineData("price.resource", typeof(ReferencePriceResource))]
    [InlineData("price.resources", typeof(ReferencePriceResource))]
    [InlineData("price.ads", typeof(ReferencePriceAds))]
    [InlineData("reward.slot", typeof(ReferenceRewardSlot))]
    [InlineData("reward.universal", typeof(ReferenceRewardUniversal))]
    [InlineData("price.resource.geometryProgression", null)]
    public void TheKindInAMapMakesTheRow(string kind, Type? type)
    {
        // For the unknown kind a valid map is used, so the null can come from the kind alone.
        var map = type == null ? Cost(5).Serialize() : ((ReferencePrice)Activator.CreateInstance(type)!).Serialize();
        map["priceType"] = kind;
        Assert.Equal(type, new ReferencePrices().CreateItem(map)?.GetType());
    }

    private static ReferencePriceResource Cost(double amount) => new(ReferenceType.Resources, "resources.gold", amount) { id = "row", category = "test" };
}
