namespace Varnok;

/// <summary>
/// Base of services that are components: registered from creation to destruction, kept when the scene changes. A
/// service subscribes to others in its start hook, when all that were created together are registered.
/// </summary>
public abstract class StaticBehaviour : VelmoreBase, IStatic, ISender, ISubscriber
{
    public virtual bool IsEmpty => false;

    public virtual StaticType StaticType => StaticType.StaticPattern;

    public virtual string Description
    {
        get => $"[{StaticType}] {Object.Name}";
        set => Object.Name = value;
    }

    public List<ISubscriber> Subscribers { get; } = [];

    public virtual void SaveInstance() => StaticContainer.Set(StaticType, this);

    public virtual void DeleteInstance() => StaticContainer.Set(StaticType, null);

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Remove(subscriber);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public virtual void Reaction(Message message, object?[] parameters) { }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        SaveInstance();
    }

    protected override void OnDestroy()
    {
        Event(Message.DestroyStatic, StaticType);
        DeleteInstance();
        ExtensionsBase.RemoveSubscriber(StaticType.UI, this);
    }
}
