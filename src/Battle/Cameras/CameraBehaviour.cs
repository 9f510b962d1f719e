using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Base of camera rigs that are services. The rig that was made last is the main camera.</summary>
public abstract class CameraBehaviour : StaticBehaviour, IMainCamera
{
    private const float Reach = 100;

    private static readonly PerWorld<CameraBehaviour> Started = new();
    private static readonly PerWorld<Transform> RootTransform = new();

    public Transform? transform;
    public Camera? mainCamera;

    /// <summary>The turn of the view about the upright axis, as an object. It needs a rig that has started.</summary>
    public static Transform Root
    {
        get
        {
            if (RootTransform.Value is { Object.IsDestroyed: false } known) return known;
            var made = new SceneObject("Camera Root").Transform;
            if (Started.Value?.transform is { } rig) made.LocalEuler = Angles.ToEuler(rig.Rotation) with { X = 0 };
            return RootTransform.Value = made;
        }
    }

    public override StaticType StaticType => StaticType.MainCamera;

    public virtual ICameraEffecter? Effecter { get; set; }

    public virtual Camera Camera => mainCamera ?? throw new InvalidOperationException($"{Object.Path} has no camera");

    Transform IMainCamera.Transform => transform ?? Transform;

    public Ray RayFromCamera => GetRay();

    public virtual Vector3 PointFromCamera
    {
        get
        {
            var ray = GetRay();
            // A flat view also shows what lies behind its camera; the reach counts from the camera on.
            var length = Reach - MathF.Min(Camera.Near, 0);
            return World.Physics.Ray(ray.Origin, ray.Direction, out var hit, length, triggers: false) ? hit.Point : Vector3.Zero;
        }
    }

    protected static CameraBehaviour? Instance
    {
        get => Started.Value;
        set => Started.Value = value;
    }

    public void InitComponents()
    {
        transform = Transform;
        mainCamera = Object.GetComponentInChildren<Camera>();
    }

    public virtual void SetTarget(Transform? target) { }

    /// <summary>Through the middle of the screen.</summary>
    public virtual Ray GetRay() => Camera.RayThrough(new Vector2((int)World.Renderer.Size.X / 2, (int)World.Renderer.Size.Y / 2));

    /// <summary>A rig that ends leaves the place of its successor alone.</summary>
    public override void DeleteInstance()
    {
        if (ExtensionsBase.Instance(StaticType) == this) base.DeleteInstance();
    }

    protected override void OnStart()
    {
        if (transform == null)
        {
            Log.Error("SET transform!!!", this);
            return;
        }

        Listen(StaticType.Input);
        Listen(StaticType.GameManager);
    }
}
