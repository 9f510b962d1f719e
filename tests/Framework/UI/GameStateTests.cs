/*
 * Sends messages to the hub or to GameStateHandler and checks the page state and the messages that
 * follow. The tests cover the way back on Cancel, the agreed exit, and the start of a battle. The
 * constructor sets the page relations and steps the host before a test sends its messages.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class GameStateTests : IDisposable
{
    private readonly Stage _stage = new();
    private readonly GameStateHandler _handler;

    public GameStateTests()
    {
        _handler = _stage.Service<GameStateHandler>();
        _handler.pageRelations = [new() { currentPage = Page.Settings, previousPage = Page.Base }, new() { currentPage = Page.Shop }];
        _stage.Host.Step();
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Cancel goes back where the page has a relation whose previousPage is the page before it:
    /// Base to Settings returns to Base. From Battle the relation does not match, so Settings stays
    /// current; Shop and Career stay too, and become LastPage as well.
    /// </summary>
    [Theory]
    [InlineData(Page.Base, Page.Settings, Page.Base, Page.Settings)]
    [InlineData(Page.Battle, Page.Settings, Page.Settings, Page.Battle)]
    [InlineData(Page.Base, Page.Shop, Page.Shop, Page.Shop)]
    [InlineData(Page.Base, Page.Career, Page.Career, Page.Career)]
    public void CancelLeadsBackAlongTheConfiguredWay(Page first, Page second, Page current, Page last)
    {
        _stage.Hub.Reaction(Message.SetPage, [first]);
        _stage.Hub.Reaction(Message.SetPage, [second]);
        _handler.Reaction(Message.Button, [ButtonKey.Cancel, ButtonMode.Down]);
        Assert.Contains($"CancelPage {second}", _stage.Heard);
        Assert.Equal((current, last), (_handler.CurrentPage, _handler.LastPage));
    }

    [Fact]
    public void AgreedExitDisconnectsAndClosesTheWindow()
    {
        _stage.Hub.Reaction(Message.ApplyWindowApply, [true, Page.None]);
        // Skip(1) drops the first message heard, the ApplyWindowApply that the test sent itself.
        Assert.Equal(["Exit True", "Disconnect"], _stage.Heard.Skip(1));
        Assert.True(((HeadlessWindow)_stage.Host.World.Window).IsClosed);
    }

    [Fact]
    public void BattleLocksThePointerAndANamelessOneAsksForAMap()
    {
        var scenes = new Listener();
        _stage.Service<Maps>().AddSubscriber(scenes);
        _stage.Service<GameOrderLogic>();
        _stage.Host.Step();
        _stage.Hub.Reaction(Message.SetPage, [Page.Battle]);
        Assert.Contains("LockCursor True", _stage.Heard);
        _stage.Hub.Reaction(Message.ToBattle, ["Harbour"]);
        // A battle with a named map asks the scene service for nothing.
        Assert.Empty(scenes.Heard);
        _stage.Hub.Reaction(Message.ToBattle, [""]);
        Assert.Equal([Message.LoadLevelRequest], scenes.Messages);
    }

    /// <summary>Stands for the scene service: tells what it is handed.</summary>
    public sealed class Maps : StaticBehaviour
    {
        public override StaticType StaticType => StaticType.SceneManager;

        /// <summary>
        /// Passes the message on to subscribers, which lets the Listener record it.
        /// </summary>
        public override void Reaction(Message message, object?[] parameters) => Event(message, parameters);
    }
}
