using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok;

/// <summary>What a hit is to the player of this device.</summary>
public enum HitRole
{
    Others = 0,
    Dealt = 1,
    Taken = 2,
}

/// <summary>Tells the interface of each hit on a body.</summary>
public static class HitNews
{
    /// <summary>Strokes name nobody who struck.</summary>
    private const int Nobody = 0;
    private const float LongestStroke = 5;

    public static HitRole Tell(int performerId, float amount, Vector3 point, Transform body, ColliderType type)
    {
        var role = RoleOf(performerId, body);
        ExtensionsBase.Reaction(StaticType.UI, Message.Hit, amount, point, body, type, role, ExtensionsBase.Instance<IMaster>(StaticType.Master)?.GetPlayerByOwnerID(performerId));
        return role;
    }

    private static HitRole RoleOf(int performerId, Transform body)
    {
        // Where nobody has a number, all shots are the player's.
        if (VelmoreBase.GameManager is not { CurrentTransform: { } own } manager) return performerId < 0 ? HitRole.Dealt : HitRole.Others;
        if (body == own) return HitRole.Taken;
        var isOwn = performerId == (own.Object.GetComponent<INetPlayer>()?.Sync?.ViewID ?? -1)
            || (performerId == Nobody && manager.Current?.WeaponSwitcher?.CurrentWeapon is WeaponBehavior { type: WeaponType.Melee } && Vector3.Distance(own.Position, body.Position) < LongestStroke);
        return isOwn ? HitRole.Dealt : HitRole.Others;
    }
}
