/*
 * Checks that listening ends with the life of either side. A Follower can be reached in two ways,
 * as a subscriber of a sender and as a follower of a Record's Changes, and counts both in Count.
 * The first test ends the listener and looks at the hub's list and at the counts; the second ends
 * the senders and lets the garbage collector show whether the listener still holds them.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class ListeningTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoseComponentEndsIsLetGoEvenIfItWasNeverActive(bool wasActive)
    {
        var hub = _game.Add<Hub>();
        var record = new Record();
        var item = new SceneObject("item");
        item.SetActive(wasActive);
        var single = item.AddComponent<Follower>();
        var other = item.AddComponent<Follower>();
        // "other" is entered twice on purpose. Each Follower still counts 2, one from the hub and
        // one from the record, so a repeated entry is not heard twice.
        foreach (var follower in new[] { single, other, other })
        {
            hub.AddSubscriber(follower);
            follower.Begin(record);
        }

        hub.Event(Message.Timer);
        record.Changes.Call();
        Assert.Equal((2, 2), (single.Count, other.Count));

        single.DestroyComponent();
        // The subscription is gone once the frame after the destruction has passed.
        _game.Host.Step();
        Assert.Equal([other], hub.Subscribers);
        item.Destroy();
        _game.Host.Step();
        Assert.Empty(hub.Subscribers);
        // Code that still holds it can't bring it back.
        hub.AddSubscriber(other);
        other.Begin(record);
        Assert.Empty(hub.Subscribers);

        record.Changes.Call();
        Assert.Equal((2, 2), (single.Count, other.Count));
    }

    [Fact]
    public void WhoListensAgainAndAgainKeepsNoSenderThatIsGone()
    {
        var listener = _game.Add<Follower>();
        // Senders are made in a method of their own, which returns only weak references, so no
        // local variable here keeps them alive.
        var gone = Enumerable.Range(0, 5).Select(_ => Passing(listener)).ToArray();
        // One more sender comes and goes after the five, and is not itself checked: listening anew
        // is the occasion for dropping those that are gone.
        Passing(listener);
        GC.Collect();
        Assert.DoesNotContain(gone, static sender => sender.IsAlive);
    }

    /// <summary>Somebody who comes, is heard and goes.</summary>
    private WeakReference Passing(Follower listener)
    {
        var sender = _game.Add<Unit>();
        sender.AddSubscriber(listener);
        // The sender goes without the listener being unsubscribed first.
        sender.Object.Destroy();
        _game.Host.Step(2);
        return new WeakReference(sender);
    }

    private sealed class Record : IChanging
    {
        public Callbacks Changes { get; } = new();
    }

    private sealed class Unit : SenderComponent;

    private sealed class Follower : VelmoreBase, ISubscriber
    {
        public int Count { get; private set; }

        public void Begin(Record record) => Follow(record, Rise);

        public void Reaction(Message message, object?[] parameters) => Rise();

        private void Rise() => Count++;
    }
}
