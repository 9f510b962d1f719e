using System.Numerics;

namespace Varnok;

/// <summary>Finds ways for bots.</summary>
public interface INavigation
{
    /// <summary>The way's corners, start and end included; null without a way.</summary>
    Vector3[]? GetWay(Vector3 origin, Vector3 point, IAI? ai);

    /// <summary>Writes the first corners, as many as fit, and tells how many.</summary>
    int GetWayNonAlloc(Vector3 origin, Vector3 point, IAI? ai, Vector3[] way);

    /// <summary>The nearest point on which one can stand.</summary>
    Vector3 GetPoint(Vector3 point);
}
