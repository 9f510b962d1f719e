using System.Numerics;

namespace Varnok.WEAPONS;

/// <summary>Aiming with the player's view.</summary>
public static class MainCameraAim
{
    private const float FarAway = 500;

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
}
