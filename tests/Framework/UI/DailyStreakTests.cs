/*
 * Visits the daily bonus window on chosen dates and checks the coins that a row of days pays. The
 * constructor builds a table of seven rewards, two long records, the hub and the window; Visit
 * then sets the device clock, opens the page, collects, and leaves it. State carries over between
 * the visits of one test, so the order of the dates matters.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class DailyStreakTests : IDisposable
{
    private readonly Player _player = new(profile: static () => new Profile());
    private readonly UIMain _hub;
    private readonly Listener _ear = new();
    private readonly WindowsDailyBonus _window;

    public DailyStreakTests()
    {
        // Day n pays n coins, so a row of three days gives 1 + 2 + 3 = 6.
        var rewards = Enumerable.Range(1, 7).Select(static day => new ReferenceRewardUniversal(ReferenceType.Resources, "coins", day) { id = $"day{day}" });
        _player.Tables[ReferenceType.RewardsCounter] = new ReferenceRewardsCounter
        {
            items = [new() { id = "rewards.daily", dataCounterId = "longs.daily", rewards = new() { items = [.. rewards] } }],
        };
        _player.WithResource("coins", 0).With(new ReferenceLong { id = "longs.daily" }, new ReferenceLong { id = "longs.daily.days" }).Start();
        _hub = new SceneObject("Interface", null, rect: true).AddComponent<UIMain>();
        _hub.AddSubscriber(_ear);
        _window = new SceneObject("Window", _hub.Object, rect: true).AddComponent<WindowsDailyBonus>(w =>
        {
            w.pages = [Page.Daily];
            w.collectButtonV = Button();
            w.collectButtonH = Button();
        });
        _player.Host.Step();
    }

    private double Coins => _player.Resource("coins").Value;

    public void Dispose() => _player.Dispose();

    /// <summary>Coins after a visit on each day, where a day without a reward adds none.</summary>
    [Theory]
    [InlineData("2030-05-01 2030-05-01 2030-05-02 2030-05-03", "1, 1, 3, 6")]
    [InlineData("2030-05-01 2030-05-02 2030-05-04", "1, 3, 4")]
    [InlineData("2030-12-31 2031-01-01 2031-01-02", "1, 3, 6")]
    [InlineData("2032-12-30 2032-12-31 2033-01-01 2033-01-03", "1, 3, 6, 7")]
    [InlineData("2030-06-12 2031-01-02", "1, 2")]
    [InlineData("2030-05-09 2030-05-08 2030-05-09 2030-05-10", "1, 1, 1, 3")]
    public void RowOfDaysGrowsUntilOneIsMissed(string days, string coins)
    {
        // A missed day starts the row again: 1, 3, then 3 + 1 = 4. The turn of the year does not
        // break it, after a leap year either, and a clock set back pays nothing yet keeps the row,
        // so 1, 1, 1 is followed by 1 + 2 = 3.
        Assert.Equal(coins, string.Join(", ", days.Split(' ').Select(Visit)));
    }

    [Fact]
    public void FlyingCoinsAreOnlyShow()
    {
        Visit("2030-05-01");
        Visit("2030-05-02");
        // Two visits pay 1 + 2 coins and send three AddMoney messages; the balance stays 3, so the
        // messages do not add to it.
        Assert.Equal((3, 3), (Coins, _ear.Messages.Count(static message => message == Message.AddMoney)));
    }

    /// <summary>Comes on a day, presses both buttons at once, and tells the coins.</summary>
    private double Visit(string day)
    {
        // AdjustToUniversal keeps noon UTC as it is; without it Parse would turn the time into the
        // machine's local one.
        _player.Host.Device.UtcNow = DateTime.Parse(day + "T12:00:00Z", null, System.Globalization.DateTimeStyles.AdjustToUniversal);
        _hub.Reaction(Message.RequestPage, [Page.Daily]);
        _player.Host.Step();
        _window.collectButtonV!.Press();
        _window.collectButtonH!.Press();
        _player.Host.Run(2.1);
        _hub.Reaction(Message.RequestPage, [Page.Base]);
        _player.Host.Step();
        return Coins;
    }

    private static Button Button() => new SceneObject("Button", null, rect: true).AddComponent<Button>();

    private sealed class Profile : ProfileBase
    {
        private readonly DataRewardsCounter _counters = new();

        protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("counters", _counters)];
    }
}
