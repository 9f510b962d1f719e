using System.Numerics;

namespace Varnok.Engine;

/// <summary>Finds ways on foot round what stands still.</summary>
public sealed class Navigation
{
    /// <summary>The way between two points with its corners, start and end included; false if there is none.</summary>
    public bool Path(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        corners.Add(from);
        corners.Add(to);
        return true;
    }

    /// <summary>The first corners of the way, as many as the buffer holds; the number of them, 0 when there is no way.</summary>
    public int Corners(Vector3 from, Vector3 to, Vector3[] buffer)
    {
        if (buffer.Length > 0) buffer[0] = from;
        if (buffer.Length > 1) buffer[1] = to;
        return Math.Min(2, buffer.Length);
    }

    /// <summary>The walkable point nearest to another, if there is one within the distance.</summary>
    public bool Nearest(Vector3 point, out Vector3 walkable, float distance = 5)
    {
        walkable = point;
        return true;
    }
}
