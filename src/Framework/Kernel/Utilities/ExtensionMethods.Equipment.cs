/*
 * Translates between clothing types and the slots that wear them, and gives the path prefix for a
 * numbered kind of weapon. The fixed switches share no state, and values they do not list fall to
 * None.
 */
namespace Varnok;

/// <summary>Which slot wears which piece, and where the models of a kind of weapon lie.</summary>
public static partial class ExtensionMethods
{
    /// <summary>
    /// Several types may share a slot, so the way back loses detail: Head goes to the Helmet slot,
    /// and ToType returns Helmet for it.
    /// </summary>
    public static WeaponSlot ToSlot(this CustomizeType type) => type switch
    {
        CustomizeType.Helmet or CustomizeType.Head => WeaponSlot.Helmet,
        CustomizeType.Vest => WeaponSlot.Vest,
        CustomizeType.Bags or CustomizeType.Extra => WeaponSlot.Bags,
        CustomizeType.Jacket or CustomizeType.Body => WeaponSlot.Jacket,
        CustomizeType.Gloves => WeaponSlot.Gloves,
        CustomizeType.Glasses => WeaponSlot.Glasses,
        CustomizeType.Neck => WeaponSlot.Neck,
        CustomizeType.Pants or CustomizeType.Legs => WeaponSlot.Pants,
        CustomizeType.Boots => WeaponSlot.Boots,
        _ => WeaponSlot.None,
    };

    /// <summary>
    /// Picks one type per slot, such that ToSlot leads back to the same slot; a new slot needs an
    /// arm in both switches.
    /// </summary>
    public static CustomizeType ToType(this WeaponSlot slot) => slot switch
    {
        WeaponSlot.Helmet => CustomizeType.Helmet,
        WeaponSlot.Bags => CustomizeType.Bags,
        WeaponSlot.Vest => CustomizeType.Vest,
        WeaponSlot.Jacket => CustomizeType.Jacket,
        WeaponSlot.Gloves => CustomizeType.Gloves,
        WeaponSlot.Glasses => CustomizeType.Glasses,
        WeaponSlot.Neck => CustomizeType.Neck,
        WeaponSlot.Boots => CustomizeType.Boots,
        WeaponSlot.Pants => CustomizeType.Pants,
        _ => CustomizeType.None,
    };

    public static string GetTypeName(int type) => type switch
    {
        1 => "Primary/",
        2 => "Secondary/",
        3 => "Consumable/",
        4 => "Hat/",
        5 => "Body/",
        6 => "Turret/",
        7 => "Grenade/",
        8 => "Belt/",
        _ => "None/",
    };
}
