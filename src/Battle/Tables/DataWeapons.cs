/*
 * Looks up the reference of the weapon marked as used, or of one drawn at random from the
 * collection.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>The player's weapons.</summary>
public class DataWeapons() : DataCollection<DataWeapon>(ReferenceType.Weapons)
{
    /// <summary>The weapon in use.</summary>
    public ReferenceWeapon? Current => All.FirstOrDefault(static weapon => weapon.Used)?.Reference;

    public ReferenceWeapon? Random => (Items.RandomElement() as DataWeapon)?.Reference;
}
