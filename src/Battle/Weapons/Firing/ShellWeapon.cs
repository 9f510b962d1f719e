namespace Varnok.WEAPONS;

/// <summary>Fires something that flies by itself.</summary>
public class ShellWeapon : WeaponLogic
{
    public override void Perform()
    {
        base.Perform();
        Event(Message.ShellRequest, shellId, PerformerId, Muzzle, Heading(), target, AimingPoint, settings, Team);
    }
}
