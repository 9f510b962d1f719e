using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Something that lies in the world until a unit touches it. What belongs to it hears `PickedUp` and its effect; while it is
/// carried it is neither solid nor usable.
/// </summary>
public class PickUpBase : SenderComponent, IPickUpItem
{
    public bool disableColliderAfterInteract = true;

    /// <summary>Hides the object when it was taken.</summary>
    public bool setActiveAfterInteract;

    private const float Falling = 0.5f;

    private Collider? _collider;
    private double _droppedAt = double.NegativeInfinity;

    public override string Description
    {
        get => $"[WeaponPickUp] {Object.Name}";
        set => Object.Name = value;
    }

    public Collider? Collider => _collider ??= GetComponent<Collider>();

    public void PickUp() => Enable(false);

    public void Drop()
    {
        _droppedAt = World.Time.Now;
        Enable(true);
    }

    /// <summary>Gives the object to a unit, whatever he must drop for it.</summary>
    public virtual bool Interact(IUnitController unit)
    {
        if (unit.Transform.Object.GetComponentInChildren<Collider>() is not { } body || !Interact(body, true)) return false;
        Event(Message.PickedUp);
        return true;
    }

    /// <summary>Whether the object behind the collider takes this.</summary>
    public virtual bool Interact(Collider collider, bool force) => true;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ItemDropped) Drop();
    }

    protected override void OnStart()
    {
        foreach (var subscriber in Object.GetComponentsInChildren<IPickUpSubscriber>().OfType<ISubscriber>()) AddSubscriber(subscriber);
        foreach (var sender in Object.GetComponentsInChildren<IPickUpSender>().OfType<ISender>()) sender.AddSubscriber(this);
        if (Object.GetComponentInChildren<ISoundSettings>() is ISubscriber sounds) AddSubscriber(sounds);
        if (Object.GetComponentInChildren<IEffectSettings>() is ISubscriber effects) AddSubscriber(effects);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Whoever has just let go of it, or stands beside him, must step away before he takes it again.
        if (World.Time.Now - _droppedAt < Falling || !Interact(other, false)) return;
        Event(Message.PickedUp);
        Event(Message.EffectRequest, EffectTarget.PickUp);
        Event(Message.SoundRequest, EffectTarget.PickUp);
        if (disableColliderAfterInteract) Collider?.Enabled = false;
        if (setActiveAfterInteract) Object.SetActive(false);
    }

    private void Enable(bool value)
    {
        ColoredDebug.Log($"[{Object.Name}] enable Pick Up: [{value}]", this, ["green", "white"]);
        GetComponent<Body>()?.IsKinematic = !value;
        foreach (var part in Object.GetComponentsInChildren<Collider>(includeInactive: true)) part.Enabled = value;
        Object.SetActive(true);
        GetComponent<IInteractiveBehaviour>()?.Interactable = value;
    }
}
