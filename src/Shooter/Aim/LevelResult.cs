namespace Varnok.KELBRIN;

/// <summary>A level was won: what the player has of it now, from this try or earlier ones.</summary>
/// <param name="Level">Its number, as the player sees it.</param>
/// <param name="IsUnhurt">Nobody hit the player: the second star.</param>
/// <param name="IsHeads">Half of the snowmen at least fell by the head: the third star.</param>
/// <param name="IsLast">The whole way is done.</param>
/// <param name="Weapon">A weapon that is new from now on.</param>
/// <param name="Hats">Those that are new. The first one is on the player's head.</param>
public record LevelResult(int Level, bool IsUnhurt, bool IsHeads, bool IsLast, ReferenceWeaponKelbrin? Weapon, IReadOnlyList<ReferenceHatKelbrin> Hats);
