using Varnok.Engine;

namespace Varnok;

/// <summary>Holds the sets of a cloak-room. It is reached through the object that carries it, not through the registry.</summary>
public class SetsContainer : Component, IStatic, ISender, ISubscriber
{
    public List<ICloakSet> sets = [];

    public List<ICloakSet> Sets => sets;

    public virtual bool IsEmpty => false;

    public virtual StaticType StaticType => StaticType.SetsContainer;

    public virtual string Description
    {
        get => "[SetsContainer] ";
        set { }
    }

    public List<ISubscriber> Subscribers { get; } = [];

    public virtual void SaveInstance() => StaticContainer.Set(StaticType, this);

    public virtual void DeleteInstance() => StaticContainer.Set(StaticType, null);

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Remove(subscriber);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public virtual void Reaction(Message message, object?[] parameters) { }

    protected override void OnStart()
    {
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    protected override void OnDestroy() => ExtensionsBase.RemoveSubscriber(StaticType.UI, this);
}
