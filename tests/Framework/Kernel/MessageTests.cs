/*
 * Pins down how a hub hands messages to its subscribers and how a receiver reads the values that
 * come with them. A test adds a Hub to a fresh GameFixture, subscribes Listeners that record what
 * they hear, and sends through ExtensionsBase or the hub itself. The Listener callbacks change the
 * list or throw in the middle of a delivery.
 */
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class MessageTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void WhoJoinsDuringADeliveryHearsItAndWhoLeavesMakesTheNextMissIt()
    {
        var hub = _game.Add<Hub>();
        var late = new Listener("late");
        Listener? leaver = null;
        leaver = new Listener("leaver", (_, _) =>
        {
            hub.AddSubscriber(late);
            hub.RemoveSubscriber(leaver!);
        });
        var next = new Listener("next");
        var last = new Listener("last");
        foreach (var listener in new[] { leaver, next, next, last }) hub.AddSubscriber(listener);

        ExtensionsBase.Event(StaticType.UI, Message.Timer);
        // Removing leaver from position 0 moves next into its place while delivery goes on to
        // position 1, so next is skipped once. The 0 also shows that subscribing next twice leaves
        // one entry, since a second would have been reached.
        Assert.Equal((1, 0, 1, 1), (leaver.Heard.Count, next.Heard.Count, last.Heard.Count, late.Heard.Count));
        ExtensionsBase.Event(StaticType.UI, Message.Timer);
        Assert.Equal((1, 1, 2, 2), (leaver.Heard.Count, next.Heard.Count, last.Heard.Count, late.Heard.Count));
    }

    [Fact]
    public void ASubscriberThatFailsKeepsTheMessageFromNobody()
    {
        var hub = _game.Add<Hub>();
        var last = new Listener("last");
        hub.AddSubscriber(new Listener("first", (_, _) => throw new InvalidOperationException("one")));
        hub.AddSubscriber(new Listener("second", (_, _) => throw new InvalidOperationException("two")));
        hub.AddSubscriber(last);
        // The first exception reaches the caller after the delivery has finished, and the second
        // goes to the host's errors.
        Assert.Equal("one", Assert.Throws<InvalidOperationException>(() => hub.Event(Message.Timer)).Message);
        Assert.Contains("two", Assert.Single(_game.Host.Errors));
        Assert.Single(last.Heard);
    }

    [Fact]
    public void NobodyToSendToIsNoFaultButNoSubscriberIsOne()
    {
        // There is no hub yet, so these three calls must pass without a log line.
        ExtensionsBase.Event(StaticType.UI, Message.Timer);
        ExtensionsBase.Reaction(StaticType.UI, Message.Timer);
        ExtensionsBase.AddSubscriber(StaticType.UI, new Listener());
        Assert.Empty(_game.Log);

        _game.Add<Hub>("hub").AddSubscriber(null);
        Assert.Equal(["Subscriber is null! [UI] hub"], _game.Host.Errors);
    }

    [Fact]
    public void ParametersAreReadByTheirExactTypeAndTheirOrder()
    {
        object?[] parameters = [Page.Base, null, 7, "a", Page.Settings, 5L, 0.5f, Message.Timer];
        // An enum value or a long does not count as an int, so 7 is the first int although it
        // stands at position 2. The argument counts matches, not positions, and a missing match
        // gives the type's default.
        Assert.Equal(7, parameters.Get<int>());
        Assert.Equal(0, parameters.Get<int>(1));
        Assert.Equal((Page.Base, Page.Settings, Page.None), (parameters.Get<Page>(), parameters.Get<Page>(1), parameters.Get<Page>(2)));
        Assert.Equal((5L, 0.5f, 0.0), (parameters.Get<long>(), parameters.Get<float>(), parameters.Get<double>()));
        Assert.Equal(("a", null), (parameters.Str(), parameters.Get<string>(1)));
        // As object, the non-null values match: Page.Base is 0, the null is passed over, and 7 is
        // 1.
        Assert.Equal(7, parameters.Get<object>(1));
        Assert.Equal("\n[0]a (System.String)\n[2]1.5 (System.Double)\n", new object?[] { "a", null, 1.5 }.ToStringDebug());
    }
}
