using Varnok.Engine;

namespace Varnok.UI;

/// <summary>What the widgets of settings rows have in common: every change is told to everybody.</summary>
public abstract class ItemOptionElement : VelmoreBase, IItemOptionElement, IUIItem, ISender
{
    public OptionType type = OptionType.None;
    public int id = -1;

    public virtual OptionType Type
    {
        get => type;
        set => type = value;
    }

    public virtual UIItemType ItemType => UIItemType.ItemOptionElement;

    public virtual List<ISubscriber> Subscribers { get; } = [];

    public abstract float GetValue();

    public abstract void SetValue(float value);

    public virtual void OnValueChange() => Event(Message.OptionChanged, GetValue(), type);

    /// <summary>What a widget needs is read by type; the option's type is always among it.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        Fill(parameters);
        type = parameters.Get<OptionType>();
        AddSubscriber(ExtensionsBase.Instance<ISubscriber>(StaticType.UI));
    }

    public void Move(int index) { }

    public virtual void DestroySelf() => Object.Destroy();

    public virtual void AddSubscriber(ISubscriber? subscriber)
    {
        if (subscriber == null) Log.Error("[ItemOptionElement] subscribers is null in addSubscriber!!!", this);
        else Subscribers.Join(subscriber, this);
    }

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    /// <summary>Sets the widget up. Nobody listens yet, so nothing of it counts as a change by the player.</summary>
    protected abstract void Fill(object?[] parameters);

    protected float Missing(string widget)
    {
        Log.Error($"[{GetType().Name}] Error of {widget} get value! {widget} is null", this);
        return 0;
    }
}
