/*
 * Writes the class of a weapon as a number into one integer parameter of an animator. It listens
 * to the entities' messages while enabled; Reaction filters them by the chosen message, shows the
 * object and starts a routine that does the writing once the animator is ready. Init sets message
 * and parameter and looks for the animator among the children.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Tells a character's animator which class of weapon it holds, when a message names one.</summary>
public class AnimatorSwitcher : VelmoreBase, ISubscriber
{
    public Message message = Message.None;
    public Animator? animator;
    public string weaponParameter = "WeaponClass";

    private Routine? _animatorCoroutine;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public Message Message
    {
        get => message;
        set => message = value;
    }

    public void Init(Message message, string weaponParameter)
    {
        (this.message, this.weaponParameter) = (message, weaponParameter);
        animator = Object.GetComponentInChildren<Animator>();
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        // The pattern lets a named class through and stores it in value; None ends here.
        if (message != this.message || parameters.Get<WeaponClass>() is not (not WeaponClass.None and var value)) return;
        Object.SetActive(true);
        // An older wait is stopped so that it cannot write its class after the newer one.
        StopRoutine(_animatorCoroutine);
        _animatorCoroutine = StartRoutine(WaitForAnimator(value));
    }

    protected override void OnEnable() => Listen(StaticType.Entities);

    protected override void OnDisable() => StopListening(StaticType.Entities);

    /// <summary>An animator that has just been shown knows no parameters yet.</summary>
    private IEnumerator WaitForAnimator(WeaponClass value)
    {
        if (animator == null) yield break;
        while (!animator.IsReady) yield return null;
        yield return null;
        ColoredDebug.Log($"{Object.Parent.GetName()} set WeaponClass: {value}", this, RichColor.Lightblue);
        animator.SetInteger(weaponParameter, (int)value);
    }
}
