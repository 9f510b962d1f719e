using Varnok.Engine;
using Varnok.LORRISH;
using Xunit;

namespace Varnok.Tests;

/// <summary>The first ten minutes, from an empty folder, by somebody who only does what the screen says.</summary>
public sealed class FirstMinutesTests : IDisposable
{
    /// <summary>With this much gold the garden earns the next step by itself.</summary>
    private const double Saving = 40_000;

    private readonly HeadlessHost _host = new("crops");
    private double _played;
    private int _turn;

    private static DataLorrish Season => DataLorrish.Current;

    private World World => _host.World;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void HintsLeadFromTheFirstSeedToTheSun()
    {
        Enter();
        var reached = new List<string>();
        while (Season.Tutorial.Step < 13 && _played < 600)
        {
            var step = Season.Tutorial.Step;
            Act((int)step);
            Wait(0.5);
            if (Season.Tutorial.Step > step) reached.Add($"{step} after {_played:0} s");
        }

        Assert.True(Season.Tutorial.Step >= 13, $"stuck on the way: {string.Join(", ", reached)}; page {VelmoreBase.UI!.CurrentPage}, gold {Season.Gold.Value:0}, seeds {string.Join(' ', Season.Slots.Planted.Select(static plot => plot.SeedsCount))}");
        Assert.InRange(Season.OpenedSlots, 3, 5);
        Assert.True(Season.Bonuses.GetItem<DataBonusLorrish>("pBonus.automation.0")!.Grade > 0);
        while (VelmoreBase.UI!.CurrentPage != Page.Base && _played < 700) Leave();
        Wait(1);
        Assert.True(World.FindByName("quests") is { ActiveInHierarchy: true });
        Assert.Empty(_host.Errors);
    }

    /// <summary>The counter is there from the second rank on, the tabs only with the first helper.</summary>
    [Fact]
    public void GemCounterLeadsToTheFirstHelperAndLaterToTheGems()
    {
        Enter();
        while (Season.Tutorial.Step < 9) Season.Tutorial.IncrementStep();
        Season.Slots.Plots.First().SetPlant("plants.carrot", VelmoreBase.Profile!);
        Season.Gold.Set(1500);
        var counter = World.Find<WindowResources>()!.gemsButton!.Object;
        counter.SetActive(true);
        _host.Hand.Tap(counter);
        Wait(1);
        Assert.True(Buy());
        Assert.True(Season.Slots.Planted.First().Automation);
        Wait(1);
        _host.Hand.Tap(counter);
        Wait(1);
        Assert.True(World.FindByName("gemsList") is { ActiveInHierarchy: true });
    }

    /// <summary>In the garden itself the next hint can't be followed: holding a bed sows nothing there.</summary>
    [Fact]
    public void WhoLeavesTheSowingTooEarlyIsShownTheWayBack()
    {
        Enter();
        Season.Slots.Plots.First().SetPlant("plants.carrot", VelmoreBase.Profile!);
        while (Season.Tutorial.Step < 2) Season.Tutorial.IncrementStep();
        Pages.Open(Page.Plant);
        Wait(3);
        Assert.Equal("tutorials.main.3".Translate().Format(5), Hint());
        _host.Hand.Press(Key.Escape);
        Wait(3);
        Assert.Equal("tutorials.main.2".Translate(), Hint());
        Pages.Open(Page.Plant);
        Wait(1);
        _host.Restart();
        Wait(6);
        Assert.Equal("tutorials.main.2".Translate(), Hint());
    }

    [Fact]
    public void LaterHintsStayOutOfTheShopAlsoAfterARestart()
    {
        Enter();
        while (Season.Tutorial.Step < 11) Season.Tutorial.IncrementStep();
        _host.Restart();
        Wait(6);
        Assert.NotNull(Hint());
        Pages.Open(Page.Shop);
        Wait(1);
        Assert.Null(Hint());
    }

    [Theory]
    [InlineData("choose")]
    [InlineData("ask")]
    public void BackKeyLeadsFromEachWindowOfTheSettingsBackToThem(string button)
    {
        Enter();
        Tap("settings");
        Wait(1);
        _host.Hand.Tap(World.Find<WindowSettingsLorrish>()!.Object.FindDeep(button)!);
        Wait(1);
        Assert.NotEqual(Page.Settings, VelmoreBase.UI!.CurrentPage);
        _host.Hand.Press(Key.Escape);
        Wait(1);
        Assert.Equal(Page.Settings, VelmoreBase.UI.CurrentPage);
    }

    /// <summary>The hints come some seconds after what they wait for; the market can be faster.</summary>
    [Fact]
    public void WhoeverHarvestsBeforeTheHintsIsToldHowToLoadTheCart()
    {
        Enter();
        while (Season.Tutorial.Step < 14) Season.Tutorial.IncrementStep();
        Pages.Open(Page.Harvest);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHarvest);
        Wait(3);
        Assert.Equal(16, Season.Tutorial.Step);
        Assert.True(World.FindByName("hint") is { ActiveInHierarchy: true });
        Assert.Empty(_host.Errors);
    }

    private string? Hint() => World.FindByName("hint") is { ActiveInHierarchy: true } hint ? hint.FindDeep("text")!.GetComponent<Text>()!.Value : null;

    private void Enter()
    {
        while (World.FindByName("agree") is not { ActiveInHierarchy: true } && _played < 10) Wait(0.5);
        Tap("agree");
        Wait(2);
    }

    /// <summary>What each hint asks for, and between the hints what anybody would do: plant, collect, buy.</summary>
    private void Act(int step)
    {
        if (VelmoreBase.UI!.CurrentPage is not (Page.Base or Page.Plant))
        {
            if (VelmoreBase.UI.CurrentPage == Page.Shop && Buy()) return;
            Leave();
            return;
        }

        switch (step)
        {
            case 2:
                Tap("mode");
                return;
            case 3:
                Tap("Slot_0");
                return;
            case 4:
                Tap("mode");
                return;
            case 8 or 9:
                Tap("shop");
                return;
            case 10:
                Tap("cloud");
                return;
            case 12:
                Tap("sun");
                return;
        }

        if (VelmoreBase.UI.CurrentPage == Page.Plant)
        {
            Sow();
            return;
        }

        if (Plant()) return;
        Collect();
        if (step == 7 || Season.Gold.Value is < 30 or > Saving) return;
        _turn++;
        if (step == 11 && _turn % 2 == 0) Tap("shop");
        else Tap("mode");
    }

    private bool Plant()
    {
        var free = Season.Slots.Plots.FirstOrDefault(static plot => plot.State == SlotState.Enabled);
        if (free == null) return false;
        Tap($"Slot_{free.Reference!.group}");
        Wait(0.5);
        _host.Hand.Tap(World.FindByName("crops")!.Children[0]);
        Wait(0.5);
        return true;
    }

    /// <summary>One sweep from the back to the front.</summary>
    private void Collect()
    {
        foreach (var plot in Season.Slots.Planted)
            if (plot.IncomeReady > 0) Tap($"Slot_{plot.Reference!.group}");
    }

    private void Sow()
    {
        foreach (var plot in Season.Slots.Planted.Reverse())
            for (var i = 0; i < 12 && plot.State == SlotState.PlantOn; i++) Tap($"Slot_{plot.Reference!.group}");
        Tap("mode");
    }

    /// <summary>Gems are for later: their offers have a banner.</summary>
    private bool Buy()
    {
        var shop = World.Find<WindowShopLorrish>()!;
        if (shop.Object.GetComponentsInChildren<ItemShop>().FirstOrDefault(static item => item is { header.Object.ActiveSelf: false, button: { Object.ActiveInHierarchy: true, Interactable: true } }) is not { } offer) return false;
        _host.Hand.Tap(offer.button!.Object);
        Wait(0.3);
        return true;
    }

    private void Leave()
    {
        if (VelmoreBase.UI!.CurrentPage == Page.RateUs) Tap("later");
        else _host.Hand.Tap(World.Roots.SelectMany(static root => root.GetComponentsInChildren<WindowLorrish>()).First(window => window.pages.Contains(VelmoreBase.UI.CurrentPage) && window.Object.FindDeep("close") != null).Object.FindDeep("close")!);
        Wait(0.5);
    }

    private void Tap(string name)
    {
        if (World.FindByName(name) is { ActiveInHierarchy: true } item) _host.Hand.Tap(item);
        Wait(0.15);
    }

    private void Wait(double seconds)
    {
        _host.Run(seconds);
        _played += seconds;
    }
}
