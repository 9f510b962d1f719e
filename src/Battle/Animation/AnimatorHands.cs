using System.Collections;
using Varnok.Engine;

namespace Varnok.ANIMATOR;

/// <summary>Simple hands that come into view with a weapon and leave when it has been idle for a while. No game uses it.</summary>
public class AnimatorHands : VelmoreBase, IAnimatorSubscriber
{
    public Animator? animator;
    public float idleDelay = 0.5f;
    public float deactivationDelay = 0.5f;

    private Routine? _idle;

    private enum Hands
    {
        Idle = 0,
        Prepared = 1,
        Used = 2,
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.WeaponUsed) Use();
        else if (message == Message.WeaponPrepared) Prepare();
    }

    /// <summary>A clip calls it at its end.</summary>
    public void OnMessageFromAnimation() => Object.SetActive(false);

    protected override void OnStart() => Object.SetActive(false);

    private void Prepare()
    {
        StopRoutine(_idle);
        Object.SetActive(true);
        Show(Hands.Prepared);
    }

    private void Use()
    {
        Show(Hands.Used);
        StopRoutine(_idle);
        _idle = StartRoutine(Rest());
    }

    private IEnumerator Rest()
    {
        yield return new WaitSeconds(idleDelay);
        Show(Hands.Idle);
        yield return new WaitSeconds(deactivationDelay);
        Object.SetActive(false);
    }

    private void Show(Hands state) => animator?.SetInteger("State", (int)state);
}
