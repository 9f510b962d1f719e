/*
 * Presses widgets on a Stage and compares the messages heard there with the expected ones. The
 * tests cover buttons that open pages, a button that messages show and hide, and a screen button
 * that acts as an input key. Components get their settings as they are added, and the host then
 * steps once before a test uses them.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class ButtonTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void ButtonHasItsOwnActionAloneAndActsOncePerPress()
    {
        _stage.Service<TweenAnimation>();
        _stage.Service<TweenContainer>();
        var widget = _stage.AddButton();
        // A handler bound earlier must be gone once UIButtonSetPage has been added and the host
        // has stepped, or this one fails the test.
        widget.Click += () => Assert.Fail("this was bound before");
        widget.Object.AddComponent<UIButtonSetPage>(b => (b.page, b.returningPage, b.key) = (Page.Shop, Page.Main, "S"));
        _stage.Host.Step();
        widget.Press();
        widget.Press();
        _stage.Host.Run(0.3);
        Assert.Equal(["RequestPage Shop Main", "SetPage Shop Main"], _stage.Heard);

        // The key given as S works like a press and brings two more messages, 2 + 2 = 4.
        _stage.Host.Hand.Press(Key.S);
        Assert.Equal(4, _stage.Heard.Count());
    }

    [Fact]
    public void APlainButtonOpensAPageAtOnceAndKeepsItsOtherActions()
    {
        // Without the tween services the page opens inside Press, so no run of the host is needed
        // before the check.
        var widget = _stage.AddButton();
        var others = 0;
        widget.Click += () => others++;
        widget.Object.AddComponent<PageButton>(static b => b.page = Page.Shop);
        _stage.Host.Step();
        widget.Press();
        Assert.Equal(["RequestPage Shop", "SetPage Shop"], _stage.Heard);
        Assert.Equal(1, others);
    }

    [Fact]
    public void MessagesShowAndHideAButton()
    {
        var widget = _stage.AddButton();
        widget.Object.AddComponent<UIButton>(b => (b.messagesToShow, b.messagesToHide, b.messageOnClick) = ([Message.Reload, Message.Exit], [Message.Exit], Message.ToShop));
        _stage.Host.Step();
        Assert.False(widget.Object.ActiveSelf);
        _stage.Hub.Reaction(Message.Reload, []);
        Assert.True(widget.Object.ActiveSelf);
        // The click hides the button as well, though ToShop is not among messagesToHide.
        widget.Press();
        Assert.False(widget.Object.ActiveSelf);
        Assert.Contains("ToShop", _stage.Heard);
        _stage.Hub.Reaction(Message.Exit, []);
        Assert.False(widget.Object.ActiveSelf);
    }

    [Fact]
    public void ScreenButtonWorksLikeAKey()
    {
        var ear = new Listener();
        _stage.Service<KeysOfTest>().AddSubscriber(ear);
        var widget = _stage.AddButton();
        widget.Object.AddComponent<UIButtonInput>(b => b.buttonKey = ButtonKey.Jump);
        _stage.Host.Step();
        var middle = ScriptedHand.MiddleOf(widget.Object);
        _stage.Host.Hand.Down(middle);
        _stage.Host.Step(2);
        _stage.Host.Hand.Up();
        var modes = ear.Heard.Select(static heard => heard.Parameters.Get<ButtonMode>()).ToList();
        Assert.Equal((ButtonMode.Down, ButtonMode.Up), (modes[0], modes[^1]));
        Assert.Equal(modes.Count - 2, modes.Count(static mode => mode == ButtonMode.Press));
        // One Down and one Up frame the list, so 4 to 6 messages mean 2 to 4 of Press.
        Assert.InRange(modes.Count, 4, 6);
    }

    public sealed class KeysOfTest : StaticBehaviour
    {
        public override StaticType StaticType => StaticType.Input;
    }
}
