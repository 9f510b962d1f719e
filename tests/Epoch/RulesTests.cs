/*
 * Checks the rules for merging, rewards, buying and eggs by working on the data itself through
 * Waters. xUnit makes a new instance of the class for each test, so each has its own Waters,
 * disposed at the end. A test lays units into slots, calls the rule and compares; Live and Leave
 * let time go by. The static helpers read the present state at each call, so a value to compare
 * with must be stored before the rule is called.
 */
using System.Xml.Linq;
using Varnok.Engine;
using Varnok.Keepers;
using Xunit;

namespace Varnok.Tests;

/// <summary>Epochs, branches and eggs on the real tables, without the screens.</summary>
public sealed class RulesTests : IDisposable
{
    private readonly Waters _waters = new(30);

    public void Dispose() => _waters.Dispose();

    private static IPayer Payer => Balance.FastGame.Payer;

    private static DataEpochPentrix Epoch(int number) => Waters.Epochs.GetEpochByNumber(number)!;

    private static double Experience => Balance.FastGame.Resource("resources.experience").Value;

    private static double Earning(ReferenceUnitPentrix row) => row.settings[SettingName.Earning].current;

    /// <summary>Merging a creature into one of its own level would go on for ever; one without a place in the book can't bring its gem.</summary>
    [Fact]
    public void EveryCreatureGrowsAndHasItsPlaceInTheBook()
    {
        var rows = Waters.Units.All.Select(static unit => (ReferenceUnitPentrix)unit.Reference!).ToArray();
        // A step up of exactly one level leaves no circle in the ladder, so repeated merging comes
        // to an end.
        Assert.All(rows, static row => Assert.All(row.NextUnits.Values, next => Assert.Equal(row.level + 1, next.level)));
        // A row that earns 10 needs successors that earn at least 20, or merging would cost the
        // player income.
        Assert.All(rows, static row => Assert.All(row.NextUnits.Values, next => Assert.True(Earning(next) >= 2 * Earning(row), $"Two {row.Id} earn more than what they merge into.")));
        var book = XDocument.Load(Path.Combine(ContentFolders.FindRoot(), "epoch/templates/UI/Parts/Common/Collection.xml"));
        // Both lists are sorted and compared whole: a creature without a link, a link without a
        // creature and a double link all fail.
        Assert.Equal(rows.Select(static row => row.Id).Order(), book.Descendants("UnitRefLink").Select(static link => link.Attribute("unitID")!.Value).Order());
    }

    [Fact]
    public void AnEpochPaysOnceForBeingReachedEvenIfThatIsSeenOnlyAfterTheNextStart()
    {
        Epoch(1).SetAvailable(true);
        // The hour away comes between reaching the epoch and asking for the reward, which must
        // still be due afterwards.
        _waters.Leave(_waters.Now.AddHours(1));
        var gems = Waters.Gems.Value;
        Assert.True(Epoch(1).IsRewardDue);
        // The second call must add nothing: 10 gems more in all, not 20.
        for (var i = 0; i < 2; i++) Epoch(1).Get(Payer);
        Assert.Equal(gems + 10, Waters.Gems.Value);
    }

    [Fact]
    public void MergingAllStopsWhereTheWayForksUntilABranchIsChosen()
    {
        var epoch = Epoch(0);
        foreach (var slot in epoch.DataSlots.All.Take(8)) slot.SetUnit("pentrix.units.0", UnitAction.Generated);
        foreach (var slot in epoch.DataSlots.Units) slot.SetState(UnitState.Normal);
        epoch.MergeAll();
        // Eight make four, and there it stops although pairs are left, because no branch is
        // chosen.
        Assert.Equal(Enumerable.Repeat("pentrix.units.1", 4), epoch.DataSlots.Units.Select(static slot => slot.UnitId));
        Assert.False(epoch.CanMerge);
        epoch.SetBranch("moon");
        epoch.MergeAll();
        // With the branch set the same call goes on by itself: four become two, and two become
        // one.
        Assert.Equal("pentrix.units.3.moon", Assert.Single(epoch.DataSlots.Units).UnitId);
    }

    [Fact]
    public void MergingAllBringsTheExperienceOfMergingByHand()
    {
        var epoch = Epoch(0);
        epoch.SetBranch("moon");
        epoch.DataSlots.All.First().SetUnit("pentrix.units.3.moon", UnitAction.Generated);
        // These two are the one pair. What they merge into is a level below the unit in the first
        // slot and finds no partner, so the 3 points come from a single merge.
        foreach (var slot in epoch.DataSlots.All.Skip(1).Take(2)) slot.SetUnit("pentrix.units.1", UnitAction.Generated);
        foreach (var slot in epoch.DataSlots.Units) slot.SetState(UnitState.Normal);
        var experience = Experience;
        epoch.MergeAll();
        Assert.Equal(experience + 3, Experience);
    }

    /// <summary>Whoever is on the way to a new creature is not sold the step before it.</summary>
    [Fact]
    public void TheBestThreeLevelsAreNotForSaleAtTheButtonAndThePoorSeeTheFirst()
    {
        var slot = Epoch(0).DataSlots.All.First();
        // All go into the same slot, one replacing the other. What counts is that level 10 has
        // been reached, not what lies on the board.
        foreach (var unit in Waters.Units.All.Where(static unit => unit.Level <= 10).ToArray()) slot.SetUnit(unit.ReferenceId, UnitAction.Generated);
        Waters.Coins.Set(0);
        // Without a coin nothing can be paid, yet the answer is the first level and not null.
        Assert.Equal(1, Waters.Units.GetBestBuy(Payer)!.Level);
        Waters.Coins.Set(1e12);
        // The small ones become dearer with each purchase, until a larger one is the better bargain.
        foreach (var unit in Waters.Units.All.Where(static unit => unit.Level < 7)) unit.BuyNumber = 500;
        // With level 10 reached, 8, 9 and 10 are held back, which leaves 7 as the highest on
        // offer.
        Assert.Equal(7, Waters.Units.GetBestBuy(Payer)!.Level);
    }

    [Fact]
    public void QuickerEggsCountForTheOneOnItsWay()
    {
        var tutorial = ExtensionsBase.GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main")!;
        while (!tutorial.IsCompleted) tutorial.IncrementStep();
        _waters.Live(1);
        Epoch(0).Restart();
        Waters.Epochs.Reference!.requirementTimeBoostAction.Update(Payer);
        var eggs = Epoch(0).DataSlots.Units.Count();
        // Half the timer's max and a second more: for a max of 10 that is 6 seconds. Exactly one
        // egg must have come by then.
        _waters.Live((Epoch(0).UnitGenerationTimer.max / 2) + 1);
        Assert.Equal(eggs + 1, Epoch(0).DataSlots.Units.Count());
    }

    /// <summary>Eggs go on coming while nobody plays, as many as can wait.</summary>
    [Fact]
    public void ANightBringsEggsAtOnceAndThenTheUsualTimeBeginsAgain()
    {
        var tutorial = ExtensionsBase.GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main")!;
        while (!tutorial.IsCompleted) tutorial.IncrementStep();
        _waters.Leave(_waters.Now.AddHours(8));
        _waters.Live(5);
        var eggs = Epoch(0).DataSlots.Units.Count();
        // The number depends on the tables, so it is only bounded; two at least tell a night's
        // supply from a single egg.
        Assert.InRange(eggs, 2, 12);
        _waters.Live(5);
        // Five more seconds bring none, so the night is paid out once and not bit by bit.
        Assert.Equal(eggs, Epoch(0).DataSlots.Units.Count());
    }
}
