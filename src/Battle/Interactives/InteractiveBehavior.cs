using Varnok.Engine;

namespace Varnok.INTERACTIVES;

/// <summary>Something that shows it when it can be used.</summary>
public interface IHighlightableObject
{
    void SetHighlighted(bool value);
}

/// <summary>Makes an object usable for a unit that stands near. What use means is up to the reactors beside it.</summary>
public class InteractiveBehavior : SenderComponent, IInteractiveBehaviour
{
    public bool interactable = true;

    private IHighlightableObject? _highligter;

    public string Name => Object.Name;

    Transform IInteractiveBehaviour.Transform => Transform;

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            if (value) Container?.AddInteractive(this);
            else Container?.RemoveInteractive(this);
        }
    }

    private static InteractiveContainer? Container => ExtensionsBase.Instance<InteractiveContainer>(StaticType.InteractiveContainer);

    public virtual void Use(int playerId) => Event(Message.Use, playerId);

    public void SetHighlighted(bool value) => _highligter?.SetHighlighted(value);

    protected override void OnStart()
    {
        _highligter = GetComponent<IHighlightableObject>();
        if (interactable) Container?.AddInteractive(this);
    }

    protected override void OnDestroy() => Container?.Forget(this);
}
