using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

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

    /// <summary>It comes no nearer than this, where the unit would fill the picture: it rather looks through the wall.</summary>
    private const float Nearest = 2.3f;

    /// <summary>Nearer than this the unit is left out of the picture.</summary>
    private const float TooNear = 1.2f;

    /// <summary>A view of fewer degrees goes through a scope, which one holds before the own hat.</summary>
    private const float Scope = 20;

    /// <summary>How much higher the camera looks over a head than over a shoulder.</summary>
    private const float OverHead = 0.55f;

    /// <summary>How much higher it hangs the narrower the screen is: there the hat is nearer to the middle.</summary>
    private const float OverHat = 0.6f;

    private static readonly Vector2[] Corners = [Vector2.Zero, new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)];

    private readonly SteadyParameters<Vector3, Ray> _aim = new();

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

    private Vector2 _axis;
    private bool _isMap;
    private Vector3 _place;
    private LayerMask _shown;
    private Quaternion _level = Quaternion.Identity;

    private readonly List<RayHit> _hits = [];

    /// <summary>How much of its way the camera may go: aside over the shoulder, and back from there.</summary>
    private float _aside = 1;
    private float _back = 1;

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
            // Whoever comes back looks into the field, as his place of return does.
            case Message.Respawn when target?.Object.GetComponentInParent<INetPlayer>() is { } unit:
                xJoint?.LocalRotation = _level;
                yJoint?.Rotation = Angles.FromEuler(new Vector3(0, Angles.ToEuler(unit.Transform.Rotation).Y, 0));
                break;
            case Message.Axis:
                _isMap = parameters.Get<Dictionary<int, float>>() != null;
                if (parameters.TryGetAxis(Axis.Mouse_Y, out var up)) _axis.X = -up;
                if (parameters.TryGetAxis(Axis.Mouse_X, out var right)) _axis.Y = right;
                break;
        }
    }

    protected override void OnCreate() => SaveInstance();

    protected override void OnStart()
    {
        RegisterInSwitcher();
        Listen(StaticType.Input);
        Listen(StaticType.UnitsContainer);
        _place = cameraTransform?.LocalPosition ?? Vector3.Zero;
        _shown = camera?.Mask ?? LayerMask.All;
        _level = xJoint?.LocalRotation ?? _level;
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
        var turn = (_isMap ? _axis * World.Time.Delta * 60 : _axis) * HandSpeed;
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
        PointFromCamera = ray.AimPoint(Reach, mask);
        Event(Message.Aiming, _aim.With(PointFromCamera, ray));
    }

    protected override void OnDestroy()
    {
        DeleteInstance();
        UnRegisterInSwitcher();
    }

    /// <summary>1 on a wide screen, less on an upright one.</summary>
    private float Width => MathF.Min(1, World.Renderer.Size.X / MathF.Max(1, World.Renderer.Size.Y));

    /// <summary>Where the camera hangs: less far aside on an upright screen, or the unit would stand at the picture's edge.</summary>
    private Vector3 Shoulder => new(_place.X * Width, _place.Y + (OverHat * (1 - Width)), 0);

    private static Transform EyePoint(Transform unit) => unit.FindRecursively("CameraPoint") ?? unit;

    /// <summary>
    /// Beside a wall the camera looks over the head instead of the shoulder, and before one at the back it comes nearer:
    /// at once, but it goes back softly, so a wall that flits by does not shake the view.
    /// </summary>
    private void KeepClear()
    {
        if (walls == 0 || cameraTransform?.Object.Parent?.Transform is not { } pivot) return;
        var shoulder = Shoulder;
        _aside = Free(pivot, Vector3.Zero, shoulder, _aside, 0);
        var start = new Vector3(shoulder.X * _aside, shoulder.Y + (OverHead * (1 - MathF.Min(_aside, _back))), 0);
        var behind = new Vector3(0, 0, _place.Z);
        _back = Free(pivot, start, behind, _back, Nearest);
        cameraTransform.LocalPosition = start + (behind * _back);
        var isInTheWay = target != null && (camera?.FieldOfView < Scope || Vector3.Distance(cameraTransform.Position, pivot.Position) < TooNear);
        camera?.Mask = isInTheWay ? _shown & ~(1 << target!.Object.Layer) : _shown;
    }

    /// <summary>The share of a way that no wall cuts off, when it was <paramref name="last"/> a frame ago.</summary>
    private float Free(Transform pivot, Vector3 from, Vector3 way, float last, float least)
    {
        var start = pivot.ToWorld(from);
        var line = pivot.ToWorld(from + way) - start;
        var length = line.Length();
        if (length < 0.01f) return 1;
        var free = length;
        foreach (var corner in Corners)
        {
            var spread = Vector3.Transform(new Vector3(corner * Gap, 0), pivot.Rotation);
            // A wall that the line meets behind its end is too near to the camera as well.
            var ray = line + (Vector3.Normalize(line) * Gap) + spread;
            World.Physics.RayAll(start, ray, _hits, ray.Length(), walls, triggers: false);
            foreach (var hit in _hits)
            {
                if (!hit.Collider.IsWall()) continue;
                free = MathF.Min(free, MathF.Max(hit.Distance - Gap, hit.Collider.Seen() != null ? least : 0));
                break;
            }
        }

        return Math.Clamp(free / length, 0, last + (Return * World.Time.Delta / length));
    }
}
