using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For controllers that go by the angle between body and way, and twist the chest to aim.</summary>
public sealed class AnimatorLocomotion : IAnimatorLogic
{
    private const float StandsBelow = 0.05f;

    private AnimatorSystemBase? animatorSystemBase;
    private Animator? animator;
    private Transform? root;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters) =>
        (this.animatorSystemBase, animator, root) = (animatorSystemBase, animatorSystemBase.Animator, animatorSystemBase.Root);

    public void Hit() => animatorSystemBase?.Pulse(animator, "IsHit1");

    public void Jump(int jumpState) => animator?.SetTrigger("Jump");

    public void Death() => animator?.SetBool("IsDead", true);

    public void Respawn() => animator?.SetBool("IsDead", false);

    public void Crouch(bool value) => animator?.SetBool("Crouch", value);

    /// <summary>Nobody says when a reload is over, so the flag falls by itself.</summary>
    public void Reload(bool value)
    {
        if (value) animatorSystemBase?.Pulse(animator, "IsReload");
        else animator?.SetBool("IsReload", false);
    }

    public void SetWeapon(int weapon) => animator?.SetInteger("WeaponClass", 1);

    public void Aim(Vector3 point)
    {
        if (root != null) animator?.SetFloat("HorAimAngle", root.AngleTo(point - root.Position));
    }

    public void Move(Vector3 direction, float speed)
    {
        if (animator == null || root == null) return;
        direction.Y = 0;
        var angle = -root.AngleTo(direction);
        animator.SetFloat("InputMagnitude", speed);
        animator.SetFloat("InputAngle", angle);
        var local = root.LocalDirection(direction);
        animator.SetFloat("Horizontal", local.X);
        animator.SetFloat("Vertical", local.Z);
        animator.SetFloat(speed > StandsBelow ? "WalkStartAngle" : "WalkStopAngle", angle);
        animator.SetBool("IsStopRU", speed <= StandsBelow);
    }
}
