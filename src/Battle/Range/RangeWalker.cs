using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Gives the player's character all skins to choose from, and hands that hang unless they hold a weapon.</summary>
public class RangeWalker : Component
{
    private Animator? _animator;
    private IWeaponSwitcher? _weapons;

    protected override void OnStart()
    {
        (_animator, _weapons) = (GetComponent<Animator>(), GetComponent<IWeaponSwitcher>());
        GetComponent<CustomizationParts>()?.SetValues(World.Resources.LoadAll<UnitSkin>("Skins"), isMine: true);
    }

    /// <summary>A weapon that is taken brings motions of its own, which begin anew.</summary>
    protected override void OnFrame() => _animator?.SetInteger("WeaponClass", _weapons?.CurrentWeapon == null ? 0 : 1);
}
