using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Knows where units appear.</summary>
public interface IRespawnController
{
    /// <summary>A spawn point of the team with nobody near; null for a team without any.</summary>
    Transform? GetPoint(int team, float checkDistance);

    /// <summary>Up to so many spawn points of the team that are nearer than the radius; null for a team without any.</summary>
    List<Transform>? GetNear(int team, Vector3 position, float radius, int count);
}
