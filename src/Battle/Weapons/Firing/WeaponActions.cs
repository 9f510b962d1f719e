namespace Varnok.WEAPONS;

/// <summary>One step of a weapon's use.</summary>
public interface IWeaponAction
{
    void Execute();
}

/// <summary>What the weapon does to the world.</summary>
public class WeaponUse(WeaponLogic weapon) : IWeaponAction
{
    public void Execute() => weapon.Perform();
}

public class WeaponUpdateTimer(WeaponLogic weapon) : IWeaponAction
{
    public void Execute() => weapon.UpdateTimer();
}

/// <summary>Takes a shot out of the magazine.</summary>
public class WeaponChangeCage(WeaponLogic weapon) : IWeaponAction
{
    public void Execute() => weapon.ChangeCage();
}
