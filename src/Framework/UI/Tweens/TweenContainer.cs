using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Hands tweens to the service that the game has chosen. Everybody tweens through <see cref="TweenExtensions"/>.</summary>
public class TweenContainer : TweenAnimationBase
{
    public StaticType tweenType = StaticType.TweenAnimation;

    private ITweenAnimation? _tweenController;

    public override StaticType StaticType => StaticType.TweenContainer;

    // Found on first use, so that a window may tween before this service has started.
    private ITweenAnimation? TweenController => _tweenController ??= ExtensionsBase.Instance<ITweenAnimation>(tweenType);

    public override void Tween(Transform transform, Action? onEndCallback, TweenParameter parameter, Vector3 start, Vector3 target, float time, float delay, TweenMode mode, int cycles)
    {
        if (TweenController is { } controller) controller.Tween(transform, onEndCallback, parameter, start, target, time, delay, mode, cycles);
        else onEndCallback?.Invoke();
    }

    public override void Stop(Transform transform) => TweenController?.Stop(transform);

    public override void AppendInterval(string sequenceID, float time) => TweenController?.AppendInterval(sequenceID, time);

    public override string CreateSequence(List<string>? tweens = null, int loops = -1) => TweenController?.CreateSequence(tweens, loops) ?? "";

    public override string CreateSequenceComplex(List<string>? tweens = null, int loops = -1) => TweenController?.CreateSequenceComplex(tweens, loops) ?? "";
}
