/*
 * Plays its parts in order by passing time from one to the next. The base class's Step calls
 * Change, which steps the current part and hands on what that part leaves over, while _current and
 * _waited keep the position between steps. Rewind resets both and all parts for another round;
 * Finish ends the remaining parts without callbacks.
 */
namespace Varnok.Engine;

/// <summary>Tweens and pauses, one after another.</summary>
public sealed class TweenSequence : Tween
{
    private readonly List<(Tween? Part, float Pause)> _parts = [];
    private int _current;
    private float _waited;

    protected override float ChangeLength
    {
        get
        {
            var length = 0f;
            foreach (var (part, pause) in _parts) length += part?.Duration ?? pause;
            return length;
        }
    }

    public TweenSequence Append(Tween part)
    {
        // Tweens.Step skips and drops a tween with this flag, so it isn't moved twice.
        part.IsPart = true;
        _parts.Add((part, 0));
        return this;
    }

    public TweenSequence AppendPause(float seconds)
    {
        _parts.Add((null, Math.Max(0, seconds)));
        return this;
    }

    public override void Kill()
    {
        base.Kill();
        foreach (var (part, _) in _parts) part?.Kill();
    }

    /// <summary>
    /// Each part reads its own start when its change first begins, after earlier parts have moved
    /// the value.
    /// </summary>
    protected override void ReadStart() { }

    protected override void Change(float before, float now)
    {
        // The end of a round runs all parts out, whatever rounding leaves over.
        var left = now >= ChangeLength ? float.MaxValue : now - before;
        // A part's callback may kill this sequence, hence the check of IsDone.
        while (_current < _parts.Count && !IsDone)
        {
            var (part, pause) = _parts[_current];
            if (part != null)
            {
                left = part.Step(left);
                if (!part.IsDone) return;
            }
            else
            {
                // With a pause of 1 and 0.4 waited, a step of 0.8 leaves 0.2 for the next part.
                var rest = pause - _waited;
                if (left < rest)
                {
                    _waited += left;
                    return;
                }

                left -= rest;
                _waited = 0;
            }

            _current++;
        }
    }

    protected override void Finish()
    {
        for (; _current < _parts.Count; _current++)
        {
            if (_parts[_current].Part is not { IsDone: false } part) continue;
            part.End();
        }
    }

    internal override void KillFor(SceneObject target)
    {
        base.KillFor(target);
        foreach (var (part, _) in _parts) part?.KillFor(target);
    }

    /// <summary>
    /// Pauses count as gone, so without the Exists check a sequence of pauses alone would be killed
    /// on rewind.
    /// </summary>
    internal override bool IsGone => base.IsGone || (_parts.Exists(static p => p.Part != null) && _parts.TrueForAll(static p => p.Part?.IsGone ?? true));

    protected override void Rewind()
    {
        if (IsGone)
        {
            Kill();
            return;
        }

        _current = 0;
        _waited = 0;
        foreach (var (part, _) in _parts) part?.Reset();
    }
}
