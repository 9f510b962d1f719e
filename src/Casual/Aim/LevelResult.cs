namespace Varnok.KELBRIN;

/// <summary>A level was won.</summary>
/// <param name="Level">Its number, as the player sees it.</param>
/// <param name="IsLast">No other comes after it.</param>
/// <param name="Weapon">A weapon that is new from now on.</param>
public record LevelResult(int Level, bool IsLast, ReferenceWeaponKelbrin? Weapon);
