/*
 * Keeps engine tweens under text ids, so that callers hold a string instead of a tween. The
 * creating methods build a tween in World.Tweens, and Keep stores it in _entries under a fresh id.
 * Later calls find it there through Find or Change and alter it; an id that is not known is passed
 * over without an error. Tween and Stop go around this table: they work from the transform and
 * give no id.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Tweens of any value, and sequences of them, addressed by ids.</summary>
public class TweenServiceAPI : TweenAnimationBase
{
    /// <summary>
    /// Keep adds entries and clears out finished ones; Kill removes its own at once.
    /// </summary>
    private readonly Dictionary<string, Entry> _entries = [];
    /// <summary>
    /// Only goes up, so an id is not given out again after its tween is gone.
    /// </summary>
    private long _count;

    public override StaticType StaticType => StaticType.TweenService;

    /// <summary>
    /// Rotation and EulerAngles are left before anything starts, and their callback is not called.
    /// </summary>
    public override void Tween(Transform transform, Action? onEndCallback, TweenParameter parameter, Vector3 start, Vector3 target, float time, float delay, TweenMode mode, int cycles)
    {
        if (parameter is not (TweenParameter.Scale or TweenParameter.Position)) return;
        var scale = parameter == TweenParameter.Scale;
        // The engine calls below are given an end but no start, so the object is put at the start
        // first. This shows at once, even when a delay follows.
        if (scale) transform.LocalScale = start;
        else transform.LocalPosition = start;
        var tween = scale ? World.Tweens.Scale(transform, target, time) : World.Tweens.Move(transform, target, time);
        // Settings may carry a negative delay, such as the -1 of TweenBase, which here means no
        // wait.
        tween.Delay = Math.Max(0, delay);
        tween.PingPong = mode == TweenMode.PingPong;
        // Zero cycles still play once; negative numbers are passed on as they are.
        tween.Loops = cycles == 0 ? 1 : cycles;
        tween.Completed = onEndCallback;
    }

    public override void Stop(Transform transform) => World.Tweens.KillAll(transform.Object);

    /// <summary>
    /// Own throws for a kind without arithmetic before the engine is called, so a failed call
    /// leaves no tween and no id. No target is known here; SetTarget can supply one.
    /// </summary>
    public override string To<T>(VarnokGetter<T> getter, Action<T> setter, T endValue, float duration) =>
        Keep(World.Tweens.To(() => getter(), setter, endValue, duration, TweenArithmetic<T>.Own.Mix, TweenArithmetic<T>.Own.Add));

    public override string To(VarnokGetter<Quaternion> getter, Action<Quaternion> setter, Vector3 endValue, float duration) =>
        Keep(Turn(getter, setter, endValue, duration, RotateMode.Fast));

    public override string MoveLocal(Transform target, Vector3 endValue, float duration, bool snapping = false) =>
        Place(target, endValue, duration, snapping, static (_, value) => value);

    /// <summary>
    /// The zeros for Y and Z are thrown away by the merge, which takes X alone. With the object at
    /// (1, 2, 3) and a tweened value of (5, 0, 0), the result is (5, 2, 3).
    /// </summary>
    public override string MoveLocalX(Transform target, float endValue, float duration, bool snapping = false) =>
        Place(target, new Vector3(endValue, 0, 0), duration, snapping, static (place, value) => place with { X = value.X });

    public override string MoveLocalY(Transform target, float endValue, float duration, bool snapping = false) =>
        Place(target, new Vector3(0, endValue, 0), duration, snapping, static (place, value) => place with { Y = value.Y });

    public override string MoveLocalZ(Transform target, float endValue, float duration, bool snapping = false) =>
        Place(target, new Vector3(0, 0, endValue), duration, snapping, static (place, value) => place with { Z = value.Z });

    public override string Scale(Transform target, Vector3 endValue, float duration) => Size(target, endValue, duration, static (_, value) => value);

    public override string ScaleX(Transform target, float endValue, float duration) =>
        Size(target, new Vector3(endValue, 0, 0), duration, static (size, value) => size with { X = value.X });

    public override string ScaleY(Transform target, float endValue, float duration) =>
        Size(target, new Vector3(0, endValue, 0), duration, static (size, value) => size with { Y = value.Y });

    public override string ScaleZ(Transform target, float endValue, float duration) =>
        Size(target, new Vector3(0, 0, endValue), duration, static (size, value) => size with { Z = value.Z });

    public override string Rotate(Transform target, Vector3 endValue, float duration, RotateMode mode = RotateMode.Fast) =>
        Keep(Turn(() => target.Rotation, value => target.Rotation = value, endValue, duration, mode), target);

    public override string RotateLocal(Transform target, Vector3 endValue, float duration, RotateMode mode = RotateMode.Fast) =>
        Keep(Turn(() => target.LocalRotation, value => target.LocalRotation = value, endValue, duration, mode), target);

    /// <summary>
    /// The name becomes a prefix: "menu" as the first entry gives "menu#1". Callers must use the
    /// returned id, since the bare name finds nothing.
    /// </summary>
    public override string CreateSequence(string id, bool intID) => Keep(new Entry(World.Tweens.Sequence()), id);

    public override string CreateSequence(List<string>? tweens = null, int loops = -1)
    {
        // A sequence that is still empty is there to be filled, and has nothing to repeat.
        var sequence = World.Tweens.Sequence();
        sequence.Loops = tweens is { Count: > 0 } ? loops : 1;
        // Ids that are not found are skipped, and the others keep their order.
        foreach (var id in tweens ?? [])
            if (Find(id) is { } entry) sequence.Append(entry.Tween);
        return Keep(new Entry(sequence), "");
    }

    public override string CreateSequenceComplex(List<string>? tweens = null, int loops = -1) => CreateSequence(tweens, loops);

    /// <summary>
    /// An unknown id gives 0 here and 1 for the time scale.
    /// </summary>
    public override float GetDuration(string id) => Find(id)?.Tween.Duration ?? 0;

    public override float GetTimeScale(string id) => Find(id)?.Tween.Speed ?? 1;

    /// <summary>
    /// The cast gives null for a tween that is not a sequence, so the pause is then dropped.
    /// </summary>
    public override void AppendInterval(string sequenceID, float time) => (Find(sequenceID)?.Tween as TweenSequence)?.AppendPause(time);

    public override void Append(string sequenceID, string id)
    {
        if (Find(sequenceID)?.Tween is TweenSequence sequence && Find(id) is { } entry) sequence.Append(entry.Tween);
    }

    /// <summary>
    /// Sequences are stored without this setter or the one for easing, so both calls do nothing to
    /// them.
    /// </summary>
    public override void SetRelative(string id, bool rel) => Find(id)?.SetRelative?.Invoke(rel);

    public override void SetEase(string id, Ease ease) => Find(id)?.SetEase?.Invoke((Easing)ease);

    public override void SetDelay(string id, float delay) => Change(id, tween => tween.Delay = Math.Max(0, delay));

    public override void SetTimeScale(string id, float val) => Change(id, tween => tween.Speed = val);

    public override void OnComplete(string id, Action action) => Change(id, tween => tween.Completed = action);

    public override void OnStart(string id, Action action) => Change(id, tween => tween.Started = action);

    /// <summary>
    /// An object of another type clears the target. For a sequence the target also decides whether
    /// Keep retains it after its end.
    /// </summary>
    public override void SetTarget(string id, object target) => Change(id, tween => tween.Target = target switch
    {
        SceneObject item => item,
        Transform transform => transform.Object,
        Component component => component.Object,
        _ => null,
    });

    public override void Complete(string id) => Change(id, static tween => tween.Complete());

    public override void Kill(string id)
    {
        // The tween must be killed before its entry goes, because Change finds it by the id.
        Change(id, static tween => tween.Kill());
        _entries.Remove(id);
    }

    public override void GoTo(string id, float pos) => Change(id, tween => World.Tweens.GoTo(tween, pos));

    public override void Restart(string id) => Change(id, World.Tweens.Restart);

    public override void GlobalTimeScale(float val) => World.Tweens.Speed = val;

    /// <summary>
    /// The merge reads the position afresh at each step, so tweens of different axes can run on one
    /// object without undoing each other. Snapping rounds the tweened value before the merge, so
    /// 2.6 becomes 3 while the other axes keep their fractions.
    /// </summary>
    private string Place(Transform target, Vector3 end, float duration, bool snapping, Func<Vector3, Vector3, Vector3> merge) => Keep(
        World.Tweens.To(() => target.LocalPosition, value => target.LocalPosition = merge(target.LocalPosition, snapping ? Vector3.Round(value) : value), end, duration),
        target);

    private string Size(Transform target, Vector3 end, float duration, Func<Vector3, Vector3, Vector3> merge) =>
        Keep(World.Tweens.To(() => target.LocalScale, value => target.LocalScale = merge(target.LocalScale, value), end, duration), target);

    /// <summary>The short way to the angles, the long way through all of them, or by them about the own or the world's axes.</summary>
    private ValueTween<Quaternion> Turn(VarnokGetter<Quaternion> get, Action<Quaternion> set, Vector3 angles, float duration, RotateMode mode)
    {
        var end = Angles.FromEuler(angles);
        return World.Tweens.To(() => get(), set, end, duration, Mix, static (a, b) => a * b);

        // Slerp sees only the final orientation, so a turn of 720 degrees would not move.
        // FastBeyond360 mixes the angles instead: from 0 to 720 it stands at 360 halfway. The two
        // adding modes ignore the end and apply a share of the angles, 45 of 90 at half, on the
        // right of the start for its own axes and on the left for the world's.
        Quaternion Mix(Quaternion from, Quaternion to, float share) => mode switch
        {
            RotateMode.FastBeyond360 => Angles.FromEuler(Vector3.Lerp(Angles.ToEuler(from), angles, share)),
            RotateMode.LocalAxisAdd => from * Angles.FromEuler(angles * share),
            RotateMode.WorldAxisAdd => Angles.FromEuler(angles * share) * from,
            _ => Quaternion.Slerp(from, to, share),
        };
    }

    /// <summary>
    /// Ease and Relative are set through the typed tween, which Entry does not keep, so the two
    /// setters capture it here.
    /// </summary>
    private string Keep<T>(ValueTween<T> tween, Transform? target = null)
    {
        tween.Target = target?.Object;
        return Keep(new Entry(tween, ease => tween.Ease = ease, relative => tween.Relative = relative), "");
    }

    /// <summary>
    /// Clearing happens only when something new is stored. From then on the id of a finished tween
    /// is unknown, and calls with it have no effect.
    /// </summary>
    private string Keep(Entry entry, string name)
    {
        // Only a sequence whose object lives is played again after its end.
        foreach (var (old, known) in _entries)
            if (known.Tween is { Target.IsDestroyed: true } || (known.Tween.IsDone && known.Tween is not TweenSequence { Target: not null })) _entries.Remove(old);
        var id = name + "#" + (++_count).ToString(CultureInfo.InvariantCulture);
        _entries[id] = entry;
        return id;
    }

    private Entry? Find(string id) => _entries.GetValueOrDefault(id);

    private void Change(string id, Action<Tween> change)
    {
        if (Find(id) is { } entry) change(entry.Tween);
    }

    private sealed record Entry(Tween Tween, Action<Easing>? SetEase = null, Action<bool>? SetRelative = null);
}
