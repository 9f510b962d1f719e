using Varnok.Engine;
using Varnok.LORRISH;
using Xunit;

namespace Varnok.Tests;

/// <summary>What could lock the garden up, or lose what the player had earned.</summary>
public sealed class HarvestTests : IDisposable
{
    private readonly HeadlessHost _host = new("crops");

    private static DataLorrish Season => DataLorrish.Current;

    public HarvestTests()
    {
        _host.Run(3);
        _host.Hand.Tap(_host.World.FindByName("agree")!);
        _host.Run(2);
        while (Season.Tutorial.Step < 18) Season.Tutorial.IncrementStep();
        Season.Gold.Set(1e30);
        foreach (var plot in Season.Slots.Plots.Take(6)) plot.SetPlant(Season.Plants.Plants.First(plant => plant.Reference!.group == plot.Reference!.group).ReferenceId, VelmoreBase.Profile!);
        Season.GoldSeason.Set(2e9);
        _host.Run(1);
        // So many beds bring the question for a rating.
        Pages.Open(Page.Base);
        _host.Run(1);
    }

    public void Dispose()
    {
        _host.Dispose();
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void SeasonEndsWhateverIsTappedDuringTheHarvest()
    {
        Harvest();
        Load(Season.Slots.Planted.First());
        _host.Hand.Tap(_host.World.FindByName("tractor")!);
        _host.Run(1);
        Assert.Equal(Page.Harvest, VelmoreBase.UI!.CurrentPage);

        // Also for somebody who got out all the same, and comes again by the market.
        Pages.Open(Page.Base);
        _host.Run(1);
        Harvest();
        foreach (var plot in Season.Slots.Planted.Skip(1)) Load(plot);
        _host.Run(6);
        Assert.Equal(Page.NextSeason, VelmoreBase.UI.CurrentPage);
    }

    [Fact]
    public void WhoStopsLoadingIsToldHowItGoes()
    {
        var lesson = "tutorials.main.16".Translate();
        var window = _host.World.Find<WindowTutorial>()!;
        _host.Run(3);
        Assert.Equal("tutorials.main.18".Translate(), window.text!.Value);
        Harvest();
        Assert.Equal(lesson, window.text.Value);

        // Once the album is known there is no hint that would have to make room.
        Pages.Open(Page.Crops);
        Pages.Open(Page.Base);
        _host.Run(1);
        Harvest();
        Load(Season.Slots.Planted.First());
        Assert.False(window.hint!.Object.ActiveInHierarchy);
        _host.Run(6);
        Assert.Equal(lesson, window.text.Value);
        Assert.True(window.hint.Object.ActiveInHierarchy);
        Pages.Open(Page.Base);
        _host.Run(1);
        Assert.False(window.hint.Object.ActiveInHierarchy);
    }

    [Fact]
    public void ShopStopsCallingWhenTheMoneyIsGone()
    {
        var bell = _host.World.Find<WindowTopRight>()!.btnShopNotification!.Transform;
        Season.Gold.Set(0);
        _host.Run(1);
        var quiet = bell.LocalScale;
        Season.Gold.Set(1e30);
        _host.Run(2);
        Assert.NotEqual(quiet, bell.LocalScale);
        Season.Gold.Set(0);
        _host.Run(1);
        Assert.Equal(quiet, bell.LocalScale);
    }

    [Fact]
    public void NoticesComeOneAtATimeAndEachKindOnce()
    {
        _host.Run(30);
        foreach (var kind in new[] { PopupType.Sowing, PopupType.Sunshine, PopupType.Sowing, PopupType.Sunshine, PopupType.Sunshine })
            ExtensionsBase.Reaction(StaticType.UI, Message.NewPopup, kind);
        var seen = new List<string>();
        for (var i = 0; i < 100; i++)
        {
            _host.Run(0.1);
            if (_host.World.Find<ItemPopup>()?.text!.Value is { } line && seen.LastOrDefault() != line) seen.Add(line);
        }

        Assert.Equal(["popup_sowing".Translate(), "popup_sunshine".Translate()], seen);
    }

    [Fact]
    public void CoinAboveABedCanBeTapped()
    {
        _host.Run(2);
        var coin = _host.World.FindByName("Slot_0")!.FindDeep("coin")!;
        Assert.True(coin.ActiveSelf);
        var gold = Season.GoldSeason.Value;
        _host.Hand.Tap(coin);
        _host.Run(0.2);
        Assert.True(Season.GoldSeason.Value > gold);
    }

    [Fact]
    public void GoldOfTheNightInAHarvestIsPaidInSeeds()
    {
        var helper = Season.Bonuses.GetItem<DataBonusLorrish>("pBonus.automation.4")!;
        helper.Grade = 1;
        helper.Send();
        Harvest();
        var gold = Season.GoldSeason.Value;
        _host.Restart();
        _host.Sleep(TimeSpan.FromHours(12));
        _host.Run(5);
        Assert.Equal(Page.NextSeason, VelmoreBase.UI!.CurrentPage);
        Assert.InRange(Season.GoldSeason.Value, gold + 1e8, 3e9);
    }

    [Fact]
    public void OpenedBoxIsThePlayersAtOnce()
    {
        Pages.Open(Page.Crops);
        _host.Run(1);
        var before = Parts();
        Season.LootBoxes.GetItem<DataLootBoxLorrish>("lootBox.golden")!.Buy(VelmoreBase.Profile!, false);
        Assert.Equal(before + 1, Parts());

        static long Parts() => Season.Plants.Plants.Sum(static plant => (10 * (plant.Level + 1)) + long.PopCount(plant.UnlockState));
    }

    [Fact]
    public void RainThatIsFullCannotBeAskedForAndComesAgain()
    {
        var rain = ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, "timeBonuses.rain")!;
        while (!rain.IsFull) rain.Activate();
        Pages.Open(Page.BonusCloud);
        _host.Run(1);
        var button = _host.World.Find<WindowBonusCloud>()!.btnAction!;
        Assert.False(button.Interactable);
        var answers = new List<bool>();
        rain.Buy(VelmoreBase.Profile!, true, answers.Add);
        Assert.Equal([false], answers);
        rain.EndTS = 0;
        _host.Run(1);
        Assert.True(button.Interactable);
    }

    [Fact]
    public void EachCrownBringsWhatItsOfferPromises()
    {
        var plot = Season.Slots.Planted.First();
        var crown = Season.Bonuses.GetItem<DataBonusLorrish>("pBonus.profits.permanent")!;
        var plain = plot.IncomeValue;
        Season.Gems.Set(5000);
        ExtensionsBase.Reaction(StaticType.UI, Message.TutorialStepComplete, 9L);
        Pages.Open(Page.Shop, 4);
        _host.Run(1);
        for (var i = 0; i < 3; i++)
        {
            var offer = _host.World.Find<WindowShopLorrish>()!.Object.GetComponentsInChildren<ItemShop>().Single(item => item.title!.Value == "pBonus.profits.permanent.title".Translate());
            var (words, picture) = (offer.text!.Value, offer.textCenter2!.Value);
            crown.Buy(VelmoreBase.Profile!);
            _host.Run(0.2);
            var times = $"{plot.IncomeValue / plain:0}";
            Assert.Equal(times, picture);
            Assert.Contains($"×{times},", words, StringComparison.Ordinal);
        }
    }

    /// <summary>In German hours and seconds begin with the same letter.</summary>
    [Theory]
    [InlineData(4, " 50s")]
    [InlineData(5, " 1min 40s")]
    public void CropsTellHowLongTheyTake(int bed, string time)
    {
        VelmoreBase.Localizator!.SetSystemLanguage(Language.German);
        Pages.Open(Page.PickPlant, Season.Slots.Plots.ElementAt(bed));
        _host.Run(1);
        Assert.EndsWith(time, _host.World.Find<WindowPickPlant>()!.income!.Value, StringComparison.Ordinal);
    }

    [Fact]
    public void NextWagonComesWithoutTheLastChoice()
    {
        for (var i = 0; i < 2; i++)
        {
            while (Season.Chain.Counter < 6) Season.ChainStep();
            _host.Sleep(TimeSpan.FromHours(19));
            Pages.Open(Page.Chain);
            _host.Run(1);
            var wagon = _host.World.Find<WindowChain>()!;
            var choices = wagon.toggles;
            Assert.DoesNotContain(choices, static choice => choice.IsOn);
            _host.Hand.Tap(choices[1].Object);
            _host.Run(0.5);
            Assert.True(choices[1].IsOn);
            _host.Hand.Tap(wagon.buttonAction!.Object);
            _host.Run(1);
            Assert.Equal(0, Season.Chain.Counter);
            Pages.Open(Page.Base);
            _host.Run(1);
        }
    }

    [Fact]
    public void MaxSowsAllThatCanBePaidAlsoAboveTheLastMilestone()
    {
        var plot = Season.Slots.Planted.First();
        plot.AddSeeds(1000, VelmoreBase.Profile!, true);
        Season.Gold.Set(0);
        Pages.Open(Page.Plant);
        _host.Run(1);
        var count = _host.World.Find<WindowBotLeft>()!.pcmModeButton!.Object;
        for (var i = 0; i < 2; i++) _host.Hand.Tap(count);
        Season.Gold.Set(plot.AddSeedsPrice(VelmoreBase.Profile!, 50));
        _host.Run(0.2);
        _host.Hand.Tap(_host.World.FindByName("Slot_0")!);
        Assert.Equal(1051, plot.SeedsCount);
    }

    /// <summary>"Nothing is lost", says the page that follows.</summary>
    [Fact]
    public void FilmThatWasClosedLeavesTheSunInTheSky()
    {
        _host.Run(5);
        Pages.Open(Page.BonusSun);
        _host.Run(1);
        var button = _host.World.Find<WindowBonusSun>()!.btnAction!;
        _host.Hand.Tap(button.Object);
        _host.Run(1);
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        Assert.Equal(Page.AdsError, VelmoreBase.UI!.CurrentPage);
        Pages.Open(Page.BonusSun);
        _host.Run(5);
        _host.Hand.Tap(button.Object);
        _host.Run(5);
        Assert.True(Season.IsBonusSunActive);
    }

    [Fact]
    public void SunsClockEndsAtZero()
    {
        Season.BonusSun.Activate();
        var clock = _host.World.Find<WindowSun>()!.timeLeft!;
        for (var i = 0; i < 320; i++)
        {
            _host.Run(0.1);
            Assert.DoesNotContain('-', clock.Value);
        }
    }

    [Fact]
    public void SunThatSetWhileOneSowedIsToldBackInTheGarden()
    {
        Season.BonusSun.Activate();
        Pages.Open(Page.Plant);
        _host.Run(Season.BonusSun.Left.current + 1);
        Assert.Equal(Page.Plant, VelmoreBase.UI!.CurrentPage);
        Pages.Open(Page.Base);
        _host.Run(1);
        Assert.Equal(Page.SunResult, VelmoreBase.UI.CurrentPage);
    }

    private void Harvest()
    {
        Pages.Open(Page.Harvest);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHarvest);
        _host.Run(2);
    }

    /// <summary>Takes all plants off a bed, one after the other.</summary>
    private void Load(DataSlotLorrish plot)
    {
        var bed = _host.World.FindByName($"Slot_{plot.Reference!.group}")!;
        for (var i = 0; i < 10; i++)
        {
            _host.Hand.Tap(bed);
            _host.Run(0.3);
        }
    }
}
