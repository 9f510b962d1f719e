using System.Numerics;
using Varnok.Engine;
using Varnok.HASLOW;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class MenuTests : IDisposable
{
    private readonly HeadlessHost _host = new("arena");

    public MenuTests() => _host.Run(4);

    private static DataResource Gold => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!;

    private static DataUnitsHaslow Units => ExtensionsBase.GetDatas<DataUnitsHaslow>(ReferenceType.Units)!;

    private GameManagerHaslow Manager => _host.World.Find<GameManagerHaslow>()!;

    public void Dispose() => _host.Dispose();

    private void Choose(string icon)
    {
        _host.Hand.Tap(_host.World.FindAll<ItemObjectHaslow>().Find(item => item.skinIcon!.Sprite!.ToString()!.Contains(icon, StringComparison.Ordinal))!.Object);
        _host.Run(0.6);
    }

    [Fact]
    public void ALookIsTriedBoughtAndWornInTheNextStart()
    {
        Gold.Set(200);
        _host.Tap("skins");
        Choose("farmer");
        Assert.Equal("units.farmer", Manager.CurrentGameObjects[0].Name);
        Assert.Equal("units.runner", Units.Current!.ReferenceId);
        _host.Tap("buy");
        Assert.Equal(50, Gold.Value);
        Assert.Equal("units.farmer", Units.Current!.ReferenceId);

        // Too dear, and not to be had for money.
        foreach (var icon in (string[])["magician", "pirate"])
        {
            Choose(icon);
            if (_host.World.FindByName("buy") is { ActiveInHierarchy: true }) _host.Tap("buy");
            Assert.Equal("units.farmer", Units.Current!.ReferenceId);
        }

        _host.Tap("back");
        Assert.Equal("units.farmer", Manager.CurrentGameObjects[0].Name);
        _host.Restart();
        _host.Run(4);
        Assert.Equal("units.farmer", Manager.CurrentGameObjects[0].Name);
        Assert.Equal(50, Gold.Value);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void AllThatIsNewIsAnnouncedAtOnceAndOnlyOnce()
    {
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.gifts.pirate")!.Set(3);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.recruits")!.Set(200);
        Assert.True(Units.Dictionary["units.pirate"] is DataUnitHaslow pirate && pirate.Available(VelmoreBase.Payer!));
        _host.Tap("skins");
        _host.Tap("back");
        var window = _host.World.Find<WindowSkinUnlocked>()!;
        Assert.True(window.OnScreen);
        Assert.Equal(1, window.others.Count(static other => other.Object.ActiveSelf));
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);
        _host.Tap("skins");
        _host.Tap("back");
        Assert.False(_host.World.Find<WindowSkinUnlocked>(includeInactive: true)!.OnScreen);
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
            var thing = ExtensionsBase.GetData<DataObjectHaslow>(reward.resourceType, reward.resourceId);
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
    public void TheLeaguePaysItsPlaceOnceAndTakesNoExperience()
    {
        var (experience, top) = (ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!, ExtensionsBase.GetData<DataTop>(ReferenceType.Tops, "tops.town")!);
        experience.Set(50);
        var gold = Gold.Value;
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

    [Fact]
    public void OnTheDayOfStatuesPeopleStandAroundThem()
    {
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.matches")!.Set(4);
        _host.Tap("skins");
        _host.Tap("back");
        _host.Tap("play");
        _host.Run(5);
        var statues = _host.World.FindAll<UnitGift>();
        var people = _host.World.FindAll<PController>();
        var admired = statues.Count(statue => people.Count(person => Vector3.Distance(person.Transform.Position, statue.Transform.Position) < 12) >= 4);
        Assert.True(admired > statues.Count / 2, $"{admired} of {statues.Count}");
    }

    [Fact]
    public void TheMenuNamesTheNextLookAndTheNextKindOfMatch()
    {
        Gold.Set(150);
        _host.Run(0.2);
        Assert.True(_host.World.FindByName("getIt")!.ActiveInHierarchy);
        Assert.Equal("150/150", _host.World.Find<NextGoal>()!.progressText!.Value);
        _host.Tap("getIt");
        Assert.Equal("units.farmer", Manager.CurrentGameObjects[0].Name);
        _host.Tap("back");

        Assert.Null(Manager.Day);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.matches")!.Set(2);
        _host.Tap("skins");
        _host.Tap("back");
        Assert.Equal("day_giant", Manager.Day!.name);

        // A match that is begun and left does not use up its kind.
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.sessions")!.Set(3);
        _host.Tap("skins");
        _host.Tap("back");
        Assert.Equal("day_giant", Manager.Day!.name);
        Assert.True(_host.World.FindByName("dayCard")!.ActiveInHierarchy);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void FreePeopleStandInTheTownAndComeToOneMatch()
    {
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.peoples.bonus")!.Set(10);
        _host.Run(0.2);
        Assert.Equal(12, Manager.CurrentGameObjects.Count);
        Assert.Equal(12, Manager.CurrentGameObjects.Select(static unit => unit.Transform.Position).Distinct().Count());
        _host.Tap("play");
        _host.Run(1);
        Assert.Equal(12, _host.World.FindAll<PlayerHaslow>().Find(static group => group.IsMine)!.Count - Manager.Counters.Recruits);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, true);
        Pages.Open(Page.Base);
        _host.Run(1);
        Assert.Equal(2, Manager.CurrentGameObjects.Count);
        Assert.Empty(_host.Errors);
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
        Assert.Contains(_host.World.FindAll<Window>(), window => window.OnScreen && window.pages.Contains(page));
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);
        Assert.True(_host.World.FindByName("play")!.ActiveInHierarchy);
        Assert.Empty(_host.Errors);
    }
}
