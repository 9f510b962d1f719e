using System.Numerics;

namespace Varnok;

/// <summary>
/// Says what a character does in the parameters of one family of controllers. What a family does not know stays as it is
/// here, and does nothing.
/// </summary>
public interface IAnimatorLogic
{
    void Hit() { }

    /// <param name="jumpState">0 takes off, 1 is at the top, 2 lands, -1 stands again.</param>
    void Jump(int jumpState) { }

    void Death() { }

    void Respawn() { }

    void Crouch(bool value) { }

    void Reload(bool value) { }

    void SetWeapon(int weapon) { }

    /// <param name="state">An <see cref="AnimationState"/>.</param>
    void State(int state) { }

    /// <param name="state">1 fires, 0 does not.</param>
    void Shoot(int state) { }

    /// <param name="state">1 is the key's press, 0 its release.</param>
    void Grenade(int state) { }

    void Climb(bool enable, float direction) { }

    void Aim(Vector3 point);

    void Move(Vector3 direction, float speed);

    /// <param name="parameters">Animator, root, turn rate, unit controller, clip player; the last two may be missing.</param>
    void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters);

    void Init(PController pController) { }
}
