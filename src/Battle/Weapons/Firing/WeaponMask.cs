using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>What weapons reach: the scenery and everybody alive.</summary>
public static class WeaponMask
{
    private static readonly string[] Names = ["Default", "Terrain", "Player", "LocalPlayer", "RemotePlayer", "Unit_Enemy"];

    /// <summary>A game need not have all of these layers.</summary>
    public static LayerMask Of(Layers layers) => layers.Mask(Array.FindAll(Names, layers.Has));
}
