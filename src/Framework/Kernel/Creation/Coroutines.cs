using System.Collections;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>Hosts timed routines, one for each owner, for as long as the game runs.</summary>
public class Coroutines : StaticBehaviour, ICoroutines
{
    // An owner that nobody else knows any more takes its entry with it.
    private readonly ConditionalWeakTable<object, Routine> _routines = [];

    public override StaticType StaticType => StaticType.Coroutines;

    public void StopStaticCoroutine(object owner)
    {
        if (_routines.TryGetValue(owner, out var routine)) routine.Stop();
    }

    public Routine? StartStaticCoroutine(object owner, IEnumerator steps)
    {
        if (!this.Exists()) return null;
        StopStaticCoroutine(owner);
        var routine = StartRoutine(steps);
        _routines.AddOrUpdate(owner, routine);
        return routine;
    }
}
