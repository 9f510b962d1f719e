using System.Numerics;

namespace Varnok;

/// <summary>The service that leads the bots.</summary>
public interface IAIDispacther
{
    int CurrentBots { get; }

    /// <summary>Names for bots.</summary>
    List<string> Nicks { get; }

    void SetBot(IColliderInfo bot, int team, Data? data);

    void SpawnBots(Vector3 position, int count);

    void RemoveBot();

    void SetOwner(int oldTeam, int newTeam, IAI bot);
}
