using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Visual effects by number.</summary>
public interface IEffects
{
    /// <summary>Shows an effect at a place of the world; null if there is no such effect.</summary>
    Transform? Play(int id, Vector3 position, Quaternion rotation);
}
