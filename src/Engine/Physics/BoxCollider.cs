/*
 * Gives the collider's fitting half its scaled size without a round skin; a new size queues that
 * fitting.
 */
using System.Numerics;

namespace Varnok.Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Size
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = Vector3.One;

    /// <summary>
    /// A negative size counts as positive.
    /// </summary>
    private protected override (Vector3 Half, float Skin) Measure(Vector3 scale) => (Vector3.Abs(Size) * scale / 2, 0);
}
