/*
 * Joins a pressable button to the message system. OnStart registers it with the UI hub, after
 * which Reaction switches its object on or off by two message lists, and a finished press may hide
 * it and send a message of its own.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A button that sends a message, and that messages show and hide.</summary>
public class UIButton : UIButtonBase, ISender, ISubscriber
{
    public List<Message> messagesToShow = [];
    public List<Message> messagesToHide = [];
    public Message messageOnClick = Message.None;
    public bool hideOnClick = true;
    public bool hideOnStart = true;

    public List<ISubscriber> Subscribers { get; } = [];

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public virtual void Event(Message message, params object?[] parameters)
    {
        Log.Info($"{Object.Name} Event: {message}", this);
        Subscribers.Deliver(message, parameters);
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        // Hiding is checked last, so a message in both lists leaves the button hidden.
        if (messagesToShow.Contains(message)) Object.SetActive(true);
        if (messagesToHide.Contains(message)) Object.SetActive(false);
    }

    public override void OnTweenComplete()
    {
        base.OnTweenComplete();
        // Hidden before the message goes out, so a reaction to that message can show the button
        // again.
        if (hideOnClick) Object.SetActive(false);
        if (messageOnClick == Message.None) return;
        Log.Info($"[UIButton] Click event to button {Object.Name}", this);
        ExtensionsBase.Reaction(StaticType.UI, messageOnClick);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        // Comes after the registration, so the hidden button is already a subscriber.
        if (hideOnStart) Object.SetActive(false);
    }
}
