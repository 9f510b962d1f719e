/*
 * Goes through the arena's menu as a player does: the shop, the pages for new things, the league,
 * the question for a rating, free people, and numbers in another language. Each test has a fresh
 * host that has run for four seconds. Many set saved values through ExtensionsBase and then tap
 * skins and back, because the return to the menu is the moment when waiting news is shown. After
 * that they read the windows, the leader's look and the gold.
 */
using Varnok.Engine;
using Varnok.HASLOW;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class MenuTests : IDisposable
{
    private readonly HeadlessHost _host = new("arena");

    public MenuTests() => _host.Run(4);

    /// <summary>
    /// Looked up at each use, so that after a restart it reads the data of the new start.
    /// </summary>
    private static DataResource Gold => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!;

    private static DataUnitsHaslow Units => ExtensionsBase.GetDatas<DataUnitsHaslow>(ReferenceType.Units)!;

    private GameManagerHaslow Manager => _host.World.Find<GameManagerHaslow>()!;

    public void Dispose() => _host.Dispose();

    private void Choose(string icon)
    {
        // An item is known by a part of its icon's path. If none matches, Find gives null and the
        // test fails here.
        _host.Hand.Tap(_host.World.FindAll<ItemObjectHaslow>().Find(item => item.skinIcon!.Sprite!.ToString()!.Contains(icon, StringComparison.Ordinal))!.Object);
        _host.Run(0.6);
    }

    [Fact]
    public void ALookIsTriedBoughtAndWornInTheNextStart()
    {
        Gold.Set(200);
        _host.Tap("skins");
        Choose("farmer");
        // Trying a look changes the leader who is shown, but not the saved choice; that is still
        // the runner until the look is bought.
        Assert.Equal("units.farmer", Manager.CurrentGameObjects[0].Name);
        Assert.Equal("units.runner", Units.Current!.ReferenceId);
        _host.Tap("buy");
        // The farmer costs 150 of the 200.
        Assert.Equal(50, Gold.Value);
        Assert.Equal("units.farmer", Units.Current!.ReferenceId);

        // Too dear, and not to be had for money.
        foreach (var icon in (string[])["magician", "pirate"])
        {
            Choose(icon);
            // What cannot be had for money may show no button to buy, so it is tapped only where
            // it is visible. Either way the farmer has to stay the chosen look.
            if (_host.World.FindByName("buy") is { ActiveInHierarchy: true }) _host.Tap("buy");
            Assert.Equal("units.farmer", Units.Current!.ReferenceId);
        }

        _host.Tap("back");
        // The pirate was tried last, so this shows that leaving the shop gives the leader back
        // what he owns.
        Assert.Equal("units.farmer", Manager.CurrentGameObjects[0].Name);
        _host.Restart();
        _host.Run(4);
        Assert.Equal("units.farmer", Manager.CurrentGameObjects[0].Name);
        Assert.Equal(50, Gold.Value);
        Assert.Empty(_host.Errors);
    }

    /// <summary>What is looked at in the shop shows on the leader, who goes into the match as he stands.</summary>
    [Fact]
    public void TheLeaderLeavesTheShopInHisOwnGlow()
    {
        Gold.Set(250);
        // The order matters. Sparks are first only tried, then bought for all 250, and then a
        // greeting is tried. The glow may be there only once the gold is 0, and trying the
        // greeting must not take it away.
        foreach (var (tab, icon, buys) in new[] { ("glows", "sparks", false), ("glows", "sparks", true), ("greetings", "hearts", false) })
        {
            _host.Tap("skins");
            _host.Tap(tab);
            Choose(icon);
            if (buys) _host.Tap("buy");
            _host.Tap("back");
            Assert.Equal(Gold.Value == 0, Manager.CurrentGameObjects[0].GetComponent<ColliderInfoHaslow>()!.Model!.Find("AuraSparks") != null);
        }
    }

    [Fact]
    public void EachNewThingHasItsPageAndOnlyOnce()
    {
        // These two values meet the conditions of the pirate and of the skier, so two pages wait
        // at once.
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.gifts.pirate")!.Set(3);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.recruits")!.Set(200);
        // The window is still closed at this point, so inactive objects have to be searched too.
        var window = _host.World.Find<WindowSkinUnlocked>(includeInactive: true)!;
        _host.Tap("skins");
        _host.Tap("back");
        // The skier's page comes first, and closing it has to bring up the pirate's without
        // another visit to the shop.
        foreach (var skin in (string[])["skier", "pirate"])
        {
            Assert.True(window.OnScreen);
            Assert.Equal("UI/Icons/Skins/" + skin, window.skinIcon!.Sprite!.ToString());
            _host.Hand.Press(Key.Escape);
            _host.Run(0.6);
        }

        _host.Tap("skins");
        _host.Tap("back");
        Assert.False(window.OnScreen);
        Assert.Empty(_host.Errors);
    }

    /// <summary>Steps go on by themselves and pay nothing: what they show has to be a thing that waits for just this step.</summary>
    [Fact]
    public void EveryStepOfAQuestUnlocksWhatItShows()
    {
        var quests = ExtensionsBase.GetDatas<DataQuests>(ReferenceType.Quests)!.All.Select(static quest => quest.Reference!).ToList();
        Assert.NotEmpty(quests);
        foreach (var (quest, step) in quests.SelectMany(static quest => quest.grades.items.Select(step => (quest, step))))
        {
            var reward = Assert.IsType<ReferenceRewardUniversal>(step.reward);
            // The thing is found through the step's reward, and its own requirement then has to
            // name the same quest and level.
            var thing = ExtensionsBase.GetData<DataObjectHaslow>(reward.resourceType, reward.resourceId);
            // A thing that is not found gives null and -1, so the comparison fails and shows the
            // step it belongs to.
            Assert.Equal((quest.id, step.level), (thing?.Reference?.requirement.questId, thing?.Reference?.requirement.level ?? -1));
        }

        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.recruits")!.Set(200);
        _host.Tap("skins");
        _host.Tap("back");
        Assert.True(_host.World.Find<WindowSkinUnlocked>(includeInactive: true)!.OnScreen);
        Assert.Equal("UI/Icons/Skins/skier", _host.World.Find<WindowSkinUnlocked>()!.skinIcon!.Sprite!.ToString());
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WhoHasWonIsAskedForARatingAndNotAgainSoon()
    {
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.wins.daily")!.Set(1);
        // The first return to the menu asks. The second comes right after the question was closed
        // and has to stay on the base page.
        foreach (var asks in (bool[])[true, false])
        {
            _host.Tap("skins");
            _host.Tap("back");
            Assert.Equal(asks ? Page.RateUs : Page.Base, VelmoreBase.UI!.CurrentPage);
            if (!asks) continue;
            _host.Hand.Press(Key.Escape);
            _host.Run(0.6);
        }
    }

    [Fact]
    public void TheLeaguePaysItsPlaceOnceAndTakesNoExperience()
    {
        var (experience, top) = (ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!, ExtensionsBase.GetData<DataTop>(ReferenceType.Tops, "tops.town")!);
        // Set to a known amount, so that the check at the end shows whether the league took any of
        // it.
        experience.Set(50);
        var gold = Gold.Value;
        // Third place pays 350 gold. The second visit to the shop is there to show that it is not
        // paid again.
        top.RewardPlace = 3;
        _host.Tap("skins");
        _host.Tap("back");
        _host.Run(2);
        Assert.True(_host.World.Find<UI.WindowTournamentReward>()!.OnScreen);
        _host.Tap("take");
        _host.Tap("skins");
        _host.Tap("back");
        _host.Run(2);
        Assert.False(_host.World.Find<UI.WindowTournamentReward>(includeInactive: true)!.OnScreen);
        Assert.Equal((gold + 350, 50), (Gold.Value, experience.Value));
        Assert.Empty(_host.Errors);
    }

    /// <summary>Also when it changes no prize, and behind a new look.</summary>
    [Fact]
    public void AClimbInTheLeagueIsTold()
    {
        // Place counts from 0, so the player starts as number 50, and the climb below is measured
        // from there.
        Assert.Equal(50, ExtensionsBase.GetData<DataTop>(ReferenceType.Tops, "tops.town")!.Place + 1);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.recruits")!.Set(200);
        // Enough to climb in the league, while the 200 recruits unlock the skier. The window for
        // the look comes first, and the news of the climb has to follow once it is closed.
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!.Set(40);
        _host.Tap("skins");
        _host.Tap("back");
        Assert.True(_host.World.Find<WindowSkinUnlocked>()!.OnScreen);
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        Assert.Contains(_host.World.FindAll<Window>(), static window => window.OnScreen && window.pages.Contains(Page.CongratulationTop));
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void FreePeopleStandInTheTownAndComeToOneMatch()
    {
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.peoples.bonus")!.Set(10);
        _host.Run(0.2);
        // Two stand in the town without a bonus, as the last count of this test shows, so ten more
        // make 12.
        Assert.Equal(12, Manager.CurrentGameObjects.Count);
        // Twelve different places mean that nobody stands inside another.
        Assert.Equal(12, Manager.CurrentGameObjects.Select(static unit => unit.Transform.Position).Distinct().Count());
        _host.Tap("play");
        _host.Run(1);
        // People won during the first second are taken off, which leaves those who came along from
        // the town.
        Assert.Equal(12, _host.World.FindAll<PlayerHaslow>().Find(static group => group.IsMine)!.Count - Manager.Counters.Recruits);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, true);
        Pages.Open(Page.Base);
        _host.Run(1);
        // The ten came to one match and are used up, though it was left early.
        Assert.Equal(2, Manager.CurrentGameObjects.Count);
        Assert.Empty(_host.Errors);
    }

    /// <summary>In German a comma would make four of four thousand.</summary>
    [Fact]
    public void NumbersOfTheMenuFollowTheLanguage()
    {
        Gold.Set(1500);
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!.Set(4321);
        // The language changes after the numbers were set, so texts that are already shown have to
        // be written anew. Thousands are then parted by a space that does not break.
        VelmoreBase.Localizator!.SetSystemLanguage(Language.German);
        Assert.StartsWith("4\u00A0321/", _host.World.Find<RankBadge>()!.progressText!.Value, StringComparison.Ordinal);
        Assert.Equal("1\u00A0500", _host.World.Find<GoldCounter>()!.value!.Value);
    }

    /// <summary>Pages that the game's code asks for.</summary>
    [Theory]
    [InlineData(Page.Shop)]
    [InlineData(Page.Equipment)]
    [InlineData(Page.CloakRoom)]
    [InlineData(Page.Inventory)]
    [InlineData(Page.Quests)]
    [InlineData(Page.Settings)]
    [InlineData(Page.ExitMenu)]
    [InlineData(Page.EditUserName)]
    [InlineData(Page.RemoveAds)]
    [InlineData(Page.VIP)]
    [InlineData(Page.RateUs)]
    public void EveryPageShowsAWindowAndTheBackKeyLeadsToTheMenu(Page page)
    {
        Pages.Open(page);
        _host.Run(0.6);
        // A window lists the pages it serves, so one window may answer for several of them.
        Assert.Contains(_host.World.FindAll<Window>(), window => window.OnScreen && window.pages.Contains(page));
        // A single press has to be enough to get from any of these pages to the menu.
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);
        Assert.True(_host.World.FindByName("play")!.ActiveInHierarchy);
        Assert.Empty(_host.Errors);
    }
}
