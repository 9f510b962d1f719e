using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For controllers with one parameter, the speed: people of a crowd.</summary>
public sealed class AnimatorSingleSpeed : IAnimatorLogic
{
    private Animator? animator;
    private Transform? root;
    private float angularSpeed;
    private float oldSpeed;
    private int hashSpeed;
    private PController? pController;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters)
    {
        (animator, root, angularSpeed) = (animatorSystemBase.Animator, animatorSystemBase.Root, parameters.Get<float>());
        pController = parameters.Get<PController>() ?? pController;
        hashSpeed = Animator.Id("Speed_f");
    }

    public void Init(PController pController) => this.pController = pController;

    public void Aim(Vector3 point)
    {
        if (pController.Exists()) root?.TurnAlong(point - pController.position, angularSpeed * pController.World.Time.Delta);
    }

    public void Move(Vector3 direction, float speed)
    {
        if (speed == oldSpeed) return;
        oldSpeed = speed;
        animator?.SetFloat(hashSpeed, speed);
    }
}
