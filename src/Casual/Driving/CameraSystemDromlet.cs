using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>
/// Follows the player's car, a little ahead of it. The camera sits below a pivot that leans and stands off; from there
/// it moves nearer and away.
/// </summary>
public class CameraSystemDromlet : StaticBehaviour, IMainCamera
{
    public float speed = 10;

    /// <summary>How far ahead of the car the rig is.</summary>
    public float offset = 3;

    public Camera camera = null!;
    public float zoomZ = -10;
    public float zoomTime = 3;

    /// <summary>Half the width of the picture one unit away, at least: in a narrow window too one has to see who comes.</summary>
    public float leastWidth = 0.42f;

    private Transform? _target;
    private Transform? _lookTarget;
    private Routine? _zoomCoroutine;
    private float _fieldOfView;
    private float _shake;

    public override StaticType StaticType => StaticType.MainCamera;

    public ICameraEffecter? Effecter => null;

    public Camera Camera => camera;

    Transform IMainCamera.Transform => Transform;

    public Vector3 PointFromCamera => Vector3.Zero;

    /// <summary>Stored for whoever asks; the rig keeps its own direction.</summary>
    public Transform? LookTarget => _lookTarget;

    private Vector3 Goal => _target!.Position + (_target.Forward * offset);

    public void SetTarget(Transform? target) => _target = target;

    public void SetLook(Transform? target) => _lookTarget = target;

    /// <summary>Is there at once.</summary>
    public void SetTargetPosition()
    {
        if (_target is { Object.IsDestroyed: false }) Transform.Position = Goal;
    }

    /// <summary>Stands far off at once, and stays there.</summary>
    public void StartZoom()
    {
        StopRoutine(_zoomCoroutine);
        camera.Transform.LocalPosition = new Vector3(0, 0, zoomZ);
    }

    /// <summary>Comes nearer, or moves away.</summary>
    public void SetZoom(bool reverse)
    {
        StopRoutine(_zoomCoroutine);
        _zoomCoroutine = StartRoutine(Zoom(reverse));
    }

    /// <summary>A jolt that dies away, in units.</summary>
    public void Shake(float size) => _shake = MathF.Max(_shake, size);

    protected override void OnStart() => _fieldOfView = camera.FieldOfView;

    protected override void OnFrame()
    {
        var size = World.Renderer.Size;
        var high = MathF.Max(MathF.Tan(_fieldOfView / 2 * Angles.ToRadians), leastWidth * size.Y / size.X);
        camera.FieldOfView = 2 * MathF.Atan(high) / Angles.ToRadians;
        if (_target is { Object.IsDestroyed: false }) Transform.Position = Vector3.Lerp(Transform.Position, Goal, MathF.Min(1, World.Time.Delta * speed));
        _shake = _shake < 0.01f ? 0 : _shake * MathF.Exp(-9 * World.Time.Delta);
        var now = (float)World.Time.Now;
        camera.Transform.LocalPosition = new Vector3(MathF.Sin(now * 61) * _shake, MathF.Sin(now * 47) * _shake, camera.Transform.LocalPosition.Z);
    }

    private IEnumerator Zoom(bool reverse)
    {
        var (from, to) = (camera.Transform.LocalPosition.Z, reverse ? zoomZ : 0);
        for (var left = zoomTime; left > 0;)
        {
            left -= World.Time.Delta;
            camera.Transform.LocalPosition = new Vector3(0, 0, float.Lerp(to, from, MathF.Max(0, left / zoomTime)));
            yield return null;
        }
    }
}
