namespace Varnok;

/// <summary>A weapon that can be owned.</summary>
public interface IWeaponEntity
{
    int Id { get; }
    WeaponClass WeaponClass { get; }
    WeaponSlot Slot { get; }
}
