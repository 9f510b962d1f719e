using Varnok.Engine;
using Varnok.Gardeners;
using Varnok.LORRISH;
using Xunit;

namespace Varnok.Tests;

/// <summary>The garden's rules without its screens, on a clock that the test moves.</summary>
public sealed class SeasonTests : IDisposable
{
    private readonly Garden _garden = new(0);

    private static DataLorrish Season => DataLorrish.Current;
    private static IPayer Payer => VelmoreBase.Profile!;

    public void Dispose()
    {
        _garden.Dispose();
        Assert.Empty(_garden.Errors);
    }

    [Fact]
    public void PlotWithoutHelpKeepsOneIntervalAndOneWithHelpKeepsAll()
    {
        var plot = Plant(0);
        var value = plot.IncomeValue;
        Grow(21);
        Assert.Equal(value, plot.IncomeReady);
        Assert.Equal(value, plot.CollectReadyIncome());

        Hire(0);
        Grow(21);
        Assert.Equal(10 * value, plot.IncomeReady);
        Assert.InRange(plot.IncomeProgressPercent, 0.4, 0.6);
        plot.CollectReadyIncome();
        plot.UpdateIncome();
        Assert.InRange(plot.IncomeProgressPercent, 0.4, 0.6);
    }

    [Fact]
    public void ClockThatWasSetBackOwesNothing()
    {
        var plot = Plant(0);
        plot.LastCollectedTS += 1e6;
        Grow(0.1);
        Grow(2.5);
        Assert.Equal(plot.IncomeValue, plot.IncomeReady);
    }

    [Fact]
    public void WhoCannotPayPlantsNothing()
    {
        Assert.False(((DataSlotLorrish)Season.Slots.Items[1]).SetPlant("plants.lettuce", Payer));
        Assert.Equal(0, Season.Resource("resources.cropsTotal").Value);
    }

    [Theory]
    [InlineData(9, 0, 10, 1, 1)]
    [InlineData(10, 10, 25, 1, 0.5)]
    [InlineData(75, 75, 100, 4, 0.25)]
    [InlineData(1000, 0, 0, 512, 0.125)]
    public void SeedsDoubleTheGoldAndHalveTheTime(long seeds, int previous, int next, double gold, double time)
    {
        var plot = Plant(0);
        plot.AddSeeds(seeds - 1, Payer, true);
        Assert.Equal((previous, next), plot.GetClosestModCount());
        Assert.Equal(plot.Reference!.incomeValue * seeds * gold, plot.IncomeValue);
        Assert.Equal(plot.Reference.incomeInterval * time, plot.IncomeInterval);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.995e9, 0)]
    [InlineData(1.1e9, 1)]
    [InlineData(1.3e9, 2)]
    [InlineData(2e9, 4)]
    public void SeasonTurnsItsGoldIntoSeeds(double gold, double seeds)
    {
        var plot = Plant(0);
        Hire(0);
        Season.GoldSeason.Set(gold);
        End();
        Assert.Equal(seeds, Season.Seeds.Value);
        Assert.Equal(0, Season.Gold.Value + Season.GoldSeason.Value + Season.OpenedSlots);
        Assert.False(plot.Automation);
        Assert.True(Plant(0).IsFilled);
        // Each seed is worth two percent.
        Assert.Equal(1 + (0.02 * seeds), Season.Plants.IncomeProfitGlobalMod, 6);
    }

    [Fact]
    public void GoldThatWaitsAtTheHarvestIsNotLost()
    {
        var plot = Plant(0);
        Hire(0);
        Grow(21);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHarvest);
        Assert.Equal(10 * plot.IncomeValue, Season.GoldSeason.Value);
        Assert.Equal(0, plot.IncomeReady);
    }

    [Fact]
    public void SixthBedStartsTheMarketsClock()
    {
        Season.Gold.Set(1e12);
        for (var i = 0; i < 5; i++) Plant(i);
        Assert.True(Season.Row.timeMarketOpens.Left <= 0);
        Plant(5);
        Assert.True(Season.Row.timeMarketOpens.Left > 7000);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 4)]
    public void SunDoublesWhatWaitsUntilItIsGone(bool hired, int intervals)
    {
        var plot = Plant(0);
        if (hired) Hire(0);
        Grow(4.2);
        Season.BonusSun.Activate();
        Grow(4);
        Assert.Equal(2 * intervals * plot.IncomeValue, plot.IncomeReady);
        Season.BonusSun.EndTS = ExtensionMethods.CurrentTime();
        plot.UpdateIncome();
        Assert.Equal(intervals * plot.IncomeValue, plot.IncomeReady);
    }

    [Fact]
    public void SunAnnouncesNoGoldOnABedThatStillGrows()
    {
        var plot = Plant(0);
        var announced = 0;
        plot.OnIncomeIncreased += () => announced++;
        Season.BonusSun.Activate();
        Assert.Equal(0, announced);
        Grow(plot.IncomeInterval + 1);
        Assert.Equal(1, announced);
    }

    [Fact]
    public void GradeCostsTheSameWhateverThePlayerHas()
    {
        var bonus = Season.Bonuses.GetItem<DataBonusLorrish>("pBonus.seeds.profits")!;
        var known = new Dictionary<long, (double, float)>();
        for (var grade = 0; grade < 20; grade++)
        {
            foreach (var row in bonus.Reference!.grades.items)
            {
                var value = (row.price.amount, row.settings[SettingName.Earning].current);
                Assert.Equal(value, known.TryGetValue(row.level, out var before) ? before : known[row.level] = value);
            }

            Season.Seeds.Set(bonus.NextGrade!.price.amount);
            Assert.True(bonus.Buy(Payer));
            Assert.Equal(0, Season.Seeds.Value);
        }
    }

    [Fact]
    public void ShopTellsOnceWhenSomethingCanBePaid()
    {
        Plant(0);
        var ear = new Listener();
        _garden.Screens.AddSubscriber(ear);
        Season.Gold.Set(1500);
        Season.Gold.Increment(100);
        Assert.Single(ear.Messages, static message => message == Message.ShopNotification);
        Assert.True(Season.Bonuses.ShopList.Find(static offer => offer.ResourceID == "resources.gold")!.Buy(Payer, false));
        Assert.True(((DataSlotLorrish)Season.Slots.Items[0]).Automation);
        Assert.Equal(100, Season.Gold.Value);
    }

    [Fact]
    public void CropRisesThroughAllLevelsAndThenStays()
    {
        var crop = Season.Plants.GetItem<DataPlant>("plants.pear")!;
        Assert.False(crop.Unlocked);
        crop.UpgradeNTimes(4 + 4 + 9 + 16 + 25 + 100);
        Assert.Equal((4, 0L, 5.0), (crop.Level, crop.UnlockState, crop.ProfitsLevelBonus));
        crop.GetRandomUpgradable(false, out var duplicate);
        Assert.True(duplicate);
    }

    [Fact]
    public void SingleBoxCostsThreeTimesAsMuchEachTime()
    {
        var box = Season.LootBoxes.GetItem<DataLootBoxLorrish>("lootBox.common")!;
        Assert.True(box.Buy(Payer, false));
        Season.LootBoxes.OneBought(false);
        Assert.Equal((0, 3e6), (Season.LootBoxes.Owned, Season.LootBoxes.CurrentPrice));
        Season.LootBoxes.AddLootBoxes(2);
        Assert.True(box.Buy(Payer, false));
        Assert.Equal(1, Season.LootBoxes.Owned);
    }

    [Fact]
    public void GoldenBoxBringsOnlyCropsThatLackPieces()
    {
        foreach (var plant in Season.Plants.Plants.Where(static plant => plant.ReferenceId != "plants.carrot")) plant.UpgradeNTimes(1000);
        var found = new List<string>();
        ExtensionsBase.AddSubscriber(StaticType.UI, new Listener(then: (message, parameters) =>
        {
            if (message == Message.OpenBox) found.Add(parameters.Get<DataPlant>()!.ReferenceId);
        }));
        var box = Season.LootBoxes.GetItem<DataLootBoxLorrish>("lootBox.golden")!;
        Log.Written += Complain;
        for (var i = 0; i < 5; i++) box.Buy(Payer, false);
        Log.Written -= Complain;
        Assert.Equal(Enumerable.Repeat("plants.carrot", 5), found);

        void Complain(LogLine line)
        {
            if (line.Level >= LogLevel.Warning) found.Add(line.Text);
        }
    }

    [Fact]
    public void ThreeTasksAreDrawnAndOnlyDoneOnesPay()
    {
        while (Season.Tutorial.Step < 13) Season.Tutorial.IncrementStep();
        Season.QuestsCheck(Payer);
        Assert.Equal(3, Season.Quests.ActiveItems.Distinct().Count(static id => id.Length > 0));
        Assert.All(Season.Quests.Items.Cast<DataQuest>(), static quest =>
            Assert.Equal(Season.Quests.SlotOf(quest.ReferenceId) < 0 ? QuestState.Collected : QuestState.Started, quest.State));

        var task = Season.Quests.At(1)!;
        var gems = Season.Gems.Value;
        Assert.False(task.Collect(Payer));
        task.Reference!.resource.GetData<DataResource>()!.Increment(task.Amount);
        Assert.True(task.Collect(Payer));
        Assert.True(Season.Gems.Value >= gems + 2);
        Season.QuestsCheck(Payer);
        Assert.False(Season.Quests.IsBusy(1));
    }

    [Fact]
    public void SiloFillsWhileNobodyIsThere()
    {
        var plot = Plant(0);
        Hire(0);
        ExtensionsBase.Reaction(StaticType.UI, Message.SiloReceived);
        Grow(90);
        Assert.Equal(0, Season.Silos.IdleProfit);
        var income = plot.IncomePerSecond;
        var held = 60 * Season.Silos.CurrentSilo.Reference!.period;
        _garden.Leave(_garden.Now.AddHours(9));
        Grow(2);
        Assert.Equal(held * income, Season.Silos.IdleProfit);
        var gold = Season.Gold.Value;
        Season.Silos.Collect(2);
        Assert.Equal(gold + (2 * held * income), Season.Gold.Value);

        // The harvest takes only what waits on the beds; the season's end empties the silo without paying.
        _garden.Leave(_garden.Now.AddHours(9));
        Grow(2);
        var season = Season.GoldSeason.Value + Season.CurrentTotalReadyIncome;
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHarvest);
        Assert.Equal((season, held * income), (Season.GoldSeason.Value, Season.Silos.IdleProfit));
        End();
        Assert.Equal(0, Season.Silos.IdleProfit);
    }

    [Fact]
    public void HelperIsNotPaidForTheTimeBeforeHeWasHired()
    {
        Plant(0);
        ExtensionsBase.Reaction(StaticType.UI, Message.SiloReceived);
        _garden.Leave(_garden.Now.AddHours(9));
        Grow(2);
        Hire(0);
        Grow(2);
        Assert.Equal(0, Season.Silos.IdleProfit);
    }

    [Fact]
    public void GardenIsAsItWasAfterARestart()
    {
        Plant(0).AddSeeds(11, Payer, true);
        Season.Gold.Set(1000);
        Plant(1);
        while (Season.Tutorial.Step < 13) Season.Tutorial.IncrementStep();
        Season.QuestsCheck(Payer);
        Season.LootBoxes.AddLootBoxes(3);
        Season.ChainStep();
        var before = State();
        _garden.Leave(_garden.Now.AddMinutes(1));
        Assert.Equal(before, State());

        static string State() => string.Join(' ', Season.Slots.Plots.Select(static plot => plot.PlantId + plot.SeedsCount + plot.State)
            .Concat(Season.Quests.ActiveItems.Select(static id => $"{id} {Season.Quests.GetItem<DataQuestLorrish>(id)!.Reference!.grades.items[0].amount}"))
            .Concat(Season.ChainPlants).Append($"{Season.LootBoxes.Owned} {Season.Chain.Counter} {Season.Row.timeChainAds.seconds} {Season.FirstSeason} {Season.Gold.Value}"));
    }

    private static DataSlotLorrish Plant(int index)
    {
        var plot = (DataSlotLorrish)Season.Slots.Items[index];
        Assert.True(plot.SetPlant(Season.Plants.Plants.First(plant => plant.Reference!.group == index).ReferenceId, Payer));
        return plot;
    }

    private static void Hire(int index)
    {
        var helper = Season.Bonuses.GetItem<DataBonusLorrish>($"pBonus.automation.{index}")!;
        helper.Grade = 1;
        helper.Send();
    }

    private static void End()
    {
        Season.NextSeason();
        ExtensionsBase.Reaction(StaticType.UI, Message.NextSeason);
    }

    /// <summary>The plots count only when somebody looks, as in the garden.</summary>
    private void Grow(double seconds)
    {
        _garden.Run(seconds);
        foreach (var plot in Season.Slots.Planted) plot.UpdateIncome();
    }
}
