/*
 * Subscribes to its weapon at the start and then hides its own object; a Fire1 message shows it
 * again in any mode but Up.
 */
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.EFFECTS;

/// <summary>Shows its object while the fire button is held.</summary>
public class ObjectActivator : VelmoreBase, ISubscriber
{
    public WeaponBehavior? weaponBehavior;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public void Enable(bool value) => Object.SetActive(value);

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Button && parameters.Get<ButtonKey>() == ButtonKey.Fire1) Enable(parameters.Get<ButtonMode>() != ButtonMode.Up);
    }

    protected override void OnStart()
    {
        weaponBehavior?.AddSubscriber(this);
        // Reaction is called by the weapon, so it can wake the object while it is inactive.
        Enable(false);
    }
}
