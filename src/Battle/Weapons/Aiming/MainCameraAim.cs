using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Aiming with the player's view.</summary>
public static class MainCameraAim
{
    private const float FarAway = 500;
    private const float JustInside = 0.001f;

    /// <summary>The view of this moment: it may be another than a moment ago.</summary>
    public static IMainCamera? View => ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera);

    /// <summary>
    /// The way from a muzzle to the point at which the view aims. Where it aims at nothing, or at something between the eye
    /// and the muzzle, the shot goes far ahead along the view.
    /// </summary>
    public static Vector3 AimFrom(this IMainCamera view, Vector3 muzzle)
    {
        var eye = view.Camera.Transform;
        var point = view.PointFromCamera;
        var way = point - muzzle;
        return point != Vector3.Zero && Vector3.Dot(way, point - eye.Position) > 0 ? way : eye.Position + (eye.Forward * FarAway) - muzzle;
    }

    /// <summary>Whether shots and the aim end at it. They pass what nobody stands for if it only watches or waits to be picked up.</summary>
    public static bool StopsShots(this Collider thing) =>
        VelmoreBase.CollidersContainer?.GetCollider(thing) != null || !(thing.IsTrigger || thing.Object.GetComponentInParent<IPickUpItem>() != null);

    /// <summary>The point at which a view aims along a line: on the first thing that stops shots, or at the end of its reach.</summary>
    public static Vector3 AimPoint(this Ray line, float reach, int mask)
    {
        var passed = 0f;
        while (passed < reach && World.Current.Physics.Ray(line.At(passed), line.Direction, out var hit, reach - passed, mask))
        {
            if (hit.Collider.StopsShots()) return hit.Point;
            // A ray sees nothing from within.
            passed += hit.Distance + JustInside;
        }

        return line.At(reach);
    }
}
