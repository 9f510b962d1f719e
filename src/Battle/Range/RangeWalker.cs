using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Gives the player's character all skins to choose from, and empty hands.</summary>
public class RangeWalker : Component
{
    protected override void OnStart()
    {
        GetComponent<Animator>()?.SetInteger("WeaponClass", 0);
        GetComponent<CustomizationParts>()?.SetValues(World.Resources.LoadAll<UnitSkin>("Skins"), isMine: true);
    }
}
