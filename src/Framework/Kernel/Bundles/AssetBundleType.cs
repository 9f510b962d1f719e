namespace Varnok;

/// <summary>What a bundle holds, and the folder it lies in.</summary>
public enum AssetBundleType
{
    None = 0,
    Sounds = 1,
    Effects = 2,
    Scenes = 3,
    Units = 4,
    Materials = 5,
    Weapons = 6,
    SkinsUnits = 7,
    PickUps = 8,
    WeaponsTextures = 9,
    Ships = 10,
}
