using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>Leads what hangs on it round and round.</summary>
public class RoundaboutTanvel : Component
{
    /// <summary>Degrees a second, clockwise.</summary>
    public float speed = 20;

    protected override void OnFrame() => Transform.LocalEuler = Transform.LocalEuler with { Y = (Transform.LocalEuler.Y + (speed * World.Time.Delta)) % 360 };
}
