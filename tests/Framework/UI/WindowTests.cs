/*
 * Checks the life of a window: which page opens it, where closing leads, and what ends when it
 * hides. Most tests add a Probe or Reader to a Stage, request pages and read OnScreen, the current
 * page and the heard messages. The tutorial test builds a hub of its own on a Player, since it
 * needs a profile and reference tables. Time passes only through the host, so delays are tested by
 * running it for parts of a second.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class WindowTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void ClosesBackToWhereThePlayerCameFrom()
    {
        var shop = _stage.Add<Probe>(w => (w.pages, w.type) = ([Page.Shop], WindowType.Menu));
        Assert.Equal((false, 0), (shop.OnScreen, shop.Shown));

        _stage.Request(Page.Shop, Page.Main);
        // The window is open already, so it is not shown a second time, but the page to return to
        // changes from Main to Career.
        _stage.Request(Page.Shop, Page.Career);
        Assert.Equal((true, 1), (shop.OnScreen, shop.Shown));
        _stage.Host.Hand.Press(Key.Escape);
        Assert.Equal((false, Page.Career), (shop.OnScreen, _stage.Hub.CurrentPage));

        // Without a second page the earlier Career is forgotten, and closing leads to Base.
        _stage.Request(Page.Shop);
        shop.Close();
        Assert.Equal(Page.Base, _stage.Hub.CurrentPage);
        // The first WindowClosed comes from hiding at the start. Two openings and two closings
        // follow; the repeated request adds none.
        Assert.Equal(["WindowClosed Menu", "WindowOpened Menu", "WindowClosed Menu", "WindowOpened Menu", "WindowClosed Menu"],
            _stage.Heard.Where(static line => line.StartsWith("Window", StringComparison.Ordinal)));
    }

    [Fact]
    public void WhatAWindowFollowsWhileItIsOpenIsLetGoWhenItHides()
    {
        var window = _stage.Add<Reader>(static w => w.pages = [Page.Shop]);
        // Each round calls the change once while the window is open and once while it is hidden.
        // Two rounds give 4 for what is followed all the time and 2 for what is followed while
        // open; a subscription left behind would raise the second number.
        for (var i = 0; i < 2; i++)
        {
            _stage.Request(Page.Shop);
            ((IChanging)window.Book).Changes.Call();
            _stage.Request(Page.Base);
            ((IChanging)window.Book).Changes.Call();
        }

        Assert.Equal((4, 2), (window.Always, window.WhileOpen));
    }

    [Fact]
    public void OnlyWhoAnswersTheBackKeyClosesOnIt()
    {
        var shop = _stage.Add<Probe>(static w => w.pages = [Page.Shop]);
        // Shares the page but does not answer the key. Had it closed as well, its Career could
        // have become the current page in place of Base.
        _stage.Add<Probe>(static w => (w.pages, w.pageOnClose, w.closesOnBackKey) = ([Page.Shop], Page.Career, false));
        _stage.Request(Page.Shop);
        _stage.Host.Hand.Press(Key.Escape);
        Assert.Equal((false, Page.Base), (shop.OnScreen, _stage.Hub.CurrentPage));
    }

    [Fact]
    public void BackKeyRestsDuringTheMainTutorial()
    {
        using var player = new Player(profile: static () => new Pupil()) { Tables = { [ReferenceType.Tutorials] = new ReferenceTutorials() } };
        player.With(new ReferenceTutorial { id = "tutorials.main", steps = new ReferenceTutorialSteps { items = [new ReferenceTutorialStep()] } }).Start();
        var hub = new SceneObject("Interface", null, rect: true).AddComponent<UIMain>();
        var window = new SceneObject("Window", hub.Object, rect: true).AddComponent<Probe>(static w => w.pages = [Page.Shop]);
        player.Host.Step();
        hub.Reaction(Message.RequestPage, [Page.Shop]);
        player.Host.Hand.Press(Key.Escape);
        Assert.True(window.OnScreen);
        // Nothing but this flag changes between the two presses, so it decides whether the key
        // closes the window.
        player.Record<DataTutorial>(ReferenceType.Tutorials, "tutorials.main").IsCompleted = true;
        player.Host.Hand.Press(Key.Escape);
        Assert.False(window.OnScreen);
    }

    [Fact]
    public void TimedCloseEndsWithTheWindow()
    {
        var note = _stage.Add<Probe>(w => w.pages = [Page.BonusInfo]);
        _stage.Request(Page.BonusInfo, Page.Main);
        note.Close(2);
        _stage.Host.Run(1.5);
        // The second call replaces the first. Counted from the first, the close would come at 2 s;
        // counted from this one, at 3.5 s. The window is therefore still there at 3 s and gone at
        // 3.6 s.
        note.Close(2);
        _stage.Host.Run(1.5);
        Assert.True(note.OnScreen);
        _stage.Host.Run(0.6);
        Assert.Equal(Page.Main, _stage.Hub.CurrentPage);

        _stage.Request(Page.BonusInfo);
        note.Close(2);
        // Another page hides the note while its close is pending. If the close still fired, it
        // would lead away from Shop.
        _stage.Request(Page.Shop);
        _stage.Host.Run(3);
        Assert.Equal(Page.Shop, _stage.Hub.CurrentPage);
    }

    [Fact]
    public void WindowWithoutPageOnCloseStays()
    {
        var main = _stage.Add<Probe>(w => (w.hideOnStart, w.pageOnClose) = (false, Page.None));
        main.Close();
        Assert.True(main.OnScreen);
        Assert.DoesNotContain(_stage.Heard, static line => line.StartsWith("RequestPage", StringComparison.Ordinal));
    }

    [Fact]
    public void DelayedActionOutlivesTheHiddenWindow()
    {
        // The delayed actions live in this service and not in the window, which is hidden before
        // either of them is due.
        _stage.Service<Coroutines>();
        var done = 0;
        var window = _stage.Add<Probe>(static w => w.hideOnStart = false);
        window.DelayedAction(0.5f, () => done++);
        window.DelayedAction(0.7f, () => done++);
        window.Show(false);
        _stage.Host.Run(0.4);
        Assert.Equal(0, done);
        _stage.Host.Run(0.5);
        Assert.Equal(2, done);
    }

    [Fact]
    public void CloseButtonGivesFeedbackAndCloses()
    {
        _stage.Service<TweenAnimation>();
        _stage.Service<TweenContainer>();
        var button = _stage.AddButton();
        var window = _stage.Add<Probe>(w => (w.pages, w.closeWindowButton) = ([Page.Shop], button));
        _stage.Request(Page.Shop);
        button.Press();
        // The second press falls into the feedback of the first. The window stays until that
        // feedback has ended, and the page is requested once.
        button.Press();
        Assert.True(window.OnScreen);
        _stage.Host.Run(0.3);
        Assert.False(window.OnScreen);
        Assert.Single(_stage.Heard, "RequestPage Base");
    }

    /// <summary>A profile with tutorials.</summary>
    private sealed class Pupil : ProfileBase
    {
        private readonly DataTutorials _tutorials = new();

        protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("tutorials", _tutorials)];
    }
}
