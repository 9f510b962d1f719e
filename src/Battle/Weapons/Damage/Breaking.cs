using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Cracks where it is hit.</summary>
public interface IShatter
{
    void Shatter(Vector3 point);
}

/// <summary>Falls into pieces.</summary>
public interface IFractured
{
    int Id { get; }
    string Name { get; }

    void Explode(Vector3 point, float force);

    void Explode(Vector3 point, float force, float radius, bool sound, bool explosionPrefabs, bool alsoFree, bool checkStructure);
}

/// <summary>Shows how much it has suffered.</summary>
public interface IDestructible
{
    void ApplyDamage(int damage);
}

/// <summary>The service that bursts whole objects.</summary>
public interface IExploder
{
    void ExplodeObjects(params SceneObject[] objects);
}

/// <summary>What happens to others when this breaks: hears of the end of the thing that it sits on.</summary>
public interface IDamageableObject : ISubscriber
{
}
