using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Knows which unit the player controls, and what a match says about its units.</summary>
public interface IGameManager
{
    IUnitController? Current { get; }
    Transform? CurrentTransform { get; }

    /// <summary>A player's place in the match, from 0; -1 without one.</summary>
    int GetPosition(IPlayer player);

    /// <summary>The team's effect; -1 for none.</summary>
    int GetEffect(int team);

    /// <summary>The team's colours.</summary>
    Palette? GetMaterial(int team);

    Color GetColor(int team);

    IUnitController? PrepareToBattle(SceneObject unit, string dataUnitId, bool isMe, int team);

    void SetCurrent(IUnitController? controller);

    void AddController(IUnitController unit);

    void RemoveController(IUnitController unit);

    void AddPlayer(SceneObject player);

    void RemovePlayer(SceneObject player);

    void SetActionSphere(SceneObject unit, string dataUnitId, int team, float radius);

    /// <summary>The unit most nearly straight ahead, within 60 units.</summary>
    IUnitController? GetAngleTech(IUnitController unit);

    void RemoveBonus(SceneObject bonus);

    SceneObject? GetNearBonus(Vector3 position);
}

/// <summary>Somebody who takes part in a match and has a place in it.</summary>
public interface IPlayer
{
    /// <summary>How many belong to it, itself included.</summary>
    int Count { get; }
}
