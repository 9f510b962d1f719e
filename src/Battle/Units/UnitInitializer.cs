/*
 * Init gives an object settings and hit points first, then what its ControllerType calls for, then
 * an AI and a turret if wanted. Components already there are kept, and so are values that
 * SetMissing finds set, while a Human's Speed is replaced in any case.
 */
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok;

/// <summary>Whom a <see cref="UnitInitializer"/> equips.</summary>
public enum ControllerType
{
    Human = 0,
    Tank = 1,
    Car = 2,
}

/// <summary>Equips somebody, or a vehicle, that stands in a scene from the start.</summary>
public class UnitInitializer : VelmoreBase
{
    /// <summary>What counts as not set.</summary>
    private const float Unset = 0.1f;

    public ControllerType type;
    public bool isAI;

    public void Init()
    {
        var settings = Object.GetOrAdd<SettingsContainer>();
        SetMissing(settings, SettingName.HP, 100);
        Object.GetOrAdd<HitPointsSystem>().Init();
        if (type == ControllerType.Tank) MakeTank(settings);
        if (type == ControllerType.Human)
        {
            Object.GetOrAdd<AnimatorSystemSimple>().Init();
            settings.SetSetting(SettingName.Speed, new Clamper(0, 250, 250));
        }

        if (isAI) GetComponent<IUnitController>()?.AI = new AI(Object);
        // Without a part of this name the work ends here. The weapon is set up first, as the
        // aiming system's Init looks for a WeaponBehavior on the same object.
        if (Transform.FindRecursively("Main Turret")?.Object is not { } turret) return;
        turret.GetOrAdd<WeaponInitializer>().Init();
        turret.GetOrAdd<AimingSystemAuto>().Init(Transform);
    }

    private static void SetMissing(SettingsContainer settings, SettingName name, float value)
    {
        // A tank whose Speed has a max of 0 gets 20; one with 12 keeps it.
        if (settings.GetSetting(name).max < Unset) settings.SetSetting(name, new Clamper(value));
    }

    private void MakeTank(SettingsContainer settings)
    {
        if (GetComponent<Body>() == null)
            Object.AddComponent<Body>(static body => (body.Mass, body.AngularDrag, body.Drag, body.UsesGravity, body.IsContinuous) = (750, 0.4f, 1, false, true));
        Object.GetOrAdd<TopDownCar>().Init(true);
        SetMissing(settings, SettingName.AngularSpeed, 60);
        SetMissing(settings, SettingName.Speed, 20);
    }
}
