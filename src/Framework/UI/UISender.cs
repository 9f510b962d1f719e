namespace Varnok;

/// <summary>An element of the interface that speaks to subscribers, as a rule through the hub to everybody.</summary>
public abstract class UISender : UIBase, ISender
{
    public virtual List<ISubscriber> Subscribers { get; } = [];

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);
}
