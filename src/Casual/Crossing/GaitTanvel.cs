using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>How quickly somebody walks who is no duckling.</summary>
public class GaitTanvel : Component
{
    public float speed = 5;
}
