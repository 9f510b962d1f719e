using Varnok.Engine;

namespace Varnok.INTERACTIVES;

/// <summary>Does what using an object means: here it lets the object move into another state.</summary>
public class InteractiveReactor : VelmoreBase, ISubscriber
{
    public Animator? animator;

    /// <summary>The whole number of the animator that becomes 1.</summary>
    public string parameter = "State";

    /// <summary>It works once only.</summary>
    public bool oneTime;

    /// <summary>What lies in it: it comes to light with the first use.</summary>
    public SceneObject? inside;

    private IInteractiveBehaviour? _interactive;

    public int ID { get; set; }

    public bool OneTime
    {
        get => oneTime;
        set => oneTime = value;
    }

    protected static InteractiveContainer? Container => ExtensionsBase.Instance<InteractiveContainer>(StaticType.InteractiveContainer);

    public virtual void Use(int playerId)
    {
        animator?.SetInteger(parameter, 1);
        inside?.SetActive(true);
        if (oneTime) Retire();
        Container?.UsedReactor(ID, playerId);
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Use) Use(parameters.Int());
    }

    protected override void OnStart()
    {
        _interactive = GetComponent<IInteractiveBehaviour>();
        Container?.AddReactor(this);
        (_interactive as ISender)?.AddSubscriber(this);
    }

    protected override void OnDestroy() => Container?.RemoveReactor(this);

    protected void Retire()
    {
        if (_interactive != null) Container?.RemoveInteractive(_interactive);
        Container?.RemoveReactor(this);
    }
}
