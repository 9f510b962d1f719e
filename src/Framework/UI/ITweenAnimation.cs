/*
 * Starts and stops animations by their transform alone, since Tween returns no handle.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Moves and scales objects over time.</summary>
public interface ITweenAnimation : IStatic, ISender, ISubscriber
{
    void Tween(Transform transform, Action? onEndCallback, TweenParameter parameter, Vector3 start, Vector3 target, float time, float delay, TweenMode mode, int cycles);

    /// <summary>
    /// A caller can't pick out one TweenParameter here.
    /// </summary>
    void Stop(Transform transform);
}
