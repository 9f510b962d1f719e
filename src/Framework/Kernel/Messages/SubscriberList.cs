using System.Runtime.ExceptionServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>The rules of a subscriber list, for every sender alike.</summary>
public static class SubscriberList
{
    /// <summary>Appends a subscriber that is not in the list yet. A component leaves by itself when it is destroyed.</summary>
    public static void Join(this List<ISubscriber> subscribers, ISubscriber? subscriber, ISender sender)
    {
        if (subscriber == null) Log.Error($"Subscriber is null! {sender.Description}", sender);
        if (subscriber == null || subscribers.Contains(subscriber)) return;
        subscribers.Add(subscriber);
        (subscriber as VelmoreBase)?.Joined(sender);
    }

    public static void Leave(this List<ISubscriber> subscribers, ISubscriber subscriber, ISender sender)
    {
        if (subscribers.Remove(subscriber)) (subscriber as VelmoreBase)?.Left(sender);
    }

    /// <summary>
    /// Walks by position and reads the length anew at every step: who joins meanwhile hears the message too, and when
    /// somebody leaves who has had it, the next in line misses it. A subscriber that fails keeps the message from nobody;
    /// the sender hears of the fault at the end.
    /// </summary>
    public static void Deliver(this List<ISubscriber> subscribers, Message message, object?[] parameters)
    {
        ExceptionDispatchInfo? first = null;
        for (var i = 0; i < subscribers.Count; i++)
        {
            var subscriber = subscribers[i];
            try
            {
                subscriber.Reaction(message, parameters);
            }
            catch (Exception fault) when (first == null)
            {
                first = ExceptionDispatchInfo.Capture(fault);
            }
            catch (Exception fault)
            {
                Log.Fault(fault, subscriber);
            }
        }

        first?.Throw();
    }

    /// <summary>For senders that have something of their own to do after that: a fault of any subscriber is only logged.</summary>
    public static void DeliverInAnyCase(this List<ISubscriber> subscribers, Message message, object?[] parameters)
    {
        try
        {
            subscribers.Deliver(message, parameters);
        }
        catch (Exception fault)
        {
            Log.Fault(fault, null);
        }
    }
}
