using Varnok;

namespace UTTools;

/// <summary>The animations of a view: which play, which wait, and which come again.</summary>
public sealed partial class UTView
{
    private readonly List<UIAnimationEvent> _queue = [];
    private readonly List<UIAnimationEvent> _animatingNow = [];
    private readonly HashSet<UIAnimationEvent> _cyclicStarted = [];

    /// <summary>While all animations are being completed: the ids that are done with, and how many that waited may follow.</summary>
    private HashSet<string>? _completed;
    private int _stillToComplete;

    /// <summary>An animation has ended, also one that the view doesn't have. One that repeats tells the end of each round.</summary>
    public event AnimationCompletedEvent? OnAnimationCompleted;

    public bool IsAnimating => _animatingNow.Count > 0;

    /// <summary>Ids of the sequences that were made for this view and not killed since.</summary>
    public List<string> animationsID { get; } = [];

    /// <summary>The animation for an occasion, to ask whether it plays or to change where it leads.</summary>
    public UTAnimation? GetSet(UIAnimationEvent e)
    {
        foreach (var set in sets)
        {
            if (set.evnt != e) continue;
            set.view = this;
            return set;
        }

        return null;
    }

    /// <summary>Plays an animation, at once or after others: see <see cref="Superposition"/>.</summary>
    public void PlayAnimation(UIAnimationEvent anim)
    {
        if (superposition != Superposition.Stack && GetSet(anim) != null)
        {
            if (superposition == Superposition.Break) _cyclicStarted.Clear();
            _queue.Clear();
        }

        // The last wish counts, so what waits already moves to the end.
        if (!animDoubling) _queue.Remove(anim);
        _queue.Add(anim);
        if (superposition != Superposition.Stack || !IsAnimating) LaunchAnimationFromQueue();
    }

    /// <summary>Lets those that repeat end after their round.</summary>
    public void StopCyclicAnimations() => _cyclicStarted.Clear();

    /// <summary>
    /// Brings all that play, and all that wait for them, to their end at once. What is only asked for by those who hear of
    /// it plays as usual.
    /// </summary>
    public void CompleteAnimations()
    {
        _cyclicStarted.Clear();
        if (_completed != null) return;
        _completed = [];
        _stillToComplete = _queue.Count;
        try
        {
            while (animationsID.Find(_completed.Add) is { } id) VelmoreBase.TweenService?.Complete(id);
        }
        finally
        {
            _completed = null;
        }
    }

    /// <summary>Stops all animations where they are. Nobody hears of an end.</summary>
    public void KillAnimations()
    {
        _cyclicStarted.Clear();
        foreach (var id in animationsID) VelmoreBase.TweenService?.Kill(id);
        animationsID.Clear();
    }

    /// <summary>Takes a view that code has made out of its tree and ends its animations, with those of all below. The object stays.</summary>
    public void Destroy()
    {
        UTDebug.Log(DebugType.ViewState, this, "Destroy(); children: {0} ", Children.Count);
        State.Dying = true;
        parent?.UnregisterChild(this);
        DestroyAnimations();
    }

    /// <summary>Called by a set at its end; an empty one had nothing to play.</summary>
    internal void AnimationCallBack(UIAnimationEvent e, bool empty)
    {
        _animatingNow.Remove(e);
        OnAnimationCompleted?.Invoke(this, e);

        // One without any length would come back here for ever.
        if (!empty && GetSet(e) is { cyclic: true } set && _cyclicStarted.Contains(e))
        {
            // Who has just heard of the end may have started it again.
            if (!_animatingNow.Contains(e)) Play(set);
            if (superposition != Superposition.Stack) return;
        }

        if (e is UIAnimationEvent.Open or UIAnimationEvent.Enable && State.Hovered) PlayAnimation(UIAnimationEvent.MouseIn);
        else LaunchAnimationFromQueue();
    }

    private void LaunchAnimationFromQueue()
    {
        if (_queue.Count == 0) return;
        var next = _queue[0];
        _queue.RemoveAt(0);
        if (GetSet(next) is not { } set)
        {
            AnimationCallBack(next, empty: true);
            return;
        }

        if (set.cyclic) _cyclicStarted.Add(next);
        Play(set);
    }

    private void Play(UTAnimation set)
    {
        // A set that is played again while it runs starts anew, and ends once.
        if (!_animatingNow.Contains(set.evnt)) _animatingNow.Add(set.evnt);
        set.Play(index);
        if (_completed != null && (set.cyclic || _stillToComplete-- <= 0)) _completed.UnionWith(set.Sequences);
    }

    private void DestroyAnimations()
    {
        ClearSets();
        for (var i = Children.Count - 1; i >= 0; i--) Children[i].DestroyAnimations();
    }

    private void ClearSets()
    {
        foreach (var set in sets) set.Clear();
    }
}
