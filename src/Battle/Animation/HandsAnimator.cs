using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The hands that the player sees before him: they hold the shown weapon, move as it asks, and carry its magazine and bolt
/// during a reload. What happens when is said by events of the hands' clips.
/// </summary>
public class HandsAnimator : SenderComponent, IAnimatorProcessor
{
    public Animator? animator;

    /// <summary>The hands' model, placed anew for each weapon.</summary>
    public Transform? model;

    /// <summary>Where a hand carries the magazine, and the bolt.</summary>
    public Transform? cagePoint;
    public Transform? boltPoint;

    /// <summary>What holds the weapon.</summary>
    public Transform? rightPoint;
    public Transform? leftPoint;

    private IWeaponModel? _weaponModel;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ModelInstantiated:
                Take(parameters.Get<IWeaponModel>());
                break;
            case Message.AnimationRequest:
                Play(parameters.Get<HandsAnimationType>());
                break;
        }
    }

    public void GetCage()
    {
        if (Module(ModuleSlot.Cage) is not { } cage || cagePoint == null) return;
        if (cage.MovePointToModule && cage.CurrentTransform is { } part) MoveTo(cagePoint, part);
        if (cage.HandPointPattern is { } pattern) (cagePoint.LocalPosition, cagePoint.LocalRotation) = (pattern.LocalPosition, pattern.LocalRotation);
        cage.PutIntoPoint(cagePoint);
    }

    public void SetCage() => Module(ModuleSlot.Cage)?.PutIntoPoint(null);

    /// <summary>The magazine falls to the ground.</summary>
    public void DropCage() => Module(ModuleSlot.Cage)?.CurrentTransform?.Object.GetOrAdd<Body>();

    public void GetBolt()
    {
        if (Module(ModuleSlot.Bolt) is not { } bolt || boltPoint == null) return;
        if (bolt.CurrentTransform is { } part) MoveTo(boltPoint, part);
        bolt.PutIntoPoint(boltPoint);
    }

    public void SetBolt() => Module(ModuleSlot.Bolt)?.PutIntoPoint(null);

    public void ToLeftHand()
    {
        if (leftPoint != null) _weaponModel?.Transform.Object.SetParent(leftPoint.Object);
    }

    public void PlayWeaponAnimation(string triggerName) => _weaponModel?.Animator?.SetTrigger(triggerName);

    public void StartReload() { }

    public void EndReload()
    {
        Event(Message.AnimationResponse, AnimationType.Reload);
        _weaponModel?.SetParent(rightPoint, ModelPointType.FirstPerson);
        SetBolt();
        SetCage();
    }

    private void Take(IWeaponModel? shown)
    {
        _weaponModel = shown;
        if (shown?.Controller is not { } controller) return;
        if (animator != null) animator.Controller = controller;
        if (model != null) (model.LocalPosition, model.LocalEuler) = (shown.ParentPosition, shown.ParentEulerAngles);
    }

    private void Play(HandsAnimationType type) => animator?.SetTrigger(type.ToString());

    private IModule? Module(ModuleSlot slot) => _weaponModel?.ModulesController?.GetModule(slot);

    private static void MoveTo(Transform point, Transform place) => (point.Position, point.Rotation) = (place.Position, place.Rotation);
}
