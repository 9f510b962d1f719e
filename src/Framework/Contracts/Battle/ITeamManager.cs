using Varnok.Engine;

namespace Varnok;

/// <summary>Knows the teams of a match.</summary>
public interface ITeamManager
{
    Color GetColor(int team);
}
