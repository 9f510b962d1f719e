namespace Varnok.Engine;

/// <summary>
/// A change over time: of one value, or a sequence of such changes. It starts with the next step of the tweens, so it can
/// still be set up or put into a sequence after it was made. A routine can wait for it.
/// </summary>
public abstract class Tween : IOperation
{
    private float _time;
    private int _round;
    private bool _begun;
    private bool _killed;

    /// <summary>The animated object; the tween ends silently when it is gone.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Seconds before the change, in every round.</summary>
    public float Delay { get; set; }

    /// <summary>How often it runs; below 0 without end.</summary>
    public int Loops { get; set; } = 1;

    /// <summary>Factor on the time.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Called when the change begins, after the first delay.</summary>
    public Action? Started { get; set; }

    /// <summary>Called at the end of every round.</summary>
    public Action? Completed { get; set; }

    public bool IsDone { get; private set; }

    /// <summary>Seconds of one round, the delay included.</summary>
    public float RoundLength => Delay + ChangeLength;

    /// <summary>Seconds of all rounds; infinite without end.</summary>
    public float Duration => Loops < 0 ? float.PositiveInfinity : RoundLength * Math.Max(1, Loops) / Speed;

    /// <summary>True in a sequence, which then moves it.</summary>
    internal bool IsPart { get; set; }

    protected abstract float ChangeLength { get; }

    /// <summary>Stops where it is; nothing is called any more.</summary>
    public virtual void Kill()
    {
        _killed = true;
        IsDone = true;
    }

    /// <summary>Kills what moves an object, also inside a sequence.</summary>
    internal virtual void KillFor(SceneObject target)
    {
        if (Target == target) Kill();
    }

    /// <summary>True if no further round can change anything.</summary>
    internal virtual bool IsGone => _killed || Target is { IsDestroyed: true };

    /// <summary>Goes to the end at once and calls <see cref="Completed"/>.</summary>
    public void Complete()
    {
        if (IsDone) return;
        End();
        Completed?.Invoke();
    }

    /// <summary>Goes to the end without calling anybody.</summary>
    internal void End()
    {
        IsDone = true;
        if (Target is { IsDestroyed: true }) return;
        Begin(silent: true);
        Finish();
    }

    /// <summary>Moves on and returns the time that is left over after the end.</summary>
    internal float Step(float seconds)
    {
        if (IsDone) return seconds;
        if (Target is { IsDestroyed: true })
        {
            IsDone = true;
            return seconds;
        }

        seconds *= Speed;
        while (!IsDone)
        {
            var before = Math.Max(0, _time - Delay);
            var room = RoundLength - _time;
            var ends = seconds >= room;
            _time = ends ? RoundLength : _time + seconds;
            if (ends || _time >= Delay)
            {
                Begin(silent: false);
                if (IsDone) return 0;
                Change(before, _time - Delay);
            }

            if (!ends) return 0;
            seconds -= room;
            _time = 0;
            if (Loops >= 0 && ++_round >= Loops) IsDone = true;
            Completed?.Invoke();
            if (IsDone) break;
            Rewind();

            // A round without length would never end here.
            if (RoundLength <= 0 && Loops < 0) return 0;
        }

        return Speed > 0 ? seconds / Speed : 0;
    }

    /// <summary>Back to the start for another round of the sequence that it is a part of.</summary>
    internal void Reset()
    {
        _time = 0;
        _round = 0;
        IsDone = _killed;
        Rewind();
    }

    /// <summary>Reads what the change starts from; once.</summary>
    protected abstract void ReadStart();

    /// <summary>Moves the change from one time to a later one, both without the delay.</summary>
    protected abstract void Change(float before, float now);

    /// <summary>Brings the change to its end without calling anybody.</summary>
    protected abstract void Finish();

    /// <summary>Another round begins.</summary>
    protected virtual void Rewind() { }

    private void Begin(bool silent)
    {
        if (_begun) return;
        _begun = true;
        ReadStart();
        if (!silent) Started?.Invoke();
    }
}
