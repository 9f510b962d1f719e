using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>Follows the front of the chain, a little ahead of it.</summary>
public class CameraSystemTanvel : StaticBehaviour, IMainCamera
{
    public float speed = 10;
    public Transform? target;

    /// <summary>How far ahead of its target it looks.</summary>
    public float offset = 3;

    /// <summary>The same in a window that is higher than wide, where there is more to see; sideways, too, so that the garden is in the picture.</summary>
    public Vector3 uprightOffset = new(0, 0, 3);

    public Camera camera = null!;
    public float zoomZ = -10;
    public float zoomTime = 3;

    /// <summary>
    /// Half the width of the picture one unit away, at least: in a narrow window too the player has to see who comes.
    /// </summary>
    public float leastWidth = 0.32f;

    private Routine? _zoomCoroutine;
    private float _fieldOfView;

    public override StaticType StaticType => StaticType.MainCamera;

    public ICameraEffecter? Effecter => null;

    public Camera Camera => camera;

    Transform IMainCamera.Transform => Transform;

    public Vector3 PointFromCamera => Vector3.Zero;

    private Transform? Followed => target is { Object.IsDestroyed: false } ? target : null;

    public void SetTarget(Transform? target) => this.target = target;

    /// <summary>Is there at once, as for a new level.</summary>
    public void Jump()
    {
        if (Followed is { } followed) Transform.Position = PlaceFor(followed);
    }

    public void StartZoom() => camera.Transform.LocalPosition = new Vector3(0, 0, zoomZ);

    /// <summary>Comes nearer, or moves away.</summary>
    public void SetZoom(bool reverse)
    {
        StopRoutine(_zoomCoroutine);
        _zoomCoroutine = StartRoutine(Zoom(reverse));
    }

    protected override void OnStart() => _fieldOfView = camera.FieldOfView;

    protected override void OnFrame()
    {
        var size = World.Renderer.Size;
        var high = Math.Max(MathF.Tan(_fieldOfView / 2 * Angles.ToRadians), leastWidth * size.Y / size.X);
        camera.FieldOfView = 2 * MathF.Atan(high) / Angles.ToRadians;
        if (Followed is { } followed) Transform.Position = Vector3.Lerp(Transform.Position, PlaceFor(followed), Math.Min(1, World.Time.Delta * speed));
    }

    private Vector3 PlaceFor(Transform followed) =>
        followed.Position + Vector3.Transform(World.Renderer.Size is var window && window.X < window.Y ? uprightOffset : new(0, 0, offset), followed.Rotation);

    private IEnumerator Zoom(bool reverse)
    {
        for (var left = zoomTime; left > 0;)
        {
            left -= World.Time.Delta;
            var share = Math.Clamp(left / zoomTime, 0, 1);
            camera.Transform.LocalPosition = new Vector3(0, 0, zoomZ * (reverse ? 1 - share : share));
            yield return null;
        }
    }
}
