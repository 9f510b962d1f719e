/*
 * Drives four kinds of panel, and an item that follows an object in the world, through a Stage
 * whose hub takes the messages and whose host moves the time. Each test adds a component whose
 * parts are wired in the set-up callback, sends messages or page requests, runs the host for some
 * seconds and then reads what is visible. xUnit builds a new instance for each test, so no stage
 * is shared between them, and Dispose ends it.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class PanelTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void NewWarningStartsTheTimeAnew()
    {
        var panel = _stage.Add<PanelWarning>(p => (p.selfRect, p.warningText) = (Part<Image>(p).Rect, Part<Text>(p)));
        Assert.False(panel.selfRect!.Object.ActiveSelf);
        Say("first", 2);
        _stage.Host.Run(1.5);
        Say("second");
        // The second warning names no time of its own. It still shows after 2.8 s, when the 2 s of
        // the first are long over, and is gone after 3.1 s, so its wait is counted from the newest
        // message.
        _stage.Host.Run(2.8);
        Assert.Equal((true, "second"), (panel.selfRect.Object.ActiveSelf, panel.warningText!.Value));
        _stage.Host.Run(0.3);
        Assert.False(panel.selfRect.Object.ActiveSelf);

        // A WarningMsg and a Warning without parameters both leave the panel hidden; it takes a
        // plain text from either message.
        Say(new WarningMsg("header"));
        _stage.Hub.Reaction(Message.Warning, []);
        Assert.False(panel.selfRect.Object.ActiveSelf);
        _stage.Hub.Reaction(Message.Warning, ["third"]);
        Assert.Equal((true, "third"), (panel.selfRect.Object.ActiveSelf, panel.warningText.Value));

        void Say(params object[] parameters) => _stage.Hub.Reaction(Message.ShowWarning, parameters);
    }

    [Fact]
    public void CaptionStaysForItsTimeAndLeadsToTheBasePage()
    {
        var panel = _stage.Add<PanelSimpleShow>(p => (p.selfRect, p.caption) = (Part<Image>(p).Rect, Part<Text>(p)));
        Assert.Equal(Page.Base, _stage.Hub.CurrentPage);
        _stage.Request(Page.Shop);

        // A time of 0 sets no end: the caption is still there after 30 s. Say(true) then hides it
        // and leaves the page as it is.
        Say("Saved", 0);
        _stage.Host.Run(30);
        Assert.Equal((true, "Saved", Page.Shop), (panel.selfRect!.Object.ActiveSelf, panel.caption!.Value, _stage.Hub.CurrentPage));
        Say(true);
        Assert.Equal((false, Page.Shop), (panel.selfRect.Object.ActiveSelf, _stage.Hub.CurrentPage));

        Say("Soon gone", 2);
        _stage.Host.Run(1.5);
        // An empty caption keeps the old text but starts the time again. The panel is therefore
        // still open 3 s after "Soon gone" and closes between 1.5 s and 2.5 s after this message,
        // now leading to page Base.
        Say("", 2);
        _stage.Host.Run(1.5);
        Assert.Equal((true, "Soon gone"), (panel.selfRect.Object.ActiveSelf, panel.caption.Value));
        _stage.Host.Run(1);
        Assert.Equal((false, Page.Base), (panel.selfRect.Object.ActiveSelf, _stage.Hub.CurrentPage));

        void Say(params object[] parameters) => _stage.Hub.Reaction(Message.ShowSimplePanel, parameters);
    }

    [Fact]
    public void HeaderLeadsToItsPageOrHasNoButton()
    {
        // Written before the panels are added, because Add steps the host and the panels build
        // their headers from this template then. The names after # point to the objects below.
        _stage.WriteTemplate("UI/Items/ItemType/ItemHeader", """
            <Object><ItemHeader button="#out" text="#title"/>
              <Object name="title"><Text/></Object>
              <Object name="out"><Button/><UIButtonSetPage/></Object>
            </Object>
            """);
        var shop = _stage.Add<PanelHeader>(static p => (p.root, p.key, p.page) = (p.Transform, "Ships", Page.Main));
        // Page.None gives the header nothing to lead to, so its button object is switched off.
        var closed = _stage.Add<PanelHeader>(static p => (p.root, p.page) = (p.Transform, Page.None));
        Assert.False(closed.GetButtonObject()!.Object.ActiveSelf);
        Assert.Equal("Ships", shop.Header!.text!.Value);
        shop.GetButtonObject()!.Press();
        Assert.Equal(Page.Main, _stage.Hub.CurrentPage);

        // With no root, key or page the panel logs one error and does not throw.
        _stage.Add<PanelHeader>();
        Assert.Equal(["Header is null"], _stage.Host.Errors);
    }

    [Fact]
    public void PanelOfAPageShowsThereOnly()
    {
        var panel = _stage.Add<PanelMain>(static p => p.page = Page.Shop);
        // Left without a page, this panel stays active on page Main, where the one bound to Shop
        // is hidden.
        var always = _stage.Add<PanelMain>();
        _stage.Request(Page.Main);
        Assert.Equal((false, true), (panel.Object.ActiveSelf, always.Object.ActiveSelf));
        _stage.Request(Page.Shop);
        Assert.True(panel.Object.ActiveSelf);
    }

    [Fact]
    public void ElementGlidesToWhereItsTargetIsSeenAndJumpsOverLongWays()
    {
        var eye = _stage.Service<Eye>();
        var boat = new SceneObject("Boat").Transform;
        // Straight ahead of the eye, the boat is seen at the centre of the screen, (960, 540). The
        // element starts 140 below that, so after three steps it must be on its way but not there
        // yet.
        boat.Position = new Vector3(0, 0, 10);
        var element = _stage.Add<ItemContext>(static c => c.localOffset = Vector3.Zero);
        element.Rect.AnchorMin = element.Rect.AnchorMax = Vector2.Zero;
        element.Rect.AnchoredPosition = new Vector2(960, 400);
        element.canvasGroup = element.Object.AddComponent<CanvasGroup>();
        element.SetTarget(boat);
        _stage.Host.Step(3);
        Assert.InRange(element.Rect.AnchoredPosition.Y, 401, 539);
        _stage.Host.Run(2);
        Assert.Equal(540, element.Rect.AnchoredPosition.Y, 1f);
        Assert.Equal(1, element.canvasGroup.Alpha, 3);

        // Now the boat is behind the eye, and the element is made invisible by its alpha.
        boat.Position = new Vector3(0, 0, -10);
        _stage.Host.Step();
        Assert.Equal(0, element.canvasGroup.Alpha);
        // From here the boat is 10 ahead and 5 to the right, so its place is right of the centre.
        // One step is enough to get there, as a long way is jumped.
        eye.Transform.Position = new Vector3(-5, 0, -20);
        _stage.Host.Step();
        Assert.InRange(element.Rect.AnchoredPosition.X, 1200, 1900);

        element.SetTarget(null);
        Assert.False(element.Object.ActiveSelf);
    }

    /// <summary>
    /// Makes the part on a child object of its own, so that it can be switched off while the
    /// panel's object stays active.
    /// </summary>
    private static T Part<T>(Component owner) where T : Component, new() =>
        new SceneObject("part", owner.Object, rect: true).AddComponent<T>();

    public sealed class Eye : StaticBehaviour, IMainCamera
    {
        public override StaticType StaticType => StaticType.MainCamera;

        /// <summary>
        /// Made on the first read and reused after that, so all callers get the same camera.
        /// </summary>
        public Camera Camera => Object.GetOrAdd<Camera>();
        public ICameraEffecter? Effecter => null;
        public Vector3 PointFromCamera => default;

        public void SetTarget(Transform? target) { }
    }
}
