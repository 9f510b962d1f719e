using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For controllers of soldiers: stance, shooting, grenades, climbing, jumps and several ways to die.</summary>
public sealed class AnimatorSquadSoldiers : IAnimatorLogic
{
    private const int Deaths = 5;

    private Animator? animator;
    private Transform? root;
    private float angularSpeed;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters) =>
        (animator, root, angularSpeed) = (animatorSystemBase.Animator, animatorSystemBase.Root, parameters.Get<float>());

    public void Hit() => animator?.SetTrigger("Hit");

    public void Jump(int jumpState) => animator?.SetInteger("AirState", jumpState);

    public void Death()
    {
        if (animator == null) return;
        float pose = animator.World.Random.Range(0, Deaths);
        Log.Info($"Death: {pose}", root);
        animator.SetFloat("Death", pose);
    }

    public void Respawn() => animator?.SetFloat("Death", -1);

    public void Crouch(bool value) => animator?.SetBool("Crouch", value);

    public void Reload(bool value)
    {
        if (value) animator?.SetTrigger("Reload");
    }

    public void SetWeapon(int weapon) => animator?.SetInteger("WeaponClass", 1);

    public void State(int state) => animator?.SetInteger("State", state);

    public void Shoot(int state) => animator?.SetInteger("ShootState", state);

    /// <summary>The key's release throws no second one.</summary>
    public void Grenade(int state)
    {
        if (state == 1) animator?.SetTrigger("Grenade");
    }

    public void Climb(bool enable, float direction)
    {
        animator?.SetBool("Climb", enable);
        animator?.SetFloat("ClimbDirection", direction);
    }

    public void Aim(Vector3 point) => root?.TurnAlong(point - root.Position, angularSpeed * root.Object.World.Time.Delta);

    public void Move(Vector3 direction, float speed)
    {
        if (animator == null) return;
        if (direction != Vector3.Zero) direction = Vector3.Normalize(direction);
        animator.SetFloat("Speed", speed);
        animator.SetFloat("Vertical", direction.Z);

        // The steps back are those ahead played backwards, so their sides are swapped.
        var side = direction.Z < -0.1f ? -1 : 1;
        animator.SetFloat("Horizontal", side * direction.X);
    }
}
