using System.Collections;

namespace Varnok.Engine;

/// <summary>Resumes the timed routines of all components, in the order in which they were started.</summary>
public sealed class RoutineRunner
{
    private readonly World _world;
    private readonly List<Routine> _routines = [];

    internal RoutineRunner(World world) => _world = world;

    internal Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(_world, owner, steps);
        if (owner.IsDestroyed || !owner.Object.ActiveInHierarchy)
        {
            Log.Warning($"{owner} is hidden and cannot run a routine");
            routine.Stop();
            return routine;
        }

        _routines.Add(routine);
        (owner.Routines ??= []).Add(routine);
        routine.Advance();
        return routine;
    }

    internal static void StopAll(Component owner)
    {
        // A routine that stops may start another.
        for (var i = 0; i < owner.Routines?.Count; i++) owner.Routines[i].Stop();
    }

    internal void Resume() => Resume(RoutineMoment.Frame);

    internal void ResumeAfterPhysics() => Resume(RoutineMoment.Physics);

    internal void ResumeAtEndOfFrame()
    {
        Resume(RoutineMoment.EndOfFrame);
        ForgetEnded();
    }

    private void ForgetEnded()
    {
        var kept = 0;
        for (var i = 0; i < _routines.Count; i++)
        {
            var routine = _routines[i];
            if (routine.IsDone) routine.Owner.Routines!.Remove(routine);
            else _routines[kept++] = routine;
        }

        _routines.RemoveRange(kept, _routines.Count - kept);
    }

    private void Resume(RoutineMoment moment)
    {
        // Routines that start meanwhile have had their first step and wait for the next time.
        var count = _routines.Count;
        for (var i = 0; i < count; i++)
            if (_routines[i].Moment == moment && _routines[i].IsDue) _routines[i].Advance();
    }
}
