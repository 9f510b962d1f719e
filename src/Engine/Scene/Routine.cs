using System.Collections;

namespace Varnok.Engine;

/// <summary>Something that a routine can wait for.</summary>
public interface IOperation
{
    bool IsDone { get; }
}

/// <summary>Yield this to go on after some seconds of scaled time.</summary>
public sealed record WaitSeconds(float Seconds);

/// <summary>Yield this to go on after some seconds that also pass while the game stands still: notices, saving.</summary>
public sealed record WaitInterfaceSeconds(float Seconds);

/// <summary>Yield this to go on when the frame has been drawn.</summary>
public sealed class EndOfFrame
{
    public static readonly EndOfFrame Wait = new();
}

/// <summary>Yield this to go on after the next physics step.</summary>
public sealed class PhysicsStep
{
    public static readonly PhysicsStep Wait = new();
}

/// <summary>The moments of a frame in which routines go on.</summary>
internal enum RoutineMoment
{
    Frame,
    Physics,
    EndOfFrame,
}

/// <summary>
/// A running timed routine. Its steps yield nothing (next frame), <see cref="WaitSeconds"/>, <see cref="EndOfFrame"/>, <see cref="PhysicsStep"/>,
/// another routine, an inner sequence of steps or any <see cref="IOperation"/>.
/// </summary>
public sealed class Routine : IOperation
{
    private readonly Stack<IEnumerator> _steps = new();
    private readonly World _world;
    private IOperation? _operation;
    private double _until;
    private double _interfaceUntil;
    private bool _running;

    internal Routine(World world, Component owner, IEnumerator steps)
    {
        _world = world;
        Owner = owner;
        _steps.Push(steps);
    }

    public Component Owner { get; }
    public bool IsDone { get; private set; }
    internal RoutineMoment Moment { get; private set; }

    /// <summary>A routine that stops itself finishes the step it is in.</summary>
    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        if (!_running) DisposeSteps();
    }

    internal bool IsDue => !IsDone && !_running && _world.Time.Now >= _until && _world.Time.InterfaceNow >= _interfaceUntil && (_operation?.IsDone ?? true);

    internal void Advance()
    {
        Moment = RoutineMoment.Frame;
        _operation = null;
        _running = true;
        WorkLog.Begin();
        try
        {
            while (!IsDone && Next()) { }
        }
        catch (Exception fault)
        {
            IsDone = true;
            Log.Fault(fault, Owner);
        }

        WorkLog.End("runs a routine of", Owner);
        _running = false;
        if (IsDone) DisposeSteps();
    }

    /// <summary>One step; true if the routine may go on at once.</summary>
    private bool Next()
    {
        if (!_steps.TryPeek(out var steps))
        {
            IsDone = true;
            return false;
        }

        if (!steps.MoveNext())
        {
            (_steps.Pop() as IDisposable)?.Dispose();
            if (_steps.Count == 0) IsDone = true;
            return !IsDone;
        }

        switch (steps.Current)
        {
            case WaitSeconds wait:
                _until = _world.Time.Now + wait.Seconds;
                return false;
            case WaitInterfaceSeconds wait:
                _interfaceUntil = _world.Time.InterfaceNow + wait.Seconds;
                return false;
            case EndOfFrame:
                Moment = RoutineMoment.EndOfFrame;
                return false;
            case PhysicsStep:
                Moment = RoutineMoment.Physics;
                return false;
            case IOperation operation:
                _operation = operation;
                return operation.IsDone;
            case IEnumerator inner:
                _steps.Push(inner);
                return true;
            default:
                return false;
        }
    }

    private void DisposeSteps()
    {
        while (_steps.TryPop(out var steps)) (steps as IDisposable)?.Dispose();
    }
}
