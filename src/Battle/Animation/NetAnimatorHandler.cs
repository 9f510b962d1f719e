/*
 * Turns what a net player and the object's own hit point system send into messages for its own
 * subscribers. Weapon use, destruction, respawn and animation requests go out at once. Movement is
 * only stored, and each frame sends the last velocity again, with the player's look point once
 * SetPlayer has given one.
 */
using System.Numerics;

namespace Varnok.NET;

/// <summary>Shows a unit that is driven from elsewhere, by what its player reports of it. No game uses it.</summary>
public class AnimatorHandler : SenderComponent, IAnimatorHandler
{
    /// <summary>The reported speed, in the steps of the animation's controllers.</summary>
    private const float Pace = 0.33f;
    private const float Fastest = 0.6f;

    private INetPlayer? _netPlayer;
    private Vector3 _velocity;

    public virtual void SetSender(ISender sender) { }

    public virtual void SetPlayer(INetPlayer player)
    {
        _netPlayer = player;
        (player as ISender)?.AddSubscriber(this);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.WeaponUsed:
                var weapon = parameters.Int();
                // Weapons 1 and 2 show as hand guns, any other number, 0 included, as an assault
                // rifle.
                Event(Message.WeaponUsed, weapon is 1 or 2 ? WeaponClass.HandGun : WeaponClass.AssaultRifle);
                ColoredDebug.Log($"{Object.Name} WeaponUsed: {weapon}", this, RichColor.Yellow);
                break;
            case Message.Destroy:
                Event(Message.Destroy, DestroyType.Animator);
                break;
            case Message.Movement:
                _velocity = parameters.Get<Vector3>();
                break;
            case Message.Respawn:
                Event(Message.Respawn);
                break;
            case Message.AnimationRequest:
                Event(message, parameters);
                break;
        }
    }

    public virtual void UpdateAnimator()
    {
        var length = _velocity.Length();
        // Only the speed is capped, not the vector: a length of 1 gives 0.33, and 3 gives 0.6
        // instead of 0.99. At 0.1 or below the speed is 0.
        Event(Message.Movement, _velocity * Pace, length > 0.1f ? MathF.Min(length * Pace, Fastest) : 0f);
        if (_netPlayer != null) Event(Message.Aiming, _netPlayer.LookPoint);
    }

    protected override void OnStart() => (GetComponent<IHitPointsSystem>() as ISender)?.AddSubscriber(this);

    protected override void OnFrame() => UpdateAnimator();
}
