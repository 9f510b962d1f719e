/*
 * Checks how quests count progress, complete, pay and start again. Career builds the player from
 * the tables below and supplies the gems, the clock and the messages heard. Tests act on the ship,
 * the resources or a ranking, and the quests must follow without being called directly; Collect
 * then pays the completed grade and moves on to the next. A quest goes from Started to Completed
 * to Collected, with a return to Started while grades remain or when a new day begins.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class QuestTests : IDisposable
{
    private readonly Career _career = new Career(Tables).Start();

    /// <summary>
    /// Looked up at each use instead of being kept, because tests restart the career midway and
    /// need the record of the current run.
    /// </summary>
    private DataUnitMerge Ship => _career.Record<DataUnitMerge>(ReferenceType.Units, "ship");

    /// <summary>
    /// Gives one entry for each state message about the quest. The state in it is read when the
    /// sequence is enumerated, so callers use the count.
    /// </summary>
    private IEnumerable<QuestState> States(string id) => _career.Heard.Heard
        .Where(heard => heard.Message == Message.QuestStateChanged && ((DataQuest)heard.Parameters[0]!).ReferenceId == id)
        .Select(_ => Quest(id).State);

    public void Dispose() => _career.Dispose();

    [Fact]
    public void MergesAreCountedAndEachGradeIsCollected()
    {
        var quest = Quest("merges");
        Merge(4);
        Assert.Equal((4, QuestState.Started), (quest.Amount, quest.State));
        Merge(1);
        Assert.Equal(QuestState.Completed, quest.State);
        quest.Collect(_career.Payer);
        // The amount is not reset between grades: the second grade needs 10 in total, thus 5 more.
        // Gems start at 10 and grade 0 pays 1.
        Assert.Equal((5, 1, QuestState.Started, 11), (quest.Amount, quest.Level, quest.State, _career.Gems));

        Merge(5);
        quest.Collect(_career.Payer);
        // A second Collect on a finished quest pays nothing: 10 + 1 + 2 = 13 gems.
        quest.Collect(_career.Payer);
        Merge(20);
        Assert.Equal((QuestState.Collected, 13), (quest.State, _career.Gems));
        // Completed, Started, Completed, Collected make four messages; the 20 further merges add
        // none.
        Assert.Equal(4, States("merges").Count());
        _career.Restart();
        Assert.Equal(QuestState.Collected, Quest("merges").State);
    }

    [Fact]
    public void AGradeThatIsReachedAlreadyCompletesWhenItsTurnComes()
    {
        var quest = Quest("merges");
        // 12 merges pass both 5 and 10, yet the second grade completes only once the first is
        // collected.
        Merge(12);
        quest.Collect(_career.Payer);
        Assert.Equal((1, QuestState.Completed), (quest.Level, quest.State));
    }

    [Fact]
    public void QuestsFollowWhatThePlayerHas()
    {
        _career.Player.Resource("resources.ads").Increment(2);
        Assert.Equal(QuestState.Completed, Quest("ads").State);

        Ship.OwnNumber = 7;
        Ship.DataCollection!.Send();
        _career.Restart();
        // The 7 is the number owned, not a count of merges, as no merge took place in this test.
        Assert.Equal((7, QuestState.Completed), (Quest("unit").Amount, Quest("unit").State));

        _career.Player.Resource("resources.gold").Set(500);
        Assert.Equal(QuestState.Completed, Quest("resource").State);
        Quest("resource").Collect(_career.Payer);
        // The list of 3 and 4 gems is paid in place of the grade's single reward of 1. The ads and
        // unit quests are completed too but never collected, so they add nothing.
        Assert.Equal((10 + 3 + 4, QuestState.Collected), (_career.Gems, Quest("resource").State));
    }

    [Fact]
    public void ALowerPlaceIsABetterOne()
    {
        var quest = Quest("rating");
        var top = _career.Record<DataTop>(ReferenceType.Tops, "tops.earnings");
        top.Send();
        // 9999 stands for a player who is not in the ranking. Here a grade is reached from above:
        // the amount has to come down to 10.
        Assert.Equal((9999, QuestState.Started), (quest.Amount, quest.State));
        var me = Member("me", 2, isMe: true);
        top.Members.Add(me);
        me.Send();
        // Places count from 0 and the quest from 1, so place 2 is shown as 3.
        Assert.Equal((3, QuestState.Completed), (quest.Amount, quest.State));

        // A place that was lost again was reached all the same.
        me.Place = 40;
        me.Send();
        Assert.Equal(41, quest.Amount);
        quest.Collect(_career.Payer);
        Assert.Equal(11, _career.Gems);
    }

    [Fact]
    public void AQuestWithoutRewardsGoesStraightOn()
    {
        Ship.IncrementOwnNumber(merged: false);
        var quest = Quest("chain");
        // The row sets nextGradeOnComlete, so reaching 1 moves the quest to level 1 without
        // Collect. It sends two state messages on the way and is Started again, now towards 1000.
        Assert.Equal((1, QuestState.Started, 2), (quest.Level, quest.State, States("chain").Count()));
    }

    [Fact]
    public void ADailyQuestStartsAfreshWhenItsDayIsOver()
    {
        Merge(3);
        // 23 hours are within the day of 24; the 2 hours below make it 25, and the 3 merges are
        // dropped.
        _career.Restart(hours: 23);
        Assert.Equal(3, Quest("daily").Amount);
        _career.Restart(hours: 2);
        Assert.Equal(0, Quest("daily").Amount);

        // The reward of yesterday waits, and only then the new day begins.
        Merge(5);
        _career.Restart(hours: 25);
        Assert.Equal(QuestState.Completed, Quest("daily").State);
        Quest("daily").Collect(_career.Payer);
        Assert.Equal((0, QuestState.Started), (Quest("daily").Amount, Quest("daily").State));

        // A finished one comes back, too, also while the game runs.
        Merge(5);
        Quest("daily").Collect(_career.Payer);
        Merge(1);
        Assert.Equal(QuestState.Collected, Quest("daily").State);
        _career.Pass(25 * 3600);
        // This merge first brings the new day and then counts in it, hence 1 and not 0.
        Merge(1);
        Assert.Equal((1, QuestState.Started), (Quest("daily").Amount, Quest("daily").State));
        // The quest without a clock has kept each merge, through restarts and new days alike.
        Assert.Equal(3 + 5 + 5 + 1 + 1, Quest("merges").Amount);

        // What is nearly done when the day ends can still be finished, until the player looks at the quests.
        Merge(3);
        _career.Pass(25 * 3600);
        Merge(1);
        Assert.Equal((5, QuestState.Completed), (Quest("daily").Amount, Quest("daily").State));
        Quest("daily").Collect(_career.Payer);
        Merge(2);
        // Two merges are open when the day ends. Time alone resets nothing in a running quest;
        // Renew does.
        _career.Pass(25 * 3600);
        ((DataQuests)Quest("daily").DataCollection!).Renew();
        Assert.Equal((0, QuestState.Started), (Quest("daily").Amount, Quest("daily").State));
    }

    [Fact]
    public void DailyQuestsWithOneClockAllStartAfresh()
    {
        Merge(3);
        _career.Restart(hours: 25);
        // Both rows use the same stamp. Renewing the first must not move the stamp in a way that
        // makes the day look young to the second.
        Assert.Equal((0, 0), (Quest("daily").Amount, Quest("other").Amount));
        Merge(2);
        _career.Restart(hours: 1);
        Assert.Equal((2, 2), (Quest("daily").Amount, Quest("other").Amount));
    }

    [Fact]
    public void QuestsSurviveTheirMaps()
    {
        var table = new ReferenceQuests();
        table.Deserealize(Quests().Serialize());
        Assert.Equal(["ads", "daily", "other", "merges", "rating", "chain", "unit"], table.Items.Select(row => row.Id));
        // The reward's id is not given in the table; it is composed of the row's id, the grade's
        // index and the member's name.
        Assert.Equal((5, "merges.grades.0.reward"), (table.itemsMerge[2].grades.items[0].amount, table.itemsMerge[2].grades.items[0].reward!.Id));
    }

    private DataQuest Quest(string id) => _career.Record<DataQuest>(ReferenceType.Quests, id);

    private void Merge(int times)
    {
        for (var i = 0; i < times; i++) Ship.IncrementOwnNumber(merged: true);
    }

    /// <summary>
    /// The record is made by a throwaway collection from a map, and the test then adds it to the
    /// ranking's members itself.
    /// </summary>
    private static DataMember Member(string id, long place, bool isMe) =>
        (DataMember)new DataMembers().Create(new JsonMap { ["id"] = id, ["refId"] = "member", ["type"] = 11L, ["nick"] = id, ["score"] = 1.0, ["isMe"] = isMe, ["place"] = place, ["isDead"] = false })!;

    private static IEnumerable<ReferenceCollection> Tables() =>
    [
        Quests(), new ReferenceUnits { items = [new() { id = "ship", level = 1 }] },
        new ReferenceTops { items = [new() { id = "tops.earnings", entered = true }] },
    ];

    private static ReferenceQuests Quests()
    {
        var table = new ReferenceQuests
        {
            itemsAds = [new() { id = "ads", grades = Grades(2) }],
            itemsMerge = [new() { id = "daily", grades = Grades(5), requirement = new(24 * 3600) { timeResource = "stamp" } }, new() { id = "other", grades = Grades(5), requirement = new(24 * 3600) { timeResource = "stamp" } }, new() { id = "merges", grades = Grades(5, 10) }],
            itemsRating = [new() { id = "rating", grades = Grades(10) }],
            itemsUnit = [new() { id = "chain", unitId = "ship", grades = Grades(1, 1000), nextGradeOnComlete = true }, new() { id = "unit", unitId = "ship", grades = Grades(5) }],
            itemsResource = [new() { id = "resource", resource = new(ReferenceType.Resources, "resources.gold"), grades = Grades(500) }],
        };
        // Replaces nothing in the grade: its single reward of 1 gem stays beside the list, which
        // lets a test see which of the two is paid.
        table.itemsResource[0].grades.items[0].rewards = new()
        {
            items = [new(ReferenceType.Resources, "resources.gems", 3), new(ReferenceType.Resources, "resources.gems", 4)],
        };
        // Comes last, when grades and rewards are in place.
        foreach (var quest in table.Items.Cast<ReferenceQuest>()) quest.OnFilled();
        return table;
    }

    /// <summary>Grade n pays n + 1 gems.</summary>
    private static ReferenceQuestGrades Grades(params double[] amounts) => new()
    {
        items = [.. amounts.Select((amount, level) => new ReferenceQuestGrade { level = level, amount = amount, reward = new(ReferenceType.Resources, "resources.gems", level + 1) })],
    };
}
