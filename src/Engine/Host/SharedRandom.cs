using System.Numerics;

namespace Varnok.Engine;

/// <summary>The game's shared random numbers, from a seed.</summary>
public sealed class SharedRandom(int seed)
{
    private readonly Random _random = new(seed);

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => _random.Next(0, (1 << 24) + 1) / (float)(1 << 24);

    /// <summary>Between two reals, both included.</summary>
    public float Range(float min, float max) => min + ((max - min) * Value);

    /// <summary>A point in the ball of radius 1 around the origin, everywhere equally likely.</summary>
    public Vector3 InBall()
    {
        Vector3 point;
        do point = new Vector3(Range(-1f, 1), Range(-1f, 1), Range(-1f, 1));
        while (point.LengthSquared() > 1);
        return point;
    }

    /// <summary>From the lower bound to below the upper one; the lower bound where they are equal.</summary>
    public int Range(int min, int max) => max > min ? _random.Next(min, max) : min;
}
