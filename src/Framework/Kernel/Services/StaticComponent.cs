namespace Varnok;

/// <summary>A component that can be registered as a service and speaks to subscribers. Who derives from it says when it registers.</summary>
public abstract class StaticComponent : VelmoreBase, IStatic, ISender, ISubscriber
{
    public virtual bool IsEmpty => false;

    public virtual StaticType StaticType => StaticType.StaticPattern;

    public virtual string Description
    {
        get => $"[{StaticType}] {Object.Name}";
        set => Object.Name = value;
    }

    public virtual List<ISubscriber> Subscribers { get; } = [];

    public virtual void SaveInstance() => StaticContainer.Set(StaticType, this);

    public virtual void DeleteInstance() => StaticContainer.Set(StaticType, null);

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Remove(subscriber);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public virtual void Reaction(Message message, object?[] parameters) { }
}
