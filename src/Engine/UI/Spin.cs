namespace Varnok.Engine;

/// <summary>Turns its object for ever, such as the rays behind a prize.</summary>
public sealed class Spin : Component
{
    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float Speed { get; set; } = 12;

    protected internal override void OnFrame() =>
        Transform.LocalEuler = Transform.LocalEuler with { Z = (Transform.LocalEuler.Z + (Speed * World.Time.Delta)) % 360 };
}
