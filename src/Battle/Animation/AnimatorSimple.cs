using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For controllers that know a speed and the angle of the way. No logic type builds it. No game uses it.</summary>
public sealed class AnimatorSimple : IAnimatorLogic
{
    private AnimatorSystemBase? _animatorSystemBase;
    private Animator? _animator;
    private Transform? _root;
    private float _angularSpeed;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters)
    {
        _animatorSystemBase = animatorSystemBase;
        (_animator, _root, _angularSpeed) = (animatorSystemBase.Animator, animatorSystemBase.Root, parameters.Get<float>());
    }

    public void Hit() => _animatorSystemBase?.Pulse(_animator, "Hit");

    public void Jump(int jumpState) => _animator?.SetTrigger("Jump");

    public void Death() => _animator?.SetBool("Dead", true);

    public void Respawn() => _animator?.SetBool("Dead", false);

    public void Crouch(bool value) => _animator?.SetBool("Crouch", value);

    /// <summary>Nobody says when a reload is over, so the flag falls by itself.</summary>
    public void Reload(bool value)
    {
        if (value) _animatorSystemBase?.Pulse(_animator, "IsReload");
        else _animator?.SetBool("IsReload", false);
    }

    public void SetWeapon(int weapon) => _animator?.SetInteger("WeaponClass", 1);

    public void Aim(Vector3 point) => _root?.TurnAlong(point - _root.Position, _angularSpeed * _root.Object.World.Time.Delta);

    public void Move(Vector3 direction, float speed)
    {
        if (_animator == null || _root == null) return;
        _animator.SetFloat("Speed", speed);
        if (speed > 0.1f) _animator.SetFloat("AngleMovement", _root.AngleTo(direction with { Y = 0 }));
    }
}
