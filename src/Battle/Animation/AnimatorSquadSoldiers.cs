/*
 * Drives a soldier's controller through triggers, integer states, flags and floats. Init copies
 * animator, root and turning speed and must run before the rest, which otherwise changes nothing.
 * Move sets speed and direction apart, while Aim turns the root itself instead of setting a
 * parameter.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For controllers of soldiers: stance, shooting, grenades, climbing, jumps and several ways to die.</summary>
public sealed class AnimatorSquadSoldiers : IAnimatorLogic
{
    private const int Deaths = 5;

    private Animator? _animator;
    private Transform? _root;
    private float _angularSpeed;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters) =>
        (_animator, _root, _angularSpeed) = (animatorSystemBase.Animator, animatorSystemBase.Root, parameters.Get<float>());

    public void Hit() => _animator?.SetTrigger("Hit");

    /// <summary>
    /// AnimatorHandler sends 0 at take-off, 1 when the push ends, 2 near the ground and -1 when the
    /// jump is over.
    /// </summary>
    public void Jump(int jumpState) => _animator?.SetInteger("AirState", jumpState);

    public void Death()
    {
        if (_animator == null) return;
        float pose = _animator.World.Random.Range(0, Deaths);
        Log.Info($"Death: {pose}", _root);
        _animator.SetFloat("Death", pose);
    }

    /// <summary>
    /// Death poses start at 0, so -1 names none of them.
    /// </summary>
    public void Respawn() => _animator?.SetFloat("Death", -1);

    public void Crouch(bool value) => _animator?.SetBool("Crouch", value);

    public void Reload(bool value)
    {
        if (value) _animator?.SetTrigger("Reload");
    }

    public void SetWeapon(int weapon) => _animator?.SetInteger("WeaponClass", 1);

    public void State(int state) => _animator?.SetInteger("State", state);

    public void Shoot(int state) => _animator?.SetInteger("ShootState", state);

    /// <summary>The key's release throws no second one.</summary>
    public void Grenade(int state)
    {
        if (state == 1) _animator?.SetTrigger("Grenade");
    }

    public void Climb(bool enable, float direction)
    {
        _animator?.SetBool("Climb", enable);
        _animator?.SetFloat("ClimbDirection", direction);
    }

    public void Aim(Vector3 point) => _root?.TurnAlong(point - _root.Position, _angularSpeed * _root.Object.World.Time.Delta);

    public void Move(Vector3 direction, float speed)
    {
        if (_animator == null) return;
        // Normalizing a zero vector divides by zero and would put NaN into the parameters, so
        // standing still passes unchanged.
        if (direction != Vector3.Zero) direction = Vector3.Normalize(direction);
        _animator.SetFloat("Speed", speed);
        _animator.SetFloat("Vertical", direction.Z);

        // The steps back are those ahead played backwards, so their sides are swapped.
        var side = direction.Z < -0.1f ? -1 : 1;
        // Going back and to the right, (0.6, 0, -0.8), gives Vertical -0.8 and Horizontal -0.6; a
        // pure sidestep keeps its sign.
        _animator.SetFloat("Horizontal", side * direction.X);
    }
}
