namespace Varnok.WEAPONS;

/// <summary>Fires something that flies by itself.</summary>
public class ShellWeapon : WeaponLogic
{
    public override void Perform()
    {
        base.Perform();
        Launch(Muzzle);
    }
}
