using Varnok.Engine;

namespace Varnok;

/// <summary>Holds a unit's weapons, one of them in the hand.</summary>
public interface IWeaponSwitcher
{
    bool IsMine { get; }
    IWeaponBehaviour? CurrentWeapon { get; }

    /// <summary>Takes a weapon into the hand; false when the inventory refuses it.</summary>
    bool GetWeapon(SceneObject weapon, bool dropCurrent);
}
