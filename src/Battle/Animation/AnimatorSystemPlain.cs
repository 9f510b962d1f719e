/*
 * Reacts to hit, destroy, movement and aiming messages by setting animator parameters directly.
 * The hit points system has to be known before OnStart, which subscribes to it as a sender; Init
 * looks it up. Hits and death are handled here with parameter names from the subclass, while Move
 * and Aim are left to the subclass, which may use TurnTo.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Listens to a unit's hit points and sets the parameters of its animator without a logic in between. No game uses it.</summary>
public abstract class AnimatorSystemPlain : VelmoreBase, ISubscriber
{
    public Animator? animator;
    public IHitPointsSystem? hitPointsSystem;
    public Transform? root;
    public float angularSpd = 2;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    protected abstract string HitParameter { get; }
    protected abstract string DeathParameter { get; }

    public void Init()
    {
        hitPointsSystem = GetComponent<IHitPointsSystem>();
        animator = GetComponent<Animator>();
        // A root set beforehand is kept, while the two fields above are looked up anew.
        root ??= Transform;
    }

    public virtual void Reaction(Message type, object?[] parameters)
    {
        switch (type)
        {
            case Message.Hit:
                // Pulse holds the flag for 0.2 seconds and does nothing without an animator.
                this.Pulse(animator, HitParameter);
                break;
            case Message.Destroy:
                Death();
                break;
            case Message.Movement:
                Move(parameters.Get<Vector3>(), parameters.Get<float>());
                break;
            case Message.Aiming:
                Aim(parameters.Get<Vector3>());
                break;
        }
    }

    protected abstract void Move(Vector3 direction, float speed);

    protected abstract void Aim(Vector3 point);

    /// <summary>
    /// Multiplied by the frame's time, angularSpd is a rate and not a step per call.
    /// </summary>
    protected void TurnTo(Vector3 point) => root?.TurnAlong(point - root.Position, angularSpd * World.Time.Delta);

    protected override void OnStart()
    {
        // A system that is no ISender goes the way of a missing one: it is logged and nothing is
        // subscribed.
        if (hitPointsSystem is ISender sender) sender.AddSubscriber(this);
        else Log.Info($"{Object.Name}hitPointsSystem == null!", this);
    }

    private void Death()
    {
        if (animator == null) Log.Info($"{Object.Name}animator == null!", this);
        else animator.SetBool(DeathParameter, true);
    }
}
