/*
 * Checks how the UI hub turns messages into pages and loads the parts that belong to them. A Stage
 * supplies the hub and its host and keeps the heard messages as text in Heard. Tests write
 * templates below UI/Parts first, then send a request and compare the hub's children, the current
 * page and the messages. Loaded and Visible read those children, with and without the hidden ones.
 * Templates have to be written before the step or request that loads them.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class UIMainTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void PartsAreSwappedAndTheCommonOneStays()
    {
        // The folder below Parts ties a template to a stage of the game: Loading comes with the
        // first step, Base and Battle with their pages, and Common together with Base.
        _stage.WriteTemplate("UI/Parts/Loading/Load", """<Object><WindowBase hideOnStart="false" pages="LoadingScreen"/></Object>""");
        _stage.WriteTemplate("UI/Parts/Base/Bay", """<Object><WindowBase hideOnStart="false"/></Object>""");
        _stage.WriteTemplate("UI/Parts/Battle/Fight", "<Object/>");
        _stage.WriteTemplate("UI/Parts/Common/Shop", """<Object><WindowBase pages="Shop"/></Object>""");
        _stage.Host.Step();
        Assert.Equal(["Load"], Loaded());

        _stage.Request(Page.Base);
        // Load has gone and the common Shop has come along, but hidden, because its template does
        // not set hideOnStart to false.
        Assert.Equal(["Bay", "Shop"], Loaded());
        Assert.Equal(["Bay"], Visible());

        var shop = _stage.Hub.Object.Find("Shop");
        _stage.Request(Page.Shop, Page.Main);
        Assert.Equal(["Shop"], Visible());
        Assert.Equal(Page.Shop, _stage.Hub.CurrentPage);

        // Battle drops Bay, and Base loads it again. The second request for Base must not add
        // another one.
        _stage.Request(Page.Battle);
        _stage.Request(Page.Base);
        _stage.Request(Page.Base);
        // Bay is loaded anew while Shop has stayed, so their order among the children may differ;
        // sorting takes it out of the comparison.
        Assert.Equal(["Bay", "Shop"], Loaded().Order());
        Assert.Same(shop, _stage.Hub.Object.Find("Shop"));
        Assert.Empty(_stage.Host.Errors);
    }

    [Fact]
    public void ANoticeThatComesWithANewPartWaitsForItsWindows()
    {
        _stage.Service<EventsQueue>();
        _stage.WriteTemplate("UI/Parts/Base/Notice", """<Object><WindowBase pages="LevelUp"/></Object>""");
        _stage.Host.Step();
        // Answers the setting of Base by queueing a request for LevelUp. The window for that page
        // arrives with the very part that Base loads, so a request handled too early would find
        // nobody to show.
        _stage.Hub.AddSubscriber(new Listener(then: static (message, parameters) =>
        {
            if (message == Message.SetPage && parameters.Get<Page>() == Page.Base)
                VelmoreBase.EventsQueue!.AddToQueue(StaticType.UI, Message.RequestPage, true, Page.LevelUp);
        }));
        // In the middle of a frame, when its new objects have started already.
        _stage.Add<Probe>(static w => w.hideOnStart = false).DelayedAction(0.01f, () => _stage.Hub.Reaction(Message.RequestPage, [Page.Base]));
        _stage.Host.Step(5);
        Assert.Equal(["Notice"], Visible());
    }

    [Fact]
    public void RequestIsHeardBeforeItsPageIsSetWithTheSameParameters()
    {
        _stage.Request(Page.Shop, Page.Main, "offer");
        Assert.Equal(["RequestPage Shop Main offer", "SetPage Shop Main offer"], _stage.Heard);
    }

    [Theory]
    [InlineData(Message.ToShop, Page.Shop)]
    [InlineData(Message.ExitMenuReturn, Page.Battle)]
    [InlineData(Message.OptionOk, Page.Base)]
    [InlineData(Message.SetPage, Page.None)]
    public void MessagesShowTheirPage(Message message, Page page)
    {
        ExtensionsBase.Reaction(StaticType.UI, message);
        Assert.Equal(page, _stage.Hub.CurrentPage);
        // A message that leads to a page is heard first and the SetPage it causes second. SetPage
        // sent without a page is heard once and leaves the page at None.
        Assert.Equal(page == Page.None ? ["SetPage"] : [$"{message}", $"SetPage {page}"], _stage.Heard);
    }

    [Fact]
    public void LoadedLevelSwapsPartsOnlyInItsMode()
    {
        _stage.WriteTemplate("UI/Parts/Battle/Fight", "<Object/>");
        // In the hub's initial mode the message loads no part. The same message loads Fight and
        // sets Battle once the mode is SceneLoading.
        _stage.Hub.Reaction(Message.LevelLoaded, [true]);
        _stage.Host.Step();
        Assert.Empty(Loaded());

        _stage.Hub.mode = UIInstantiateMode.SceneLoading;
        _stage.Hub.Reaction(Message.LevelLoaded, [true]);
        _stage.Host.Step();
        Assert.Equal(["Fight"], Loaded());
        Assert.Equal(Page.Battle, _stage.Hub.CurrentPage);
    }

    [Fact]
    public void SecondHubGoesWithItsRoot()
    {
        var second = new SceneObject("Other", null, rect: true);
        second.AddComponent<UIMain>();
        _stage.Host.Step();
        // The whole root object goes, not just its UIMain component, and the first hub remains the
        // registered instance.
        Assert.True(second.IsDestroyed);
        Assert.Same(_stage.Hub, ExtensionsBase.Instance(StaticType.UI));
    }

    [Fact]
    public void EffectFollowsTheFinger()
    {
        _stage.WriteTemplate("FX/Trail", "<Object><ParticleEffect/></Object>");
        new SceneObject("effects", null, rect: true).AddComponent<Effects>(static effects => effects.effects = [new FXEffect { id = 0, resource = "Trail" }]);
        // Picks the effect by its id of 0, whose resource Trail is the template written above as
        // FX/Trail.
        _stage.Hub.trailEffect = 0;
        _stage.Host.Step(2);
        var trail = _stage.Hub.Object.Find("Trail")!;
        Assert.False(trail.ActiveSelf);

        _stage.Host.Hand.Down(new Vector2(300, 200));
        _stage.Host.Hand.Move(new Vector2(500, 100));
        // The pointer's position is divided by the hub's K to become an anchored position: with a
        // K of 2, (500, 100) would give (250, 50).
        Assert.Equal((true, new Vector2(500, 100) / _stage.Hub.K), (trail.ActiveSelf, trail.Rect.AnchoredPosition));
        _stage.Host.Hand.Up();
        _stage.Host.Step();
        Assert.False(trail.ActiveSelf);
    }

    private IEnumerable<string> Loaded() => _stage.Hub.Object.Children.Select(static item => item.Name);

    private IEnumerable<string> Visible() => _stage.Hub.Object.Children.Where(static item => item.ActiveSelf).Select(static item => item.Name);
}
