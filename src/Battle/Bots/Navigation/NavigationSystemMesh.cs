using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Finds the ways of bots on the ground of the scene.</summary>
public class NavigationSystemMesh : StaticBehaviour, INavigation
{
    private readonly List<Vector3> _corners = [];

    public override StaticType StaticType => StaticType.Navigation;

    public Vector3[]? GetWay(Vector3 origin, Vector3 point, IAI? ai) => World.Navigation.Path(origin, point, _corners) ? [.. _corners] : null;

    public int GetWayNonAlloc(Vector3 origin, Vector3 point, IAI? ai, Vector3[] way) => World.Navigation.Corners(origin, point, way);

    public Vector3 GetPoint(Vector3 point) => World.Navigation.Nearest(point, out var walkable) ? walkable : point;
}
