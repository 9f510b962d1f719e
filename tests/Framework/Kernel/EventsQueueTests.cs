/*
 * Checks when queued interface messages leave the queue and in which order. The queue sends to the
 * Hub, which passes the message to a Listener, and Open notes the page it carries in _opened.
 * Queue fills the queue, and Show reports a page as set and makes a frame. Nothing is sent within
 * the call that asks for it, so the tests step the host before they look.
 */
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class EventsQueueTests : IDisposable
{
    private readonly GameFixture _game = new();
    private readonly List<Page> _opened = [];
    private readonly EventsQueue _queue;

    public EventsQueueTests()
    {
        _game.Add<Hub>().AddSubscriber(new Listener(then: Open));
        _queue = _game.Add<EventsQueue>();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EntriesLeaveOneByOneAtTheEndOfAFrame()
    {
        Queue(Page.Shop, Page.Roulette, Page.Shop, Page.Quests);
        _game.Host.Step(3);
        Assert.Empty(_opened);

        // Two requests within one frame release only one entry.
        _queue.SendFromQueue();
        _queue.SendFromQueue();
        Assert.Empty(_opened);
        _game.Host.Step(3);
        Assert.Equal([Page.Shop], _opened);

        // Only the earlier of two requests for a page goes.
        _queue.AddToQueue(StaticType.UI, Message.RequestPage, true, Page.Shop);
        // Roulette, Shop and Quests wait here, followed by the Shop just added. Removing the first
        // Shop leaves Roulette, Quests, Shop, which is the order asserted below.
        _queue.RemoveFromQueue(Page.Shop);
        _game.Host.Step();
        _queue.SendFromQueue();
        _game.Host.Step();
        _queue.SendFromQueue();
        _game.Host.Step();
        Assert.Equal([Page.Shop, Page.Roulette, Page.Quests, Page.Shop], _opened);
    }

    /// <summary>
    /// The error page makes Open throw. That costs one logged error but no further request:
    /// Roulette leaves in the same frame, and Quests goes on waiting.
    /// </summary>
    [Fact]
    public void AFailedEntryGoesAndTheNextFollowsAtOnce()
    {
        Queue(Page.GameError, Page.Roulette, Page.Quests);
        _queue.SendFromQueue();
        _game.Host.Step();
        Assert.Equal([Page.Roulette], _opened);
        Assert.Single(_game.Host.Errors);
    }

    /// <summary>No window asks for the next entry then.</summary>
    [Fact]
    public void WhatWaitsGoesOnAfterAPageWithoutAWindowAndAfterAMessage()
    {
        _game.Host.Step();
        Show(Page.Plant);
        _queue.AddToQueue(StaticType.UI, Message.DailyNotification, false);
        Queue(Page.Roulette, Page.Quests);
        Show(Page.Base);
        // On Base the notification leaves first; it carries no page and is noted as None. As it
        // opens no window, Roulette follows unasked, and Quests stays behind.
        Assert.Equal([Page.Plant, Page.Base, Page.None, Page.Roulette], _opened);

        // A hint is read first: it asks when it hides.
        Show(Page.Roulette);
        Show(Page.CharacterMessage);
        Assert.Equal(Page.CharacterMessage, _opened[^1]);
    }

    private void Show(Page page)
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.SetPage, page);
        _game.Host.Step();
    }

    private void Queue(params Page[] pages)
    {
        foreach (var page in pages) _queue.AddToQueue(StaticType.UI, Message.RequestPage, false, page);
    }

    private void Open(Message message, object?[] parameters)
    {
        // Throws before noting, so a failed page is missing from _opened.
        if (parameters.Get<Page>() == Page.GameError) throw new InvalidOperationException("the window fails");
        _opened.Add(parameters.Get<Page>());
    }
}
