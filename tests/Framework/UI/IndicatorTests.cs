/*
 * Checks the widgets that mirror a player's progress: the mark of a feature, the place and the
 * list of a leaderboard, and the crosshair. The records come from a Career with one leaderboard,
 * and the widgets are built in code, with a template written to a temporary folder for the list's
 * items. Dispose requires that the host met no errors, so a test can fail there after its own
 * checks have passed.
 */
using Varnok.Engine;
using Varnok.Tests.Records;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class IndicatorTests : IDisposable
{
    private readonly Career _career = new Career(static () => [new ReferenceTops { items = [new() { id = "tops.earnings" }] }]).Start();
    private readonly string _content = Directory.CreateTempSubdirectory("varnok-lines-").FullName;

    public void Dispose()
    {
        Assert.Empty(Host.Errors);
        _career.Dispose();
        Directory.Delete(_content, recursive: true);
    }

    private HeadlessHost Host => _career.Player.Host;

    private DataTop Top => _career.Record<DataTop>(ReferenceType.Tops, "tops.earnings");

    [Fact]
    public void OpenedFeatureIsShownAndPresentedOnce()
    {
        new SceneObject("Queue").AddComponent<EventsQueue>();
        var gold = _career.Player.Resource("resources.gold");
        var feature = (DataFeature)new DataFeatures().Create(new ReferenceFeature { id = "shop", icon = "icons/shop", name = "Shop", requirement = new Rich(gold) })!;
        var mark = new SceneObject("Mark");
        var checker = new SceneObject("Checker", null, rect: true).AddComponent<FeatureChecker>(c => (c.gameObjectActivate, c.showHand) = (mark, true));
        checker.SetFeature(feature);
        Assert.Equal((false, false), (mark.ActiveSelf, feature.Show));

        // 500 is just enough for Rich, and the second change meets a feature already open, which
        // must not be presented again.
        gold.Set(500);
        gold.Set(600);
        Assert.Equal((true, true), (mark.ActiveSelf, feature.Show));
        // The queue is sent twice with steps between, so a second presentation would show up here
        // and fail the Single checks.
        VelmoreBase.EventsQueue!.SendFromQueue();
        Host.Step(2);
        VelmoreBase.EventsQueue.SendFromQueue();
        Host.Step(2);
        var request = Assert.Single(_career.Heard.Heard, static heard => heard.Message == Message.RequestPage);
        Assert.Equal([Page.CongratulationFeature, "icons/shop", "Shop"], request.Parameters);
        Assert.Single(_career.Heard.Messages, Message.ShowHand);

        // The feature is already marked as shown, so a checker added later leaves the mark on
        // though the gold falls below 500.
        new SceneObject("Later", null, rect: true).AddComponent<FeatureChecker>(c => c.gameObjectActivate = mark).SetFeature(feature);
        gold.Set(0);
        Assert.True(mark.ActiveSelf);
    }

    [Fact]
    public void PlaceIsCountedFromOne()
    {
        var checker = new SceneObject("Place", null, rect: true).AddComponent<TopChecker>(static c => c.captionText = c.Object.AddComponent<Text>());
        // One member, the player, at Place 0; the caption stays empty until Enter and then shows 0
        // + 1.
        AddMembers(1, 0);
        Assert.Equal("", checker.captionText!.Value);
        Top.Enter();
        Assert.Equal("1", checker.captionText.Value);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(25, 0.489)]
    [InlineData(49, 0)]
    public void EnteredLeaderboardListsItsMembersAndShowsThePlayersLine(int place, float position)
    {
        new SceneObject("Coroutines").AddComponent<Coroutines>();
        new SceneObject("Items").AddComponent<ItemsFactory>();
        Directory.CreateDirectory(Path.Combine(_content, "templates/UI/Items/ItemType"));
        File.WriteAllText(Path.Combine(_content, "templates/UI/Items/ItemType/ItemTop.xml"), """<Object size="300 50"><Entry/></Object>""");
        ContentTypes.Register(typeof(Entry).Assembly);
        Host.World.Content.Add(_content);
        var screen = new SceneObject("Screen", null, rect: true);
        screen.AddComponent<Canvas>();
        var view = new SceneObject("View", screen, rect: true);
        view.Rect.SizeDelta = new(300, 300);
        var list = new SceneObject("List", view, rect: true);
        (list.Rect.AnchorMin, list.Rect.AnchorMax, list.Rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        list.AddComponent<VerticalLayout>();
        list.AddComponent<ContentSizeFitter>(static f => f.FitHeight = true);
        var tab = new TransformMapper
        {
            parent = list.Transform, scroll = view.AddComponent<ScrollView>(s => s.Content = list.Rect), button = view.AddComponent<Button>(),
            enterTab = new SceneObject("Enter"), topTab = new SceneObject("Members"), loading = new SceneObject("Loading"),
        };
        tab.Init();
        tab.Init();
        Assert.Equal((true, false), (tab.enterTab.ActiveSelf, tab.topTab.ActiveSelf));

        tab.button.Press();
        Assert.Equal((false, true, true), (tab.enterTab.ActiveSelf, tab.topTab.ActiveSelf, tab.loading.ActiveSelf));
        AddMembers(50, place);
        Host.Step(3);
        Assert.Equal((50, false), (list.Children.Length, tab.loading.ActiveSelf));
        Assert.Equal(position, tab.scroll.VerticalPosition, 3);
    }

    [Fact]
    public void SightWidensWithEveryShotAndNarrowsAgain()
    {
        var sight = new SceneObject("Sight", null, rect: true).AddComponent<Crosshair>(static c => c.image = c.Object.AddComponent<Image>());
        Host.Step();
        for (var i = 0; i < 3; i++) _career.Hub.Reaction(Message.Shot, []);
        Host.Step();
        // The range reaches a little below 1.6 to leave room for the narrowing within the step.
        Assert.InRange(sight.Transform.LocalScale.X, 1.59f, 1.6f);
        Host.Run(1.3);
        // The scale comes to rest at exactly 1 and does not fall below it.
        Assert.Equal(1, sight.Transform.LocalScale.X);
        _career.Hub.Reaction(Message.Zoom, [true]);
        Assert.False(sight.image!.Object.ActiveSelf);
    }

    private void AddMembers(int count, int mine)
    {
        for (var i = 0; i < count; i++)
            Top.Members.Add(new DataMember { Id = $"{i}", ReferenceId = $"m{i}", Place = i, IsMe = i == mine });
        // Sent once, after the loop, when the list is complete.
        Top.Members.Send();
    }

    private sealed class Rich(DataResource gold) : RequirementUnitLevel
    {
        public override Data Watched => gold;

        public override bool Check(IPayer payer) => gold.Value >= 500;
    }
}
