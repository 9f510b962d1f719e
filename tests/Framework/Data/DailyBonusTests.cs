/*
 * Checks a reward counter with three daily rewards, both directly and through the controller that
 * offers them on the base page. The constructor puts the row into the tables, builds the hub, the
 * queue and the controller, and then starts the player. Counter claims rewards and shows the
 * position in the sequence. Offers moves time, opens the base page and looks in the messages heard
 * by the screen for a request of the bonus page.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class DailyBonusTests : IDisposable
{
    private const int Day = 86_400;

    private readonly Player _player = new(profile: () => new Profile());
    private readonly Listener _screen = new();
    private readonly DailyBonusController _daily;
    /// <summary>
    /// This same object lies in the player's table, so a test can switch autoCycle on it while the
    /// game runs.
    /// </summary>
    private readonly ReferenceRewardCounter _row = new()
    {
        id = "rewards.counter.daily", dataCounterId = "position", requirement = new(Day) { timeResource = "resources.time.daily" },
        rewards = new() { items = [Coins(1), Coins(2), Coins(3)] },
    };

    public DailyBonusTests()
    {
        _player.Tables[ReferenceType.RewardsCounter] = new ReferenceRewardsCounter { items = [_row] };
        new SceneObject("hub").AddComponent<Hub>().AddSubscriber(_screen);
        new SceneObject("queue").AddComponent<EventsQueue>();
        _daily = new SceneObject("daily").AddComponent<DailyBonusController>();
        _player.WithResource("coins", 0).WithResource("resources.time.daily", 0).With(new ReferenceLong { id = "position" }, new ReferenceLong { id = "longs.months" }).Start();
    }

    private DataRewardCounter Counter => _player.Record<DataRewardCounter>(ReferenceType.RewardsCounter, _row.id);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void RewardsComeOneAfterAnother()
    {
        double Claim() => Counter.Get()?.amount ?? 0;
        Assert.Equal([1, 2, 3, 1, 2], Enumerable.Range(0, 5).Select(_ => Claim()));
        // Five claims over three rewards end at position 2 of the second round, where the next
        // reward is 3.
        Assert.Equal((2, 3), (Counter.Counter, Counter.GetAmount(_player.Profile)));
        Counter.Reset();
        _row.autoCycle = false;
        Assert.Equal([1, 2, 3, 0], Enumerable.Range(0, 4).Select(_ => Claim()));
        // Without the cycle the position stays at 3 after the fourth claim, and the amount reads 0
        // as no reward is left.
        Assert.Equal((3, 0), (Counter.Counter, Counter.GetAmount(_player.Profile)));
    }

    [Fact]
    public void ARewardIsOfferedOnceAPeriodAndTheFirstAgainAfterAMiss()
    {
        // The first offer is not claimed, yet half a day later there is no second one: the offer
        // itself uses up the period.
        Assert.Equal([true, false], [Offers(0), Offers(Day / 2)]);
        Counter.Get();
        Assert.Equal([true, false], [Offers(Day), Offers(1)]);
        Assert.Equal(1, Counter.Counter);
        // More than two days have passed since the last offer, so a day was missed and the
        // position falls from 1 back to 0.
        Assert.True(Offers((2 * Day) + 1));
        Assert.Equal(0, Counter.Counter);

        _row.autoCycle = false;
        for (var i = 0; i < 3; i++) Counter.Get();
        // A period has passed, but the three claims have used up the rewards and the sequence no
        // longer cycles.
        Assert.False(Offers(Day + 1));
    }

    [Fact]
    public void ANewMonthStartsTheSequenceAfresh()
    {
        _daily.byMonth = true;
        var months = new Listener();
        _daily.AddSubscriber(months);
        Offers(0);
        Counter.Get();
        Offers(Day + 1);
        // The second day falls in the same month: no further message comes and the position of 1
        // is kept.
        Assert.Equal((1, 1), (Counter.Counter, months.Heard.Count));
        _player.Host.Device.UtcNow = new DateTime(2030, 7, 1, 0, 0, 0, DateTimeKind.Utc);
        Offers(0);
        Assert.Equal(0, Counter.Counter);
        Assert.Equal([Message.DailyNewMonth, Message.DailyNewMonth], months.Messages);
    }

    /// <summary>Comes to the base page some seconds later and tells whether a reward is offered there.</summary>
    private bool Offers(double later)
    {
        _player.Host.Sleep(TimeSpan.FromSeconds(later));
        // Requests from earlier visits are cleared first, or an old offer would count as a new
        // one.
        _screen.Heard.Clear();
        ExtensionsBase.Reaction(StaticType.UI, Message.SetPage, Page.Base);
        // The request is looked for after 0.6 seconds of running; one that came later would count
        // as no offer.
        _player.Host.Run(0.6);
        return _screen.Heard.Exists(heard => heard.Message == Message.RequestPage && heard.Parameters.Get<Page>() == Page.DailyBonus);
    }

    private static ReferenceRewardUniversal Coins(double amount) => new(ReferenceType.Resources, "coins", amount) { id = "coins" };

    private sealed class Profile : ProfileBase
    {
        private readonly DataRewardsCounter _counters = new();

        protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("counters", _counters)];
    }
}
