using System.Numerics;

namespace Varnok.Engine;

/// <summary>How a solid collider was met.</summary>
/// <param name="Other">The other one.</param>
/// <param name="Point">Where they touch.</param>
/// <param name="Normal">Away from the other one.</param>
/// <param name="Speed">How fast they came together, in units a second.</param>
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal, float Speed);
