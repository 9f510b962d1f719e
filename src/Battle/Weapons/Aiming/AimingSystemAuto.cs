/*
 * Turns a part towards the target that its controller announces, and back to rest when there is
 * none within reach. Init fills the references that OnStart needs for subscribing, so it must run
 * before the start unless they are set already. Reaction only stores the target; OnFrame turns the
 * part and reports through SetTarget.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok;

/// <summary>Follows the target that the unit's controller has picked, as far as the part can turn, and tells the weapon of it.</summary>
public class AimingSystemAuto : AimingSystemBase
{
    private const float Widest = 30;

    public PController? controller;
    public WeaponBehavior? weaponBehavior;

    private Transform? _target;
    private Transform? _priorTarget;

    /// <summary>Takes the base's controller and the part's own weapon, and has targets looked for.</summary>
    public void Init(Transform baseTransform)
    {
        this.baseTransform = baseTransform;
        obj = Transform;
        controller ??= baseTransform.Object.GetComponentInParent<PController>();
        weaponBehavior ??= GetComponent<WeaponBehavior>();
        controller?.findNear = true;
    }

    /// <summary>
    /// OnFrame calls it again and again, but subscribers hear only of a change; null tells them
    /// that nothing is in reach.
    /// </summary>
    public void SetTarget(Transform? target)
    {
        if (target == _priorTarget) return;
        _priorTarget = target;
        ColoredDebug.Log($"AimingSystem set target: [{target?.Object.Name ?? "NULL"}]", this, ["orange"]);
        Event(Message.Targetting, target);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Destroy) Enabled = false;
        if (message == Message.Respawn) Enabled = true;
        if (message == Message.Targetting) _target = parameters.Get<Transform>();
    }

    protected override void OnStart()
    {
        controller?.AddSubscriber(this);
        controller?.GetComponent<HitPointsSystem>()?.AddSubscriber(this);
        if (weaponBehavior != null) AddSubscriber(weaponBehavior);
    }

    protected override void OnFrame()
    {
        if (obj == null) return;
        var way = _target is { Object.IsDestroyed: false } && baseTransform != null ? _target.Position - baseTransform.Position : (Vector3?)null;
        // Measured from the base's front, not the part's, so turning doesn't widen the reach: 29
        // degrees to either side is followed, 30 is not.
        if (way is { } known && MathF.Abs(ExtensionMethods.AngleSigned(baseTransform!.Forward, known, axis)) < Widest)
        {
            // A target exactly at the base gives no direction, so the part stays as it is.
            if (known != Vector3.Zero)
            {
                SetTarget(_target);
                obj.Rotation = Quaternion.Slerp(obj.Rotation, Angles.LookAlong(known), Share);
            }
        }
        else
        {
            SetTarget(null);
            obj.LocalRotation = Quaternion.Slerp(obj.LocalRotation, Quaternion.Identity, Share);
        }

        // Drops every turn but the one about the axis: with (0, 1, 0), local angles of (5, 20, 3)
        // become (0, 20, 0).
        obj.LocalEuler = axis * Vector3.Dot(obj.LocalEuler, axis);
    }
}
