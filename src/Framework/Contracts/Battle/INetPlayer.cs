using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Tells who owns a unit.</summary>
public interface INetPlayer
{
    /// <summary>The unit is the own player's.</summary>
    bool IsMine { get; }

    /// <summary>This device works out what the unit does.</summary>
    bool IsLocal { get; }

    int PlayerID { get; }
    int TeamID { get; set; }
    int WeaponId { get; }
    string NickName { get; }
    Vector3 LookPoint { get; }
    Transform Transform { get; }
    ISync? Sync { get; }

    void SetStats(int parameter, float delta);
}

/// <summary>A unit's tie to the match: who it is for all who take part.</summary>
public interface ISync : ISender
{
    bool IsLocal { get; }
    bool IsMine { get; }

    /// <summary>The unit's number in the match, from 1 up.</summary>
    int ViewID { get; }

    string NickName { get; }
    int Team { get; }
}
