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
                _weapon?.RemoveSubscriber(this);
                _weapon = taken;
                _weapon.AddSubscriber(this);
                Play(HandsAnimationType.Take);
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

    protected override void OnStart() => Listen(StaticType.UI);

    private void Play(HandsAnimationType type) => hands?.Reaction(Message.AnimationRequest, [type]);
}
