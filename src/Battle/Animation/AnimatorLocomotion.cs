/*
 * Translates the way a unit goes and the point it aims at into angles, speeds and flags for its
 * animator. Init has to come first: it copies animator and root from the system, and until then
 * the calls find null and do nothing. Hits and started reloads go back through the system, because
 * Pulse needs a component to run its routine on.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For controllers that go by the angle between body and way, and twist the chest to aim.</summary>
public sealed class AnimatorLocomotion : IAnimatorLogic
{
    private const float StandsBelow = 0.05f;

    private AnimatorSystemBase? _animatorSystemBase;
    private Animator? _animator;
    private Transform? _root;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters) =>
        (_animatorSystemBase, _animator, _root) = (animatorSystemBase, animatorSystemBase.Animator, animatorSystemBase.Root);

    public void Hit() => _animatorSystemBase?.Pulse(_animator, "IsHit1");

    public void Jump(int jumpState) => _animator?.SetTrigger("Jump");

    public void Death() => _animator?.SetBool("IsDead", true);

    public void Respawn() => _animator?.SetBool("IsDead", false);

    public void Crouch(bool value) => _animator?.SetBool("Crouch", value);

    /// <summary>Nobody says when a reload is over, so the flag falls by itself.</summary>
    public void Reload(bool value)
    {
        if (value) _animatorSystemBase?.Pulse(_animator, "IsReload");
        else _animator?.SetBool("IsReload", false);
    }

    public void SetWeapon(int weapon) => _animator?.SetInteger("WeaponClass", 1);

    public void Aim(Vector3 point)
    {
        if (_root != null) _animator?.SetFloat("HorAimAngle", _root.AngleTo(point - _root.Position));
    }

    public void Move(Vector3 direction, float speed)
    {
        if (_animator == null || _root == null) return;
        // Without its height the way lies level, so the angle and the local X and Z describe the
        // same flat direction.
        direction.Y = 0;
        var angle = -_root.AngleTo(direction);
        _animator.SetFloat("InputMagnitude", speed);
        _animator.SetFloat("InputAngle", angle);
        var local = _root.LocalDirection(direction);
        _animator.SetFloat("Horizontal", local.X);
        _animator.SetFloat("Vertical", local.Z);
        // One of the two angles is written per call and the other keeps its last value: speed 0.05
        // sets WalkStopAngle and raises IsStopRU, 0.06 sets WalkStartAngle and clears it.
        _animator.SetFloat(speed > StandsBelow ? "WalkStartAngle" : "WalkStopAngle", angle);
        _animator.SetBool("IsStopRU", speed <= StandsBelow);
    }
}
