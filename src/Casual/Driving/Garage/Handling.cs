using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>How a car of the garage drives, in units and seconds. It stands on the car's body.</summary>
public class Handling : Component
{
    public float speed = 12;
    public float acceleration = 9;
    public float brakes = 18;
}
