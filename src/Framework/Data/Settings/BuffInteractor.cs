using Varnok.Engine;

namespace Varnok;

/// <summary>Lets impacts work on the <see cref="ISettingsContainer"/> of its own object and tells subscribers of them.</summary>
public class BuffInteractor : VelmoreBase, IBuffInteractor, ISender, ISubscriber
{
    public BuffInteractorType type;

    private ISettingsContainer? _container;

    public virtual BuffInteractorType Type => type;

    public virtual List<ISubscriber> Subscribers { get; } = [];

    public virtual void Interact(IImpact impact)
    {
        Log.Info($"'{Object.Name}' interact with impact '{impact}'", this);
        _container ??= GetComponent<ISettingsContainer>();
        // An impact over time runs on this component, so it ends with the unit.
        impact.Begin(_container?.GetSettings(), this);
        Event(Message.ImpactApplied);
    }

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public virtual void Reaction(Message message, object?[] parameters) { }
}
