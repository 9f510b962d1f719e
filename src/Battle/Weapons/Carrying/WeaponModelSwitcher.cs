/*
 * Keeps at most one weapon model for each slot on a character. With message at None, OnStart
 * follows DataWeapons, and OnChangeDataWeapons passes the current weapon to SetModel and announces
 * the result; with another message that following is skipped. InstantiateModel hangs a model by
 * its class on a place that Init collected.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Shows the player's weapons on a character, one for each slot, each at the place for its class.</summary>
public class WeaponModelSwitcher : ModelSwitcher
{
    private readonly Dictionary<WeaponClass, WeaponPoint> _points = [];
    private readonly Dictionary<WeaponSlot, Model> _modelsBySlot = [];
    private DataWeapons? _dataWeapons;
    private bool _isInited;

    /// <summary>Takes the places that the character has now, once.</summary>
    public void Init()
    {
        if (_isInited) return;
        _isInited = true;
        // Of two places for one class the later one found counts.
        foreach (var point in Object.GetComponentsInChildren<WeaponPoint>()) _points[point.weaponClass] = point;
    }

    /// <summary>A choice is announced by its number first, then by what is known of the weapon.</summary>
    public override bool Check(Message message, object?[] parameters) => base.Check(message, parameters) && parameters.Get<IWeaponEntity>() != null;

    public override Model? SetModel(object?[] parameters)
    {
        if (parameters.Get<IWeaponEntity>() is not { } entity)
        {
            Log.Error("Weapon entity is null!", this);
            return null;
        }

        // Class None leaves the slot's present model standing.
        if (entity.WeaponClass == WeaponClass.None) return null;
        // Taken out first, so a null from base leaves no destroyed model in the map.
        if (_modelsBySlot.Remove(entity.Slot, out var before)) before.DestroySelf();
        var model = base.SetModel(parameters);
        if (model != null) _modelsBySlot[entity.Slot] = model;
        return model;
    }

    public override Model? InstantiateModel(Template template)
    {
        // OnStart may return before its own Init.
        Init();
        var model = template.Create<ModelWeapon>();
        // A class without a place shares that of AssaultRifle; failing both, the model hangs on
        // this object.
        var point = _points.GetValueOrDefault(model.weaponClass) ?? _points.GetValueOrDefault(WeaponClass.AssaultRifle);
        if (point != null) model.SetParent(point.Transform, point.pointType);
        else model.SetParent(Transform, ModelPointType.Shop);
        return model;
    }

    public void OnChangeDataWeapons()
    {
        if (_dataWeapons?.Current is { } weapon) Event(Message.ModelInstantiated, SetModel([weapon]));
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (message != Message.None) return;
        // Subscribed before the first OnChangeDataWeapons below, so they hear of the weapon
        // already current.
        if (Object.GetComponentInChildren<IAnimatorProcessor>() is { } hands) AddSubscriber(hands);
        if (Object.GetComponentInChildren<AnimatorSwitcher>() is { } switcher) AddSubscriber(switcher);
        if (Object.GetComponentInChildren<IIKController>() is { } goals) AddSubscriber(goals);
        Init();
        _dataWeapons = GetDatas<DataWeapons>(ReferenceType.Weapons);
        Follow(_dataWeapons, OnChangeDataWeapons);
        OnChangeDataWeapons();
    }
}
