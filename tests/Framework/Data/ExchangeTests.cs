/*
 * Buys exchanges, loot boxes, time warps and seasons with a purse of 25 gold, and compares what
 * was paid with what was received. The constructor fills one table for each kind, starts the
 * player and then adds the store, whose End method finishes an advertisement. The exchange, the
 * wheel and the warp each cost 10 gold, so the purse pays for two purchases. The nested profile
 * holds the matching collections and a fixed income, from which the time warp is paid.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

/// <summary>Exchanges, loot boxes, time warps and seasons: what is bought around the game itself.</summary>
public sealed class ExchangeTests : IDisposable
{
    private const int Hour = 3600;

    private readonly Player _player = new(profile: () => new Profile());
    private readonly StoreFront _store;

    public ExchangeTests()
    {
        var tables = _player.Tables;
        tables[ReferenceType.Actions] = new ReferenceActions
        {
            items = [Exchange("points", "points"), Exchange("broken", "nothing")],
        };
        tables[ReferenceType.LootBox] = new ReferenceLootBoxes
        {
            items = [new()
            {
                // The wheel can be opened for gold or for an advertisement; openings of the second
                // kind come back with the hourly timer.
                id = "wheel", price = Cost(10), adsPrice = new() { id = "ads", resourceId = "ads" }, resourceTimer = new(Hour) { timeResource = "spins" },
                rewards = new() { items = [new() { id = "prize" }] },
            }],
        };
        tables[ReferenceType.TimeWarps] = new ReferenceTimeWarps
        {
            items = [new() { id = "hour", price = Cost(10), reward = new() { resourceId = "points", seconds = Hour, referenceType = ReferenceType.Effects } }],
        };
        // Summer alone names a purchase, so it stays locked until that purchase, 'offer', gives it
        // as a reward.
        tables[ReferenceType.Seasons] = new ReferenceSeasons
        {
            items = [new() { id = "spring", isDefault = true, galleryId = 1 }, new() { id = "summer", galleryId = 2, purchaseId = "offer" }, new() { id = "autumn", galleryId = 3 }],
        };
        _player.WithResource("gold", 25).WithResource("points", 0).WithResource("ads", 0).WithResource("spins", 0)
            .With(new ReferencePurchase { id = "offer", rewards = new() { items = [new(ReferenceType.Seasons, "summer", 1)] } }).Start();
        _store = new SceneObject("store").AddComponent<StoreFront>();
    }

    private ProfileBase Payer => _player.Profile;

    private double Gold => _player.Resource("gold").Value;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void AnExchangeGivesForWhatItTakes()
    {
        bool Buy(string id) => _player.Record<DataAction>(ReferenceType.Actions, id).Buy(Payer);
        // Gold goes 25, 15, 15, 5: 'broken' gives a resource that does not exist, so it is refused
        // before anything is taken, and the last exchange lacks 5 gold. Two successes at 2 points
        // each make 4.
        Assert.Equal([true, false, true, false], [Buy("points"), Buy("broken"), Buy("points"), Buy("points")]);
        Assert.Equal((5, 4), (Gold, _player.Resource("points").Value));
    }

    [Fact]
    public void OpeningsForAdvertisementsAreSavedUpAndKept()
    {
        // The record is looked up on each use, so after the restart the checks read the loaded
        // record and not the old one.
        DataLootBox Wheel() => _player.Record<DataLootBox>(ReferenceType.LootBox, "wheel");
        Assert.Equal(3, Wheel().GetCount(Payer));
        var outcomes = new List<bool>();
        // Buy returns true although the advertisement is then broken off; how it ended reaches the
        // callback, as false, and the opening is not used up.
        Assert.True(Wheel().Buy(Payer, ads: true, outcomes.Add));
        _store.End(watched: false);
        Assert.Equal(3, Wheel().GetCount(Payer));
        for (var i = 0; i < 3; i++)
        {
            _player.Host.Sleep(TimeSpan.FromSeconds(20));
            Wheel().Buy(Payer, ads: true, outcomes.Add);
            _store.End(watched: true);
        }

        Assert.Equal([false, true, true, true], outcomes);
        // The three saved openings are spent, so an advertisement is refused while gold still
        // works and leaves 15.
        Assert.False(Wheel().Buy(Payer, ads: true));
        Assert.True(Wheel().Buy(Payer, ads: false));
        Assert.Equal((15, "prize"), (Gold, Wheel().GetReward()!.Id));

        var changes = 0;
        Wheel().OnChangedItem += () => changes++;
        _player.Host.Sleep(TimeSpan.FromSeconds(2.4 * Hour));
        // About 2.4 hours give back two openings, as a part of an hour does not count. Nobody is
        // told of a change while the host only sleeps.
        Assert.Equal((2, 0), (Wheel().GetCount(Payer), changes));
        _player.Host.Run(11);
        _player.Restart();
        Assert.Equal(2, Wheel().GetCount(Payer));
        // Finished openings are counted by the way they were paid; the advertisement broken off
        // and the refused one are missing from the 3.
        Assert.Equal([("ads", 3), ("price", 1)], Wheel().Boughts.Select(bought => (bought.Key, bought.Value)));
    }

    [Fact]
    public void ATimeWarpPaysTheIncomeOfItsTime()
    {
        var warp = _player.Record<DataTimeWarp>(ReferenceType.TimeWarps, "hour");
        Assert.Equal([true, true, false], [warp.Buy(Payer), warp.Buy(Payer), warp.Buy(Payer)]);
        // Each warp pays 3600 seconds at 10 points a second, so two give 72000; the third fails
        // with 5 gold left.
        Assert.Equal((2, 5, 2 * 10 * Hour), (warp.Count, Gold, _player.Resource("points").Value));
    }

    [Fact]
    public void OneSeasonIsCurrentAndOthersAreUnlocked()
    {
        var seasons = Payer.GetDatas<DataSeasons>(ReferenceType.Seasons)!;
        IEnumerable<bool> Available() => seasons.Items.Cast<DataSeason>().Select(season => season.Available(Payer));
        Assert.Equal([true, false, true], Available());
        // Seasons are chosen by galleryId, so 2 means summer; it is still locked and spring stays
        // current.
        seasons.TrySetCurrent(2);
        Assert.Equal("spring", seasons.Current!.ReferenceId);
        // Final hands out the rewards of the purchase directly, without going through the store.
        _player.Record<DataPurchase>(ReferenceType.Purchases, "offer").Final(Payer);
        Assert.Equal([true, true, true], Available());
        seasons.TrySetCurrent(2);
        Assert.Equal(["summer"], seasons.Items.Cast<DataSeason>().Where(season => season.Current).Select(season => season.ReferenceId));
        Assert.Null(seasons.GetRandom([.. seasons.Items.Cast<DataSeason>()]));
    }

    private static ReferenceAction Exchange(string id, string gives) =>
        new() { id = id, price = Cost(10), reward = new(ReferenceType.Resources, gives, 2) };

    private static ReferencePriceResource Cost(double amount) => new(ReferenceType.Resources, "gold", amount) { id = "price", category = "test" };

    private sealed class Profile : ProfileBase
    {
        private readonly DataActions _actions = new();
        private readonly DataLootBoxes _boxes = new();
        private readonly DataTimeWarps _warps = new();
        private readonly DataSeasons _seasons = new();
        private readonly Income _income = new();

        protected override List<(string Key, DataCollection Collection)> GetCollections() =>
            [.. base.GetCollections(), ("actions", _actions), ("boxes", _boxes), ("warps", _warps), ("seasons", _seasons), ("income", _income)];
    }

    /// <summary>
    /// Its type, Effects, is the one that the warp's reward names as referenceType; that link makes
    /// 10 the rate of pay.
    /// </summary>
    private sealed class Income : DataCollection
    {
        public override ReferenceType ReferenceType => ReferenceType.Effects;
        public override double EarningPerSecond => 10;
    }
}
