using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>What several animation logics do alike.</summary>
internal static class AnimatorTools
{
    private const float PulseSeconds = 0.2f;

    /// <summary>Switches a parameter on for a moment.</summary>
    public static void Pulse(this Component owner, Animator? animator, string name)
    {
        if (animator != null) owner.StartRoutine(SetAnimatorBoolOnTime(animator, name, PulseSeconds));
    }

    private static IEnumerator SetAnimatorBoolOnTime(Animator animator, string name, float timer)
    {
        animator.SetBool(name, true);
        yield return new WaitSeconds(timer);
        animator.SetBool(name, false);
    }

    /// <summary>Degrees about the upright axis from where the root looks to a direction.</summary>
    public static float AngleTo(this Transform root, Vector3 direction) => ExtensionMethods.AngleSigned(root.Forward, direction, Vector3.UnitY);

    /// <summary>A direction of the world as the root sees it.</summary>
    public static Vector3 LocalDirection(this Transform root, Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(root.Rotation));
}
