/*
 * Supplies the bodies that tween services inherit, so that each overrides just the operations it
 * can carry out. Tween and Stop are quiet when left alone, while the operations by id go through
 * Missing and throw NotImplementedException. A call on a service that lacks an operation therefore
 * compiles, and fails only when it runs.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>Base of the tween services. Plain tweens move nothing here, and every operation by id fails.</summary>
public abstract class TweenAnimationBase : StaticBehaviour, ITweenAnimation
{
    /// <summary>
    /// Services with another type must override this. Missing also reads it, so the message names
    /// the concrete service.
    /// </summary>
    public override StaticType StaticType => StaticType.TweenAnimation;

    /// <summary>
    /// The callback is not called here either, so a service that leaves this body in place never
    /// reports an end to its caller.
    /// </summary>
    public virtual void Tween(Transform transform, Action? onEndCallback, TweenParameter parameter, Vector3 start, Vector3 target, float time, float delay, TweenMode mode, int cycles) { }

    public virtual void Stop(Transform transform) { }

    public virtual string To<T>(VarnokGetter<T> getter, Action<T> setter, T endValue, float duration) => throw Missing();

    /// <summary>
    /// A separate overload because the getter gives a Quaternion while the end is a Vector3; no
    /// single T of the generic To fits both.
    /// </summary>
    public virtual string To(VarnokGetter<Quaternion> getter, Action<Quaternion> setter, Vector3 endValue, float duration) => throw Missing();

    public virtual string MoveLocal(Transform target, Vector3 endValue, float duration, bool snapping = false) => throw Missing();

    public virtual string MoveLocalX(Transform target, float endValue, float duration, bool snapping = false) => throw Missing();

    public virtual string MoveLocalY(Transform target, float endValue, float duration, bool snapping = false) => throw Missing();

    public virtual string MoveLocalZ(Transform target, float endValue, float duration, bool snapping = false) => throw Missing();

    public virtual string Scale(Transform target, Vector3 endValue, float duration) => throw Missing();

    public virtual string ScaleX(Transform target, float endValue, float duration) => throw Missing();

    public virtual string ScaleY(Transform target, float endValue, float duration) => throw Missing();

    public virtual string ScaleZ(Transform target, float endValue, float duration) => throw Missing();

    public virtual string Rotate(Transform target, Vector3 endValue, float duration, RotateMode mode = RotateMode.Fast) => throw Missing();

    public virtual string RotateLocal(Transform target, Vector3 endValue, float duration, RotateMode mode = RotateMode.Fast) => throw Missing();

    public virtual string CreateSequence(string id, bool intID) => throw Missing();

    /// <summary>
    /// C# takes default arguments from the type through which a call is made, so the interface,
    /// this base and the overrides must give the same defaults.
    /// </summary>
    public virtual string CreateSequence(List<string>? tweens = null, int loops = -1) => throw Missing();

    public virtual string CreateSequenceComplex(List<string>? tweens = null, int loops = -1) => throw Missing();

    public virtual float GetDuration(string id) => throw Missing();

    public virtual float GetTimeScale(string id) => throw Missing();

    public virtual void AppendInterval(string sequenceID, float time) => throw Missing();

    public virtual void Append(string sequenceID, string id) => throw Missing();

    public virtual void SetRelative(string id, bool rel) => throw Missing();

    public virtual void SetTarget(string id, object target) => throw Missing();

    public virtual void SetEase(string id, Ease ease) => throw Missing();

    public virtual void SetDelay(string id, float delay) => throw Missing();

    public virtual void OnComplete(string id, Action action) => throw Missing();

    public virtual void OnStart(string id, Action action) => throw Missing();

    public virtual void SetTimeScale(string id, float val) => throw Missing();

    public virtual void Complete(string id) => throw Missing();

    public virtual void Kill(string id) => throw Missing();

    public virtual void GlobalTimeScale(float val) => throw Missing();

    public virtual void GoTo(string id, float pos) => throw Missing();

    public virtual void Restart(string id) => throw Missing();

    /// <summary>
    /// The compiler fills in the calling member's name, so callers pass nothing. Kill on a
    /// TweenContainer, which does not override it, is reported with the type TweenContainer and the
    /// operation Kill; both overloads of To appear as To.
    /// </summary>
    private NotImplementedException Missing([CallerMemberName] string operation = "") => new($"{StaticType} does not do {operation}");
}
