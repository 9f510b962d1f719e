namespace Varnok.WEAPONS;

/// <summary>Fires something that flies by itself.</summary>
public class ShellWeapon : WeaponLogic
{
    protected override float Girth => 0.25f;

    public override void Perform()
    {
        base.Perform();
        Launch(Muzzle);
    }
}
