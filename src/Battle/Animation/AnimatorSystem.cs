using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Shows what a unit does that stands in a scene by itself, with a controller that knows how far it aims up and aside. No game uses it.</summary>
public class AnimatorSystem : AnimatorSystemPlain
{
    /// <summary>Beyond this angle the chest does not follow, and up and down cannot be told.</summary>
    private const float Widest = 85;

    protected override string HitParameter => "IsHit1";
    protected override string DeathParameter => "IsDead";

    protected override void Move(Vector3 direction, float speed)
    {
        if (animator == null || root == null) return;
        animator.SetFloat("Speed", speed);
        animator.SetFloat("Angle", root.AngleTo(direction with { Y = 0 }));
    }

    protected override void Aim(Vector3 point)
    {
        if (animator == null || root == null) return;
        if (animator.GetFloat("InputMagnitude") > 0.05f) TurnTo(point);
        var way = point - root.Position;
        var aside = root.AngleTo(way);
        animator.SetFloat("HorAimAngle", aside);
        var left = Vector3.Transform(-Vector3.UnitX, root.Rotation);
        if (MathF.Abs(aside) < Widest) animator.SetFloat("VerAimAngle", ExtensionMethods.AngleSigned(root.Forward, way, left));
    }
}
