using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Knows no ways: bots go straight to their points. For open ground and water. No game uses it.</summary>
public class NavigationSystemAStar : StaticBehaviour, INavigation
{
    public override StaticType StaticType => StaticType.Navigation;

    public Vector3[]? GetWay(Vector3 origin, Vector3 point, IAI? ai) => null;

    public int GetWayNonAlloc(Vector3 origin, Vector3 point, IAI? ai, Vector3[] way) => -1;

    public Vector3 GetPoint(Vector3 point) => World.Navigation.Nearest(point, out var walkable) ? walkable : point;
}
