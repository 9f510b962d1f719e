using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For characters whose clips are played by name.</summary>
public sealed class AnimatorAnimation : IAnimatorLogic
{
    private const float RunsAbove = 0.5f;

    private ClipPlayer? animation;
    private Transform? root;
    private float angularSpeed;
    private float oldSpeed;
    private PController? pController;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters)
    {
        (animation, root, angularSpeed) = (parameters.Get<ClipPlayer>(), animatorSystemBase.Root, parameters.Get<float>());
        pController = parameters.Get<PController>() ?? pController;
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
        animation?.Play(speed > RunsAbove ? "run" : speed > 0 ? "walk" : "idle");
    }
}
