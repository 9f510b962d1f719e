namespace Varnok;

/// <summary>A component that hears messages and sends its own to whoever has subscribed.</summary>
public abstract class SenderComponent : VelmoreBase, ISender, ISubscriber
{
    public virtual List<ISubscriber> Subscribers { get; } = [];

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public virtual void Reaction(Message message, object?[] parameters) { }
}
