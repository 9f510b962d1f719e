using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Goes to and fro for ever and pushes what is in its way.</summary>
public sealed class Shuttle : Component
{
    private Vector3 _from;

    public Vector3 Way { get; set; }

    /// <summary>Seconds there and back.</summary>
    public float Round { get; set; } = 6;

    protected override void OnStart() => _from = Transform.Position;

    protected override void OnPhysics() =>
        GetComponent<Body>()!.MovePosition(_from + (Way * (0.5f - (MathF.Cos((float)World.Time.Now * MathF.Tau / Round) / 2))));
}
