/*
 * Keeps a plain object registered in StaticContainer under its StaticType key and relays messages
 * to its subscribers. Joining, leaving and delivery go through Subscribers, which creates the list
 * at first use. A subclass that overrides StaticType thereby moves both registration and removal
 * to its own key.
 */
namespace Varnok;

/// <summary>The pattern of a service for plain objects: its owner calls <see cref="Create"/> and <see cref="Destroy"/>. No game uses it.</summary>
public class StaticPattern : IStatic, ISender, ISubscriber
{
    private List<ISubscriber>? _subscribers;

    public virtual bool IsEmpty => false;

    public virtual StaticType StaticType => StaticType.StaticPattern;

    public virtual string Description
    {
        get => "[StaticPattern] ";
        set { }
    }

    public List<ISubscriber> Subscribers => _subscribers ??= [];

    public void SaveInstance() => StaticContainer.Set(StaticType, this);

    public void DeleteInstance() => StaticContainer.Set(StaticType, null);

    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public virtual void Reaction(Message message, object?[] parameters) { }

    public virtual void Create() => SaveInstance();

    /// <summary>
    /// An override has to call this base method, or the container keeps the object registered.
    /// </summary>
    public virtual void Destroy()
    {
        DeleteInstance();
        ExtensionsBase.RemoveSubscriber(StaticType.UI, this);
    }
}
