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
        if (force || switcher is not WEAPONS.WeaponSwitcher hands) return switcher.GetWeapon(Object, force);
        var isTaken = hands.Like(Object) is { } held ? TakeShots(held) : hands.GetWeapon(Object, false);
        if (hands.IsMine) Tell(isTaken);
        return isTaken;
    }

    /// <summary>The player learns what he carries now, or what he has no hand for.</summary>
    private void Tell(bool isTaken)
    {
        if (isTaken && GetComponent<IWeaponBehaviour>() is { WeaponData: not null } taken) ExtensionsBase.Reaction(StaticType.UI, Message.PickedUp, taken);
        else if (!isTaken) ExtensionsBase.Reaction(StaticType.UI, Message.PickedUp, ExtensionsBase.Instance<IWeaponStorage>(StaticType.WeaponStorage)?.GetSettings(Object.Name));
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
