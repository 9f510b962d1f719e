using Varnok.Engine;

namespace Varnok;

/// <summary>A range to draw from: the variation of a sound or an effect. No game uses it.</summary>
public sealed class MinMaxRandomize
{
    public float min;
    public float max;

    public MinMaxRandomize() : this(0, 1) { }

    public MinMaxRandomize(float min, float max)
    {
        this.min = min;
        this.max = max;
    }

    public float Random => World.Current.Random.Range(min, max);
}
