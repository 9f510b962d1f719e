using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.UI;

/// <summary>Shows the shots of the player's weapon: those in the magazine and those in reserve.</summary>
public class Ammunition : VelmoreBase, ISubscriber
{
    public Text? shells;

    private IUnitController? _unit;

    /// <summary>Another weapon may still fill itself.</summary>
    private Settings? InHand => _unit?.WeaponSwitcher?.CurrentWeapon?.SettingsContainer.GetSettings();

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    /// <summary>Listens to the weapons of this unit and of no other.</summary>
    public void SetCurrent(IUnitController? unit)
    {
        Leave();
        _unit = unit;
        unit?.AddSubscriberToWeapons(this);
        if (unit?.WeaponSwitcher?.CurrentWeapon is { } weapon) Show(weapon);
    }

    public void UpdateAmmo(Settings settings)
    {
        ColoredDebug.Log($"{Object.Name} [Update Ammo:] {settings}", this, ["yellow"]);
        // A club has neither magazine nor reserve.
        var (cage, reserve) = (settings[SettingName.Cage], settings[SettingName.Ammunition]);
        shells?.Value = cage.max > 0 ? $"{DeviceText.Real(cage.current)}/{DeviceText.Real(reserve.current)}" : "";
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Choose) SetCurrent(parameters.Get<IUnitController>());
        if (message == Message.WeaponChase && parameters.Get<IWeaponBehaviour>() is { } taken) Show(taken);

        // Each shot also sends a message without numbers.
        if (message == Message.UpdateAmmo && parameters.Get<Settings>() is { } settings && (InHand ?? settings) == settings) UpdateAmmo(settings);
    }

    protected override void OnStart()
    {
        Listen(StaticType.GameManager);
        Listen(StaticType.UI);
        if (VelmoreBase.GameManager is { } manager) SetCurrent(manager.Current);
    }

    private void Show(IWeaponBehaviour weapon)
    {
        weapon.AddSubscriberToWeapon(this);
        UpdateAmmo(weapon.SettingsContainer.GetSettings());
    }

    private void Leave()
    {
        if (_unit is Component { IsDestroyed: true } || _unit == null) return;
        foreach (var weapon in _unit.Transform.Object.GetComponentsInChildren<WeaponBehavior>(includeInactive: true)) weapon.Weapon?.RemoveSubscriber(this);
    }
}
