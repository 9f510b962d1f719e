/*
 * Checks how experience turns into ranks and how ranks pay, announce themselves and feed a quest.
 * Setting the experience resource drives RankSystem, which finds the rank, pays the ranks newly
 * passed and tells its subscribers; the store hears of unlocked levels and EventsQueue asks for
 * the page. The table has thresholds 0, 10, 20, 40 and 80, and the career begins with 100 gold.
 * The last tests use tables and intervals alone, without the running system.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class RankTests : IDisposable
{
    private readonly Career _career = new(() => [Thresholds(0, 10, 20, 40, 80), new ReferencePermanentBonuses { items = [Discount()] }, Climb()]);
    private readonly Listener _heard = new();
    /// <summary>
    /// Empty until the callback given to Start has run in the constructor, so it is set before a
    /// test body begins.
    /// </summary>
    private RankSystem _ranks = null!;

    public RankTests() => _career.Start(() =>
    {
        _ranks = new SceneObject("ranks").AddComponent<RankSystem>();
        _ranks.AddSubscriber(_heard);
        new SceneObject("queue").AddComponent<EventsQueue>();
    });

    private DataResource Experience => _career.Player.Resource("resources.experience");

    private IEnumerable<object?> Unlocked => _career.Store.Events.Where(sent => sent.Name == "level_unlock").Select(sent => sent.Data["level_id"]);

    public void Dispose() => _career.Dispose();

    [Theory]
    [InlineData(0, 1)]
    [InlineData(9, 1)]
    [InlineData(10, 2)]
    [InlineData(39, 3)]
    [InlineData(40, 4)]
    [InlineData(1000, 5)]
    [InlineData(9, 2, 10)]
    [InlineData(36, 4, 10)]
    public void ExperienceReachesARank(double experience, long level, int discount = 0)
    {
        // Grade 0 has no discount and grade 1 takes 10 percent off the thresholds. Thus 9 reaches
        // the rank of 10, and 36 that of 40.
        _career.Record<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonus.discount.merges").Grade = discount / 10;
        Assert.Equal(level, _ranks.GetRank(experience)!.Level);
    }

    [Fact]
    public void EveryRankThatIsPassedPaysAndTheLastOneIsAnnounced()
    {
        Experience.Set(10);
        Assert.Equal(102, _career.Gold);
        // One jump passes ranks 3, 4 and 5 and pays 3 + 4 + 5 gold, but sends a single message and
        // a single unlock event, for rank 5.
        Experience.Set(80);
        Assert.Equal(102 + 3 + 4 + 5, _career.Gold);
        Assert.Equal([2L, 5L], _heard.Heard.Select(heard => ((IRank)heard.Parameters[0]!).Level));
        Assert.Equal([2L, 5L], Unlocked);
        // Gives the queue one step to ask for a page. Rank 2 came first and is shown first,
        // although rank 5 has been reached.
        _career.Player.Host.Step();
        var (message, parameters) = _career.Heard.Heard.Last(heard => heard.Message == Message.RequestPage);
        Assert.Equal((Page.LevelUp, 2L), (parameters[0], ((IRank)parameters[1]!).Level));
    }

    [Fact]
    public void AQuestForARankKnowsTheDiscountFromTheStart()
    {
        var discount = _career.Record<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonus.discount.merges");
        discount.Reward(new ReferenceRewardUniversal { amount = 1 }, _career.Payer, 1);
        Experience.Set(9);
        _career.Restart();
        // 9 experience is rank 2 only with the discount. If the quest read the rank before the
        // bonus was known, it would find 1.
        Assert.Equal(2, _career.Record<DataQuest>(ReferenceType.Quests, "climb").Amount);
    }

    [Fact]
    public void WithinARankOnlyItsProgressChanges()
    {
        var updates = 0;
        Experience.Set(10);
        // Attached after rank 2 is reached, so the counter sees just the change from 10 to 15.
        // That is halfway from 10 to 20, and the listener still has only the message for rank 2.
        _ranks.Current!.OnUpdate += () => updates++;
        Experience.Set(15);
        Assert.Equal((1, 0.5f, 1), (updates, _ranks.Current.Done, _heard.Heard.Count));

        // Behind the last one there is nothing left to fill.
        Experience.Set(1e6);
        Assert.Equal(1, _ranks.Current.Done);
    }

    [Fact]
    public void ARankIsPaidOnceEvenWhenItIsLostAndWonAgain()
    {
        Experience.Set(20);
        Experience.Set(0);
        // 100 + 2 + 3 = 105. Falling back to rank 1 takes no gold away, but it is announced, as is
        // the second climb; the unlock event is sent once.
        Assert.Equal((1, 105), (_ranks.Current!.Level, _career.Gold));
        Experience.Set(20);
        Assert.Equal(105, _career.Gold);
        Assert.Equal([3L, 1L, 3L], _heard.Heard.Select(heard => ((IRank)heard.Parameters[0]!).Level));
        Assert.Equal([3L], Unlocked);
    }

    [Fact]
    public void ExperienceThatARewardBringsIsCountedWhenTheRankIsDone()
    {
        var second = (ReferenceRank)_ranks.GetRank(1)!;
        second.rewardResources.Add(new(ReferenceType.Resources, "resources.experience", 10));
        // Reaching rank 2 pays 2 gold and 10 more experience, which makes 20 and so rank 3 with
        // its 3 gold. Both ranks are reported, in rising order, so the second climb must wait
        // until the first is finished.
        Experience.Set(10);
        Assert.Equal((3, 105), (_ranks.Current!.Level, _career.Gold));
        Assert.Equal([2L, 3L], Unlocked);
    }

    [Fact]
    public void AProgressFromElsewhereIsTakenWithoutAReward()
    {
        // After this message the next change of experience is accepted without pay. It holds for
        // one change: 80 pays the 5 of rank 5, while ranks 2 to 4 stay unpaid.
        _ranks.Reaction(Message.ServerClick, []);
        Experience.Set(40);
        Assert.Equal((4, 100), (_ranks.Current!.Level, _career.Gold));
        Experience.Set(80);
        Assert.Equal(105, _career.Gold);
    }

    /// <summary>
    /// Past the second rank the expected thresholds grow by a tenth, cut to whole numbers: 11 gives
    /// 12, 20 gives 22. A startError of 5 lowers all but the first, so 22 becomes 17.
    /// </summary>
    [Theory]
    [InlineData(0, "0 10 11 12 13 14 15 16 17 18 19 20 22")]
    [InlineData(5, "0 5 6 7 8 9 10 11 12 13 14 15 17")]
    public void TwoRanksAreContinuedToAHundred(int startError, string expected)
    {
        var table = Thresholds(0, 10);
        table.startError = startError;
        table.Generate();
        Assert.Equal(expected, string.Join(' ', table.items.Take(13).Select(rank => rank.exp)));
        Assert.Equal(Enumerable.Range(1, 100).Select(level => (long)level), table.items.Select(rank => rank.level));
        Assert.Equal(2, table.items[99].Rewards.items.Single().amount);

        // A table with four ranks of its own is left as it is.
        var designed = Thresholds(0, 1, 2, 3);
        designed.Generate();
        Assert.Equal(4, designed.items.Count);
    }

    [Fact]
    public void AnIntervalTakesFourRanks()
    {
        var interval = new RewardsInterval();
        // The result tells whether there is still room: level 15 is stored as the fourth but
        // already returns false, and 20 is turned away.
        Assert.Equal([true, true, true, false, false], new[] { 1, 5, 10, 15, 20 }.Select(level => interval.FillRank(new ReferenceRank { level = level })));
        Assert.Equal(new(1, 5, 10, 15), interval.GetLevels());
    }

    /// <summary>Each rank pays its level in gold.</summary>
    private static ReferenceRanks Thresholds(params double[] thresholds)
    {
        var table = new ReferenceRanks();
        for (var i = 0; i < thresholds.Length; i++)
        {
            var rank = new ReferenceRank { id = $"ranks.{i}", exp = thresholds[i], rewardResources = [new(ReferenceType.Resources, "resources.gold", i + 1)] };
            rank.OnFilled();
            table.items.Add(rank);
        }

        // Level is not set in the loop; the ranks have it once the OnFilled calls are done. This
        // one needs the complete list.
        table.OnFilled();
        return table;
    }

    private static ReferenceQuests Climb() => new() { itemsRank = [new() { id = "climb", grades = new() { items = [new() { level = 0, amount = 5 }] } }] };

    private static ReferencePermanentBonus Discount()
    {
        var bonus = new ReferencePermanentBonus
        {
            id = "permanentBonus.discount.merges",
            grades = new() { items = [new(), new() { settings = new(new Dictionary<SettingName, Clamper> { [SettingName.Discount] = new(10) }) }] },
        };
        bonus.OnFilled();
        return bonus;
    }
}
