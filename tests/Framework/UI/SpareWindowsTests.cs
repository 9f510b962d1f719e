/*
 * Opens the window templates for Instagram, VIP, quests and the daily streak in a running
 * interface and works them by taps, as a player would. The constructor goes from content to tables
 * and records, starts the player, and then adds the texts, the item factory, the loader and the
 * hub. Open makes a window from its template and requests its page, with Career as the page to
 * return to. Dispose also checks the error log, so an error logged during a test fails it even
 * when its own checks pass.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests.UI;

/// <summary>The ready windows that a game may take, with the pictures and texts that all games share.</summary>
public sealed class SpareWindowsTests : IDisposable
{
    private readonly Player _player = new(profile: static () => new Profile());
    /// <summary>
    /// Each test has its own temporary folder, so templates written by one cannot reach another.
    /// </summary>
    private readonly string _content = Directory.CreateTempSubdirectory("varnok-content-").FullName;
    private readonly UIMain _hub;

    public SpareWindowsTests()
    {
        ContentTypes.Register(typeof(UIMain).Assembly);
        // Lets a template name the types of this assembly; the one for ItemQuest below uses Entry.
        ContentTypes.Register(typeof(SpareWindowsTests).Assembly);
        _player.Host.World.Content.Add(_content);
        // The calendar's day borrows a shared template, while a quest is just an Entry, which is
        // enough to count the rows of the list.
        Write("ItemDailyBonus", """<Use template="UI/Items/StreakDay"/>""");
        Write("ItemQuest", """<Object size="400 80"><Varnok.Tests.UI.Entry/></Object>""");

        // Day n pays n coins and has the order n - 1: day1 pays 1 coin at order 0, day7 pays 7 at
        // order 6.
        var rewards = Enumerable.Range(1, 7).Select(static day => new ReferenceRewardUniversal(ReferenceType.Resources, "coins", day) { id = $"day{day}", order = day - 1 });
        _player.Tables[ReferenceType.RewardsCounter] = new ReferenceRewardsCounter
        {
            items = [new() { id = "rewards.daily", dataCounterId = "longs.daily", rewards = new() { items = [.. rewards] } }],
        };
        _player.Tables[ReferenceType.Quests] = new ReferenceQuests { itemsAds = [new() { id = "quests.first" }, new() { id = "quests.second" }] };
        // Start comes last, when the tables and rows are in place. The row longs.daily is needed
        // because rewards.daily names it as its counter.
        _player.WithResource("coins", 0).With(new ReferencePurchase { id = "club", costLabel = "label_free" }).With(new ReferenceBool { id = "bools.instagramOpen" })
            .With(new ReferenceLong { id = "longs.daily" }, new ReferenceLong { id = "longs.daily.days" }).Start();

        new SceneObject("Texts").AddComponent<Localization>(static texts => texts.availableLanguages = [Language.English, Language.Russian]);
        new SceneObject("Items").AddComponent<ItemsFactory>();
        new SceneObject("Pictures").AddComponent<ResourcesLoader>();
        _hub = new SceneObject("Interface", null, rect: true).AddComponent<UIMain>(static hub => hub.pathToLoading = "UI/Nothing");
        _hub.Object.GetOrAdd<Canvas>();
        // Lets the services and the hub start before a test opens its first window.
        _player.Host.Step();
    }

    private double Coins => _player.Resource("coins").Value;

    public void Dispose()
    {
        // The player and the folder go first and the check comes last, so that a failed check
        // leaves no folder behind.
        _player.Dispose();
        Directory.Delete(_content, recursive: true);
        Assert.Empty(_player.Host.Errors);
    }

    [Theory]
    [InlineData("Instagram", "close", "Join us")]
    [InlineData("VIP", "buy", "Membership")]
    [InlineData("Quests", "close", "Quests")]
    [InlineData("DailyStreak", "closeH", "Daily gift")]
    public void WindowOpensAndLeadsBack(string template, string wayOut, string title)
    {
        var window = Open(template);
        Assert.True(window.OnScreen);
        Assert.Equal(title, Title);
        // A button without a label passes, since null differs from an empty text; what fails is a
        // label that is there but empty.
        Assert.All(window.Object.GetComponentsInChildren<Button>(), static button => Assert.NotEqual("", button.Object.Find("label")?.GetComponent<Text>()?.Value));
        // The window stays open while the language changes, so the title has to follow without
        // being filled again by a new request.
        Localization.SetSystemLanguage(Language.Russian);
        Assert.NotEqual(title, Title);

        _player.Host.Hand.Tap(Find(wayOut));
        // Gives the window time to leave the screen after the tap.
        _player.Host.Run(0.5);
        Assert.Equal((false, Page.Career), (window.OnScreen, _hub.CurrentPage));
    }

    [Fact]
    public void CalendarGivesTheDaysReward()
    {
        var window = Open("DailyStreak");
        // One item for each of the seven rewards in the table.
        Assert.Equal(7, window.Object.GetComponentsInChildren<ItemDailyBonus>().Count);
        _player.Host.Hand.Tap(Find("takeH"));
        // The first day pays 1 coin, and it is there right after the tap. The window then closes
        // by itself within 2.5 s.
        Assert.Equal(1, Coins);
        _player.Host.Run(2.5);
        Assert.Equal(Page.Career, _hub.CurrentPage);
    }

    [Fact]
    public void VisitOfTheMakersPageIsThankedFor()
    {
        var window = (WindowInstagram)Open("Instagram");
        // The address and the reward are set after the window has opened, but they must be there
        // before the tap that uses them.
        window.companyInstagramUrl = "page";
        window.reward = new ReferenceRewardUniversal(ReferenceType.Resources, "coins", 5);
        _player.Host.Hand.Tap(Find("ok"));
        _player.Host.Run(0.5);
        // One tap pays the 5 coins, marks the visit in its record and leads back to Career.
        Assert.Equal((5, true, Page.Career), (Coins, _player.Record<DataBool>(ReferenceType.Bools, "bools.instagramOpen").Value, _hub.CurrentPage));
        Assert.Equal(["page"], _player.Host.Device.Opened);
    }

    [Fact]
    public void QuestsAreListedOnce()
    {
        var window = Open("Quests");
        // Leaving and coming back shows the window a second time. Two quests must still give two
        // entries, not four.
        _hub.Reaction(Message.RequestPage, [Page.Base]);
        _hub.Reaction(Message.RequestPage, [Page.Quests]);
        Assert.Equal(2, window.Object.GetComponentsInChildren<Entry>().Count);
    }

    private static Localization Localization => (Localization)ExtensionsBase.Instance(StaticType.Localization)!;

    private string Title => Find("title").GetComponent<Text>()!.Value;

    /// <summary>
    /// Searches the whole world by name and not just the open window, so two windows with equal
    /// names inside would get in each other's way.
    /// </summary>
    private SceneObject Find(string name) => _player.Host.World.FindByName(name)!;

    /// <summary>
    /// The purchase and the pages are filled in before the step in which the window starts. A
    /// template without pages gets Boost, as there must be a first page to request. The second
    /// parameter, Career, is where the ways out lead.
    /// </summary>
    private Window Open(string template)
    {
        var window = _player.Host.World.Templates.Create($"UI/Windows/{template}", _hub.Object).GetComponent<Window>()!;
        if (window is WindowVIP club) club.purchaseId = "club";
        if (window.pages.Count == 0) window.pages = [Page.Boost];
        _player.Host.Step();
        _hub.Reaction(Message.RequestPage, [window.pages[0], Page.Career]);
        // Windows grow when they appear.
        _player.Host.Run(0.5);
        return window;
    }

    /// <summary>
    /// The factory looks for an item by the name of its type, so the file name has to be that of
    /// the UIItemType.
    /// </summary>
    private void Write(string item, string xml)
    {
        var file = Path.Combine(_content, "templates/UI/Items/ItemType", item + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, xml);
    }

    private sealed class Profile : ProfileBase
    {
        private readonly DataRewardsCounter _counters = new();
        private readonly DataQuests _quests = new();

        /// <summary>
        /// Keeps the collections of the base profile and adds those for reward counters and quests,
        /// which the calendar and the quest list use.
        /// </summary>
        protected override List<(string Key, DataCollection Collection)> GetCollections() =>
            [.. base.GetCollections(), ("counters", _counters), ("quests", _quests)];
    }
}
