using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For controllers that know a speed and the angle of the way. No logic type builds it.</summary>
public sealed class AnimatorSimple : IAnimatorLogic
{
    private AnimatorSystemBase? animatorSystemBase;
    private Animator? animator;
    private Transform? root;
    private float angularSpeed;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters)
    {
        this.animatorSystemBase = animatorSystemBase;
        (animator, root, angularSpeed) = (animatorSystemBase.Animator, animatorSystemBase.Root, parameters.Get<float>());
    }

    public void Hit() => animatorSystemBase?.Pulse(animator, "Hit");

    public void Jump(int jumpState) => animator?.SetTrigger("Jump");

    public void Death() => animator?.SetBool("Dead", true);

    public void Respawn() => animator?.SetBool("Dead", false);

    public void Crouch(bool value) => animator?.SetBool("Crouch", value);

    /// <summary>Nobody says when a reload is over, so the flag falls by itself.</summary>
    public void Reload(bool value)
    {
        if (value) animatorSystemBase?.Pulse(animator, "IsReload");
        else animator?.SetBool("IsReload", false);
    }

    public void SetWeapon(int weapon) => animator?.SetInteger("WeaponClass", 1);

    public void Aim(Vector3 point) => root?.TurnAlong(point - root.Position, angularSpeed * root.Object.World.Time.Delta);

    public void Move(Vector3 direction, float speed)
    {
        if (animator == null || root == null) return;
        animator.SetFloat("Speed", speed);
        if (speed > 0.1f) animator.SetFloat("AngleMovement", root.AngleTo(direction with { Y = 0 }));
    }
}
