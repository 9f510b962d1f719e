using Varnok.Engine;

namespace Varnok;

/// <summary>The connection of a match.</summary>
public interface IConnector
{
    /// <summary>This device leads the match.</summary>
    bool IsMaster { get; }

    int PlayersCount { get; }
    int MaxPlayersCount { get; }

    /// <summary>Makes a unit; a bot takes the weapon that is named, or any.</summary>
    SceneObject? SpawnWithTeam(bool ai, string weaponId);

    void CheckOnStart();

    /// <summary>Ties a unit that is being made to the match.</summary>
    void Join(SceneObject unit, bool isMine);
}
