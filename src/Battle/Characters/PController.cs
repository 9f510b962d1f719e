using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Drives a unit.</summary>
public class PController : Component
{
    /// <summary>Where the unit is in this frame.</summary>
    public Vector3 position;

    protected override void OnFrame() => position = Transform.Position;
}
