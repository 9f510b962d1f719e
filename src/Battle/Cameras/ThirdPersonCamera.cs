using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Looks over the shoulder of the player's unit and tells at what it looks. One joint turns it, another nods it, and the
/// camera hangs behind both; it comes nearer where a wall is in the way.
/// </summary>
public class ThirdPersonCamera : CameraRig, IMainCamera
{
    private const float Reach = 500;
    private const float SteepestLook = 85;

    /// <summary>How far from walls the camera stays.</summary>
    private const float Gap = 0.25f;

    /// <summary>How fast it goes back to its place, in units a second.</summary>
    private const float Return = 6;

    private static readonly Vector2[] Corners = [Vector2.Zero, new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)];

    public Transform? xJoint;
    public Transform? yJoint;
    public Camera? camera;
    public Transform? transform;
    public Transform? cameraTransform;

    /// <summary>What one can aim at.</summary>
    public LayerMask mask;

    /// <summary>What the camera does not look through.</summary>
    public LayerMask walls;

    public Transform? target;

    private Vector2 axis;
    private bool isMap;
    private Vector3 place;
    private float share = 1;

    public override string Description
    {
        get => $"[ThirdPersonCamera] {Object.Name}";
        set => Object.Name = value;
    }

    public override string Name => Description;

    public ICameraEffecter? Effecter => field ??= Object.GetComponentInChildren<ICameraEffecter>();

    public Camera Camera => camera ?? throw new InvalidOperationException($"{Object.Path} has no camera");

    Transform IMainCamera.Transform => yJoint ?? Transform;

    public Vector3 PointFromCamera { get; private set; }

    public void SetTarget(Transform? target) => this.target = target;

    public override void Activate(bool on) => Object.SetActive(on);

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.VennicChase when parameters.Get<Transform>() is { } unit:
                SetTarget(EyePoint(unit));
                break;
            case Message.Axis:
                isMap = parameters.Get<Dictionary<int, float>>() != null;
                if (parameters.TryGetAxis(Axis.Mouse_Y, out var up)) axis.X = -up;
                if (parameters.TryGetAxis(Axis.Mouse_X, out var right)) axis.Y = right;
                break;
        }
    }

    protected override void OnCreate() => SaveInstance();

    protected override void OnStart()
    {
        RegisterInSwitcher();
        ExtensionsBase.AddSubscriber(StaticType.Input, this);
        ExtensionsBase.AddSubscriber(StaticType.UnitsContainer, this);
        place = cameraTransform?.LocalPosition ?? Vector3.Zero;
        // The unit may have been announced before the rig could hear it.
        if (target == null && GameManager?.CurrentTransform is { } unit) SetTarget(EyePoint(unit));
    }

    protected override void OnFrame()
    {
        if (target is { Object.IsDestroyed: false })
        {
            var rig = transform ?? Transform;
            // Whoever is large has a large eye point, and is looked at from farther away.
            (rig.Position, rig.LocalScale) = (target.Position, target.LocalScale);
        }

        // The map tells movements for a sixtieth of a second, the other form those of a frame.
        var turn = (isMap ? axis * World.Time.Delta * 60 : axis) * HandSpeed;
        // The nearer the view, the finer the hand.
        if (Effecter is { InZoom: true, ZoomFOV: var view }) turn *= view.current / view.max;
        if (xJoint != null)
        {
            var pitch = xJoint.LocalEuler.X;
            xJoint.LocalEuler = new Vector3(Math.Clamp((pitch > 180 ? pitch - 360 : pitch) + turn.X, -SteepestLook, SteepestLook), 0, 0);
        }

        yJoint?.LocalRotation *= Angles.FromEuler(new Vector3(0, turn.Y, 0));
        KeepClear();
    }

    protected override void OnPhysics()
    {
        if (cameraTransform == null) return;
        var ray = cameraTransform.AimRay();
        PointFromCamera = World.Physics.Ray(ray.Origin, ray.Direction, out var hit, Reach, mask) ? hit.Point : ray.At(Reach);
        Event(Message.Aiming, PointFromCamera, ray);
    }

    protected override void OnDestroy()
    {
        DeleteInstance();
        ExtensionsBase.RemoveSubscriber(StaticType.Input, this);
        ExtensionsBase.RemoveSubscriber(StaticType.UnitsContainer, this);
        UnRegisterInSwitcher();
    }

    private static Transform EyePoint(Transform unit) => unit.FindRecursively("CameraPoint") ?? unit;

    /// <summary>Comes at once in front of a wall and goes back softly: a wall that flits by does not shake the view.</summary>
    private void KeepClear()
    {
        if (walls == 0 || cameraTransform?.Object.Parent?.Transform is not { } pivot) return;
        var start = pivot.Position;
        var way = pivot.ToWorld(place) - start;
        var length = way.Length();
        if (length < Gap) return;
        var free = length;
        foreach (var corner in Corners)
        {
            var aside = Vector3.Transform(new Vector3(corner * Gap, 0), pivot.Rotation);
            if (World.Physics.Ray(start, way + aside, out var hit, length + Gap, walls, triggers: false)) free = MathF.Min(free, hit.Distance - Gap);
        }

        share = Math.Clamp(free / length, 0.05f, share + (Return * World.Time.Delta / length));
        cameraTransform.LocalPosition = place * share;
    }
}
