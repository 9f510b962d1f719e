using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Base of the tween services; on its own it moves nothing.</summary>
public abstract class TweenAnimationBase : StaticBehaviour, ITweenAnimation
{
    public override StaticType StaticType => StaticType.TweenAnimation;

    public virtual void Tween(Transform transform, Action? onEndCallback, TweenParameter parameter, Vector3 start, Vector3 target, float time, float delay, TweenMode mode, int cycles) { }

    public virtual void Stop(Transform transform) { }
}
