/*
 * Checks what rewards give: fixed amounts, earnings, random draws, places in a ranking, match
 * statistics and advertisements. Most tests pay a row built in memory to a player with 40 gold and
 * look at the gold, or just ask the row for its amount or choice. The profile has an extra
 * collection, Board, whose earning rate makes rewards by earnings predictable. StoreFront stands
 * by for advertisements, which a test ends as watched or broken off.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class RewardTests : IDisposable
{
    private readonly Board _board = new();
    private readonly Player _player;
    private readonly StoreFront _store;

    public RewardTests()
    {
        // Built in the constructor because the profile needs _board, and a field initializer
        // cannot use another instance field.
        _player = new Player(profile: () => new Profile(_board)).WithResource("gold", 40).Start();
        _store = new SceneObject("store").AddComponent<StoreFront>();
    }

    private ProfileBase Payer => _player.Profile;

    private double Gold => _player.Resource("gold").Value;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void ARewardAddsOrMultiplies()
    {
        new ReferenceRewardUniversal(ReferenceType.Resources, "gold", 2).Pay(Payer);
        Assert.Equal(42, Gold);
        new ReferenceRewardUniversal(ReferenceType.Resources, "gold", 3) { rewardType = RRUType.Multiplication }.Pay(Payer);
        Assert.Equal(126, Gold);
        new ReferenceRewardEarning { resourceId = "gold" }.Pay(Payer);
        // The board earns 2.5 a second, so the 36,000 gold added to 126 are the earnings of 14,400
        // seconds.
        Assert.Equal(36126, Gold);
        Assert.Empty(_player.Host.Errors);
        // A resource without a record is reported as an error, and Pay does not throw.
        new ReferenceRewardUniversal(ReferenceType.Resources, "pearls", 2).Pay(Payer);
        Assert.Equal(["Resource ID: pearls was not found!"], _player.Host.Errors);
    }

    [Fact]
    public void ChancesAreDrawnOneByOneOrAmongEachOther()
    {
        var rare = new ReferenceRewardRandom { id = "rare", resourceId = "gold", probability = 0, count = 3 };
        Assert.Empty(rare.RewardResult(Payer));
        // No probability is given, so all three draws succeed. Equal limits make the amount
        // certain, and it is shown as one number instead of a range.
        var sure = new ReferenceRewardRandom { id = "sure", resourceId = "gold", minAmount = 5, maxAmount = 5, count = 3 };
        Assert.Equal([5, 5, 5], sure.RewardResult(Payer).Select(reward => reward.GetAmount(Payer)));
        Assert.Equal("5", sure.GetAmountString(Payer));

        var table = new ReferenceRewardsRandom { items = [new() { probability = 1 }, new() { probability = 3 }], weight = true };
        // Weights 1 and 3 give the second item three quarters, about 1500 of 2000. The spread is
        // near 19, so a margin of 100 makes a chance failure very rare.
        Assert.InRange(Enumerable.Range(0, 2000).Count(_ => table.PaySimple(Payer) == 1), 1400, 1600);
        // The first item has no weight set and counts as 1, which leads to the same three
        // quarters.
        var prizes = new ReferenceRewardsWeight { items = [new() { id = "a" }, new() { id = "b", weight = 3 }] };
        Assert.InRange(Enumerable.Range(0, 2000).Count(_ => prizes.GetOne()!.Id == "b"), 1400, 1600);
        Assert.Null(new ReferenceRewardsWeight().GetOne());
    }

    [Fact]
    public void APlaceHasItsOwnRewardOrThatOfItsRange()
    {
        var table = new ReferenceRewardsPlace { items = [new() { id = "1", place = 1 }, new() { id = "2", place = 2 }, new() { id = "3", place = 3, maxPlace = 10 }] };
        // Without maxPlace a row serves its own place alone; the third covers 3 to 10, and 11
        // finds nothing.
        Assert.Equal(["1", "2", "3", "3", null], new long[] { 1, 2, 3, 7, 11 }.Select(place => table.GetByPlace(place)?.Id));
    }

    [Fact]
    public void AMatchIsPaidByItsStatistics()
    {
        var reward = new ReferenceRewardStats
        {
            additiveParameters = [new() { key = "kills", value = 10 }, new() { key = "flags", value = 100 }],
            multiplyParameters = [new() { key = "wins", value = 0.5 }],
        };
        Assert.Equal(0, reward.GetAmount(Payer));
        var copy = reward.Clone();
        // The statistics go to the copy, so the row can serve other matches. Three kills give 30,
        // the missing flags nothing, and two wins multiply by 1 + 2 * 0.5 = 2, which makes 60.
        copy.SetDictionary(new() { ["kills"] = 3, ["wins"] = 2 });
        Assert.Equal(60, copy.GetAmount(Payer));
    }

    [Fact]
    public void ARewardComesWhenTheAdvertisementWasWatched()
    {
        var reward = new ReferenceRewardPlace { resourceId = "gold", amount = 5, priceAds = new() { resourceId = "gold" } };
        var outcomes = new List<bool>();
        // True only says that the advertisement has begun; the gold comes with End, and only if it
        // was watched.
        Assert.True(reward.Get(Payer, ads: true, outcomes.Add));
        _store.End(watched: false);
        Assert.Equal(40, Gold);
        reward.Get(Payer, ads: true, outcomes.Add);
        _store.End(watched: true);
        Assert.Equal(45, Gold);
        _store.Available = false;
        // With no advertisement to show, Get refuses at once and still reports false to the
        // callback. Without ads the reward is paid directly, and no callback is needed.
        Assert.False(reward.Get(Payer, ads: true, outcomes.Add));
        Assert.Equal([false, true, false], outcomes);
        reward.Get(Payer, ads: false, null);
        Assert.Equal(50, Gold);
    }

    private sealed class Profile(Board board) : ProfileBase
    {
        /// <summary>
        /// Adds the board to the common collections, so its rate becomes part of what this profile
        /// earns.
        /// </summary>
        protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("slots", board)];
    }

    private sealed class Board : DataCollection
    {
        public override ReferenceType ReferenceType => ReferenceType.Slots;
        public override double EarningPerSecond => 2.5;
    }
}
