using Varnok.Engine;

namespace Varnok;

/// <summary>A weapon that lies there: whoever touches it and has room takes it.</summary>
public class PickUpWeapon : PickUpBase
{
    /// <summary>Bots leave it to the player of this device: they would have it before he has taken a step.</summary>
    public bool playerOnly;

    public override bool Interact(Collider collider, bool force)
    {
        if (playerOnly && collider.Object.GetComponentInParent<INetPlayer>() is { IsMine: false }) return false;
        if (collider.GetComponent<IWeaponSwitcher>() is not { } switcher) return false;
        ColoredDebug.Log($"[{Object.Name}] Interact: [{collider.Object.Name}], Force: [{force}]", this, ["green", "cyan", "white"]);
        if (!force && (switcher as WEAPONS.WeaponSwitcher)?.Like(Object) is { } held) return TakeShots(held);
        if (!switcher.GetWeapon(Object, force)) return false;
        // Whoever walks over it finds it in his hand, and is told why.
        if (!force && switcher is WEAPONS.WeaponSwitcher { IsMine: true }) ExtensionsBase.Reaction(StaticType.UI, Message.PickedUp, switcher.CurrentWeapon);
        return true;
    }

    /// <summary>Whoever holds such a weapon takes only its shots, if he lacks any.</summary>
    private bool TakeShots(WEAPONS.WeaponBehavior held)
    {
        if (held.SettingsContainer.GetSetting(SettingName.Ammunition) is var shots && shots.current >= shots.max) return false;
        held.Refill();
        Object.Destroy();
        return true;
    }
}
