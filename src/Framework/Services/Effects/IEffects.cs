using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Visual effects by number.</summary>
public interface IEffects
{
    /// <summary>What new effects are put below.</summary>
    Transform Container { get; }

    /// <summary>Shows an effect at a place of the world; null if there is no such effect.</summary>
    Transform? Play(int id, Vector3 position, Quaternion rotation);

    /// <summary>Shows a new effect at an object, or below it.</summary>
    Transform? Play(int id, Transform? parent, bool setParent);

    /// <summary>Shows what a hit does to a material.</summary>
    Transform? Play(HitType hit, SurfaceMaterial? material, Vector3 point, Vector3 normal);

    /// <summary>Gives an effect back, to be shown again later.</summary>
    void PutIntoPool(int id, ParticleEffect? particleSystem);
}
