using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.EFFECTS;

/// <summary>Moves the hands before the player's eyes with the weapon that he holds.</summary>
public class WeaponHands : VelmoreBase, ISubscriber
{
    /// <summary>What hands do that swing a weapon: a trigger of their controller.</summary>
    private const string Strike = "Strike";

    public HandsAnimator? hands;

    private ISender? _weapon;

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.WeaponChase when parameters.Get<IWeaponBehaviour>() is ISender taken:
                Take(taken);
                break;
            case Message.WeaponUsed when _weapon is WeaponBehavior { type: WeaponType.Melee }:
                hands?.animator?.SetTrigger(Strike);
                break;
            case Message.WeaponUsed:
                Play(HandsAnimationType.Fire);
                break;
            case Message.AnimationRequest when parameters.Get<AnimationType>() == AnimationType.Reload:
                Play(HandsAnimationType.Reload);
                break;
        }
    }

    /// <summary>The first weapon was there before the hands.</summary>
    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (Object.GetComponentInParent<IWeaponSwitcher>()?.CurrentWeapon is ISender held) Take(held);
    }

    private void Take(ISender weapon)
    {
        _weapon?.RemoveSubscriber(this);
        _weapon = weapon;
        _weapon.AddSubscriber(this);
        Play(HandsAnimationType.Take);
    }

    private void Play(HandsAnimationType type) => hands?.Reaction(Message.AnimationRequest, [type]);
}
