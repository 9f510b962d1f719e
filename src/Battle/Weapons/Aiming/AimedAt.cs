using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Where to aim at somebody.</summary>
public static class AimedAt
{
    /// <summary>Units stand on their own place: whoever aims there hits the ground.</summary>
    public static Vector3 Middle(this Transform target) => target.Object.GetComponentInChildren<Collider>()?.Bounds.Center ?? target.Position;
}
