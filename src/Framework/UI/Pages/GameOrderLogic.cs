using Varnok.Engine;

namespace Varnok;

/// <summary>Has the scene service choose a map when a battle is wanted without one.</summary>
public class GameOrderLogic : Component, IStatic, ISender, ISubscriber
{
    public bool IsEmpty => false;

    public StaticType StaticType => StaticType.GameOrderLogic;

    public string Description
    {
        get => $"[GameOrderLogic] {this.GetName()}";
        set => Object.Name = value;
    }

    public List<ISubscriber> Subscribers { get; } = [];

    public void SaveInstance() => StaticContainer.Set(StaticType, this);

    public void DeleteInstance() => StaticContainer.Set(StaticType, null);

    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Remove(subscriber);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ToBattle && string.IsNullOrEmpty(parameters.Str())) Event(Message.LoadLevelRequest);
    }

    protected override void OnStart()
    {
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.SceneManager) is { } scenes) AddSubscriber(scenes);
    }

    protected override void OnDestroy() => ExtensionsBase.RemoveSubscriber(StaticType.UI, this);
}
