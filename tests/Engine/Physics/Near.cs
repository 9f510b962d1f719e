using System.Numerics;

namespace Varnok.Tests.Physics;

/// <summary>Compares points that may lie a little apart.</summary>
public sealed class Near(float distance) : IEqualityComparer<Vector3>
{
    public bool Equals(Vector3 a, Vector3 b) => Vector3.Distance(a, b) <= distance;

    public int GetHashCode(Vector3 point) => 0;
}
