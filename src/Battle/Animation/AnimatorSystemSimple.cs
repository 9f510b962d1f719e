using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The same with the fewest parameters: speed, angle of the way, hit and dead. No game uses it.</summary>
public class AnimatorSystemSimple : AnimatorSystemPlain
{
    protected override string HitParameter => "Hit";
    protected override string DeathParameter => "Dead";

    protected override void Move(Vector3 direction, float speed)
    {
        if (animator == null || root == null) return;
        animator.SetFloat("Speed", speed);
        if (speed > 0.1f) animator.SetFloat("Angle", root.AngleTo(direction with { Y = 0 }));
    }

    protected override void Aim(Vector3 point) => TurnTo(point);
}
