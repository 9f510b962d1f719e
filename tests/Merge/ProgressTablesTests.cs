/*
 * Loads the game's tables without playing and checks rules that span their rows. The constructor
 * opens the game first, because the tables and texts are read through its world, and then takes
 * one step so that the text component can start. Both tests fetch their tables through Load.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ProgressTablesTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly Localization _texts;

    public ProgressTablesTests()
    {
        _host.World.Open(GameInfo.Find("merge"));
        _texts = new SceneObject("texts").AddComponent<Localization>();
        _host.Step();
    }

    public void Dispose() => _host.Dispose();

    /// <summary>These keys follow from ids, so the check of the files does not see them.</summary>
    [Fact]
    public void EveryBonusAndQuestHasItsTexts()
    {
        var grades = Load<ReferencePermanentBonuses>("permanentBonuses").items.SelectMany(bonus => bonus.grades.items);
        var quests = Load<ReferenceQuests>("quests").Items.Cast<ReferenceQuest>();
        // Bonus grades need a name and a description, quests a name of their own and one for each
        // grade.
        string[] keys = [.. grades.SelectMany(grade => new[] { grade.name, grade.description }), .. quests.SelectMany(quest => quest.grades.items.Select(grade => grade.name).Append(quest.name))];
        Assert.DoesNotContain(keys, key => !_texts.TryLocalize(key, out _));
    }

    [Fact]
    public void EveryRankAsksForMoreAndPays()
    {
        var ranks = Load<ReferenceRanks>("ranks").items;
        // Starts at the second rank, as the first has none before it; equal experience fails too.
        for (var i = 1; i < ranks.Count; i++)
        {
            Assert.True(ranks[i].exp > ranks[i - 1].exp, ranks[i].id);
            Assert.NotEmpty(ranks[i].Rewards.items);
        }
    }

    private T Load<T>(string table) where T : class => _host.World.Resources.Load<T>(table)!;
}
