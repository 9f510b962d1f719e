using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Makes a weapon out of a bare model: adds what it lacks, with sound numbers where it has none.</summary>
public class WeaponInitializer : Component
{
    private static readonly (SettingName Name, float Min, float Value, float Max)[] Defaults =
    [
        (SettingName.Scope, 0, 100, 100), (SettingName.RPM, 0, 120, 120), (SettingName.Damage, 10, 10, 15),
        (SettingName.Cooldown, 0, 1, 1), (SettingName.Cage, 0, 7, 7), (SettingName.Ammunition, 0, 42, 42),
    ];

    public WeaponType type = WeaponType.Ray;
    public HitType hit = HitType.Bullet;
    public Settings? settings;

    /// <summary>It shows hands of its own.</summary>
    public bool needAnimation;

    /// <summary>The weapon is ready; doing it again would fill its magazine.</summary>
    public bool IsDone { get; private set; }

    public void Init()
    {
        IsDone = true;
        var container = Object.GetOrAdd<SettingsContainer>();
        container.SetSettings(settings);
        foreach (var (name, min, value, max) in Defaults)
        {
            // A club needs no ammunition.
            if (type == WeaponType.Melee && name is SettingName.Cage or SettingName.Ammunition) continue;
            if (container.GetSetting(name).max < 0.1f) container.SetSetting(name, new Clamper(min, value, max));
        }

        var behavior = Object.GetOrAdd<WeaponBehavior>();
        behavior.Init(type, hit);
        if (needAnimation) Object.GetOrAdd<HandsAnimation>().Init();
        var interactor = Object.GetOrAdd<BuffInteractor>();
        interactor.type = BuffInteractorType.Weapon;
        interactor.AddSubscriber(behavior);
        if (GetComponent<EffectSettings>() == null) Object.AddComponent<EffectSettings>().SetEffect(EffectTarget.Shot, 0, []);
    }
}
