using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Whatever takes the hits on its colliders.</summary>
public interface ICollider
{
    string Name { get; }
    ITeam? TeamController { get; }

    /// <summary>A hit by the performer, with his weapon's settings.</summary>
    void Process(int performerId, Collider? collider, Settings parameters, Vector3 point, int team);
}

/// <summary>Belongs to a team.</summary>
public interface ITeam
{
    int Team { get; set; }
}
