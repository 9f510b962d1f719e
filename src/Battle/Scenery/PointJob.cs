using System.Numerics;

namespace Varnok;

/// <summary>Moves many points on by their speeds; each index can be worked on by another thread. No game uses it.</summary>
public readonly struct PointJob(Vector3[] point, Vector3[] position, float deltaTime)
{
    public void Execute(int index) => position[index] += point[index] * deltaTime;
}
