using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Helps a view to aim: locks onto a target near its middle and follows it gently.</summary>
public class AutoAimer
{
    private const float Nearest = 10;
    private const float LockAngle = 4;
    private const float LoseAngle = 6;
    private const float Follow = 4;

    /// <summary>What hides a target: scenery only, or a target would hide itself.</summary>
    public LayerMask mask;

    /// <summary>Turns to the sides.</summary>
    private Transform _root = null!;

    /// <summary>Turns up and down.</summary>
    private Transform _camera = null!;

    private IAimingTarget? _target;
    private List<IAimingTarget>? _targets;

    /// <summary>A target is locked.</summary>
    public bool Active { get; set; }

    public IAimingTarget? Target
    {
        get => _target;
        set
        {
            _target?.OnDestroyEvent -= OnTargetDestroy;
            _target = value;
            _target?.OnDestroyEvent += OnTargetDestroy;
            Active = _target != null;
        }
    }

    public void Init(Transform root, Transform camera) => (_root, _camera) = (root, camera);

    /// <summary>Looks for a target while there is none.</summary>
    public void Check()
    {
        if (Active) return;
        _targets ??= ExtensionsBase.Instance<IAimer>(StaticType.AutoAimerContainer)?.Targets;
        if (_targets == null) return;
        IAimingTarget? best = null;
        var least = LockAngle;
        foreach (var candidate in _targets)
        {
            var place = candidate.Transform.Position;
            if (Vector3.Distance(_camera.Position, place) < Nearest || !(Angle(place) < least) || IsHidden(place) || IsDead(candidate)) continue;
            (best, least) = (candidate, Angle(place));
        }

        if (best != null) Target = best;
    }

    /// <summary>Turns towards the target, a little higher while the weapon kicks. There is nothing left to look by hand.</summary>
    public Vector2 Update(float recoil)
    {
        if (_target == null) return Vector2.Zero;
        var place = _target.Transform.Position;
        var point = place + (Vector3.UnitY * recoil);
        Rotate(point, _camera, Vector3.UnitX);
        Rotate(point, _root, Vector3.UnitY);
        if (Angle(place) >= LoseAngle || IsHidden(place)) Target = null;
        return Vector2.Zero;
    }

    public void OnTargetDestroy() => Target = null;

    private static bool IsDead(IAimingTarget target) =>
        target.Transform.Object.GetComponentInParent<IHitPointsSystem>() is { HitPoints: { Minimum: true } and { max: > 0 } };

    private static void Rotate(Vector3 point, Transform part, Vector3 axis)
    {
        var way = point - part.Position;
        if (way == Vector3.Zero) return;
        part.Rotation = Quaternion.Lerp(part.Rotation, Angles.LookAlong(way), Math.Clamp(World.Current.Time.Delta * Follow, 0, 1));
        part.LocalEuler = axis * Vector3.Dot(part.LocalEuler, axis);
    }

    private float Angle(Vector3 place)
    {
        var way = Vector3.Normalize(place - _camera.Position);
        return MathF.Acos(Math.Clamp(Vector3.Dot(_camera.Forward, way), -1, 1)) / Angles.ToRadians;
    }

    private bool IsHidden(Vector3 place) => World.Current.Physics.Line(_camera.Position, place, mask, triggers: false);
}
