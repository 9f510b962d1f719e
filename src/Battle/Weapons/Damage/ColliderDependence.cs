using Varnok.Engine;

namespace Varnok;

/// <summary>How much a hit on one collider of a unit counts.</summary>
public class ColliderDependence
{
    public string name = "";
    public Collider? collider;
    public float multiplier = 1;
    public ColliderType type;

    public ColliderDependence() { }

    public ColliderDependence(string name, Collider collider, float multiplier)
    {
        this.name = name;
        this.collider = collider;
        this.multiplier = multiplier;
    }

    public Collider? Collider => collider;
    public ColliderType Type => type;

    /// <summary>Units are built of colliders named after the parts of a body or a vehicle.</summary>
    public static float MultiplierOf(string name) => name switch
    {
        "Head" => 10,
        "Rear" => 2,
        "Left" or "Right" => 1.5f,
        "Hand" or "Foot" => 0.5f,
        _ => 1,
    };

    public float GetMultiplier(Collider collider) => collider == this.collider ? multiplier : 1;
}
