using Varnok.Engine;

namespace Varnok;

/// <summary>The rules of a subscriber list, for every sender alike.</summary>
public static class SubscriberList
{
    /// <summary>Appends a subscriber that is not in the list yet.</summary>
    public static void Join(this List<ISubscriber> subscribers, ISubscriber? subscriber, ISender sender)
    {
        if (subscriber == null) Log.Error($"Subscriber is null! {sender.Description}", sender);
        else if (!subscribers.Contains(subscriber)) subscribers.Add(subscriber);
    }

    /// <summary>
    /// Walks by position and reads the length anew at every step: who joins meanwhile hears the message too, and when
    /// somebody leaves who has had it, the next in line misses it.
    /// </summary>
    public static void Deliver(this List<ISubscriber> subscribers, Message message, object?[] parameters)
    {
        for (var i = 0; i < subscribers.Count; i++) subscribers[i].Reaction(message, parameters);
    }
}
