using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Moves and scales objects over time. A service does the two plain operations, or those that address tweens and
/// sequences by id, or both; what it does not do fails.
/// </summary>
public interface ITweenAnimation : IStatic, ISender, ISubscriber
{
    void Tween(Transform transform, Action? onEndCallback, TweenParameter parameter, Vector3 start, Vector3 target, float time, float delay, TweenMode mode, int cycles);

    void Stop(Transform transform);

    /// <summary>Brings a value to another and gives the tween's id. Numbers, vectors, colours, rectangles and texts can be tweened.</summary>
    string To<T>(VarnokGetter<T> getter, Action<T> setter, T endValue, float duration);

    /// <summary>The same for a rotation, to angles in degrees.</summary>
    string To(VarnokGetter<Quaternion> getter, Action<Quaternion> setter, Vector3 endValue, float duration);

    /// <summary>With snapping only whole positions are taken.</summary>
    string MoveLocal(Transform target, Vector3 endValue, float duration, bool snapping = false);

    string MoveLocalX(Transform target, float endValue, float duration, bool snapping = false);

    string MoveLocalY(Transform target, float endValue, float duration, bool snapping = false);

    string MoveLocalZ(Transform target, float endValue, float duration, bool snapping = false);

    string Scale(Transform target, Vector3 endValue, float duration);

    string ScaleX(Transform target, float endValue, float duration);

    string ScaleY(Transform target, float endValue, float duration);

    string ScaleZ(Transform target, float endValue, float duration);

    string Rotate(Transform target, Vector3 endValue, float duration, RotateMode mode = RotateMode.Fast);

    string RotateLocal(Transform target, Vector3 endValue, float duration, RotateMode mode = RotateMode.Fast);

    /// <summary>An empty sequence under a name made from the id.</summary>
    string CreateSequence(string id, bool intID);

    /// <summary>The tweens one after another; a negative number of loops never ends.</summary>
    string CreateSequence(List<string>? tweens = null, int loops = -1);

    string CreateSequenceComplex(List<string>? tweens = null, int loops = -1);

    /// <summary>Seconds of the whole, pauses included.</summary>
    float GetDuration(string id);

    float GetTimeScale(string id);

    void AppendInterval(string sequenceID, float time);

    void Append(string sequenceID, string id);

    /// <summary>The end value is added to the start value.</summary>
    void SetRelative(string id, bool rel);

    /// <summary>The tween ends with this object.</summary>
    void SetTarget(string id, object target);

    void SetEase(string id, Ease ease);

    /// <summary>Seconds before every round.</summary>
    void SetDelay(string id, float delay);

    /// <summary>Called at the end of every round.</summary>
    void OnComplete(string id, Action action);

    void OnStart(string id, Action action);

    void SetTimeScale(string id, float val);

    /// <summary>Goes to the end at once.</summary>
    void Complete(string id);

    /// <summary>Stops where it is; the id is forgotten.</summary>
    void Kill(string id);

    /// <summary>Factor on the speed of all tweens.</summary>
    void GlobalTimeScale(float val);

    void GoTo(string id, float pos);

    void Restart(string id);
}
