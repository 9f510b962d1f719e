using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>Moves and scales objects frame by frame, each tween as a routine of this service.</summary>
public class TweenAnimation : TweenAnimationBase
{
    // An object that nobody else knows any more takes its list with it.
    private readonly ConditionalWeakTable<Transform, List<Routine>> _routines = [];

    public override void Tween(Transform transform, Action? onEndCallback, TweenParameter parameter, Vector3 start, Vector3 target, float time, float delay, TweenMode mode, int cycles)
    {
        if (parameter == TweenParameter.Rotation) return;
        if (cycles == 0) cycles = 1;
        var change = new Change(transform, parameter == TweenParameter.Scale, start, target, time);
        var routines = _routines.GetOrCreateValue(transform);
        routines.RemoveAll(static routine => routine.IsDone);
        routines.Add(StartRoutine(Run(change, onEndCallback, delay, mode, cycles)));
    }

    /// <summary>Stops an object where it is. A way back that has begun is still finished.</summary>
    public override void Stop(Transform transform)
    {
        if (!transform.Object.Exists() || !_routines.TryGetValue(transform, out var routines)) return;
        _routines.Remove(transform);
        foreach (var routine in routines) routine.Stop();
    }

    /// <summary>Calls back after every cycle; a negative number of cycles never ends.</summary>
    private IEnumerator Run(Change change, Action? onEndCallback, float delay, TweenMode mode, int cycles)
    {
        while (cycles != 0)
        {
            for (var rest = delay; rest > 0; rest -= World.Time.InterfaceDelta) yield return null;
            yield return Pass(change);
            if (mode == TweenMode.PingPong && change.IsPossible)
                yield return StartRoutine(Pass(change with { Start = change.Value, Target = change.Start }));
            if (!change.IsPossible)
            {
                // Lists are rebuilt while their buttons are pressed: nothing is wrong.
                Log.Info($"{change.Transform.Object.Name} is NULL", this);
                yield break;
            }

            if (cycles > 0) cycles--;
            onEndCallback?.Invoke();
        }
    }

    private IEnumerator Pass(Change change)
    {
        var elapsed = 0f;
        while (elapsed < change.Time)
        {
            if (!change.IsPossible) yield break;
            elapsed = Math.Min(elapsed + World.Time.InterfaceDelta, change.Time);
            change.Value = elapsed < change.Time ? Vector3.Lerp(change.Start, change.Target, elapsed / change.Time) : change.Target;
            yield return null;
        }

        if (change.Time > 0 || !change.IsPossible) yield break;

        // Without a duration a position jumps, while a scale stays.
        if (!change.IsScale) change.Value = change.Target;
        yield return null;
    }

    private readonly record struct Change(Transform Transform, bool IsScale, Vector3 Start, Vector3 Target, float Time)
    {
        public bool IsPossible => Transform.Object.Exists();

        public Vector3 Value
        {
            get => IsScale ? Transform.LocalScale : Transform.LocalPosition;
            set
            {
                if (IsScale) Transform.LocalScale = value;
                else Transform.LocalPosition = value;
            }
        }
    }
}
