using Varnok.Engine;

namespace Varnok;

/// <summary>A weapon that lies there: whoever touches it and has room takes it.</summary>
public class PickUpWeapon : PickUpBase
{
    public override bool Interact(Collider collider, bool force)
    {
        if (collider.GetComponent<IWeaponSwitcher>() is not { } switcher) return false;
        ColoredDebug.Log($"[{Object.Name}] Interact: [{collider.Object.Name}], Force: [{force}]", this, ["green", "cyan", "white"]);
        return switcher.GetWeapon(Object, force);
    }
}
