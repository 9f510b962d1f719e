/*
 * Runs timed effects on a leader's group. Start stores the duration and launches a countdown
 * registered under the bonus itself; the countdown calls Begin to switch the effect on, lowers
 * Timer frame by frame and calls End to switch it off. Kinds with values of their own read them
 * before they call the base Start, because Begin uses them later. The interface reads Timer to
 * show what is left.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>A power-up that runs on a group for a while. Each group keeps one of each kind; another pick-up starts its time anew.</summary>
public abstract class TimeBonusLogic
{
    private float _duration;

    public abstract string Type { get; }

    public bool Active { get; private set; }

    /// <summary>Seconds left.</summary>
    public float Timer { get; private set; }

    public Sprite? Sprite { get; set; }

    /// <summary>The first number is the duration; kinds with values of their own read the next ones.</summary>
    public virtual void Start(ColliderInfoHaslow colliderInfo, object?[] parameters)
    {
        _duration = parameters.Get<float>();
        Timer = _duration;
        VelmoreBase.Coroutines?.StartStaticCoroutine(this, Countdown(colliderInfo));
    }

    public virtual void Begin(ColliderInfoHaslow colliderInfo) => Active = true;

    /// <summary>
    /// Overrides call this first, so Active is already false and EndBonus has already run when they
    /// set the player's values back.
    /// </summary>
    public virtual void End(ColliderInfoHaslow colliderInfo)
    {
        Active = false;
        colliderInfo.Player?.EndBonus(Type);
    }

    /// <summary>Ends the countdown and leaves the effect on, for whoever starts it anew.</summary>
    public void Stop() => VelmoreBase.Coroutines?.StopStaticCoroutine(this);

    private IEnumerator Countdown(ColliderInfoHaslow colliderInfo)
    {
        // Puts Begin off until the coroutine goes on, so the effect is not yet on when Start
        // returns.
        yield return null;
        if (!colliderInfo.Exists()) yield break;
        Begin(colliderInfo);
        // With a duration of zero the loop is skipped and End follows Begin at once. Otherwise
        // Timer may pass zero by part of a frame: 0.01 left less a delta of 0.02 gives -0.01, and
        // the loop stops.
        while (Timer > 0)
        {
            Timer -= colliderInfo.World.Time.Delta;
            yield return EndOfFrame.Wait;
            if (!colliderInfo.Exists()) yield break;
        }

        End(colliderInfo);
    }
}

/// <summary>Faster.</summary>
public class TimeBonusSpeed : TimeBonusLogic
{
    private float _speed = 20;
    private float _defaultSpeed = 10;

    public override string Type => "speed";

    public override void Start(ColliderInfoHaslow colliderInfo, object?[] parameters)
    {
        // Only numbers above zero replace the stored ones; otherwise those of an earlier start
        // hold, or 20 and 10 at first.
        if (parameters.Get<float>(1) is > 0 and var fast) _speed = fast;
        if (parameters.Get<float>(2) is > 0 and var usual) _defaultSpeed = usual;
        base.Start(colliderInfo, parameters);
    }

    public override void Begin(ColliderInfoHaslow colliderInfo)
    {
        base.Begin(colliderInfo);
        colliderInfo.Player?.SetSpeed(_speed);
    }

    /// <summary>
    /// Goes back to the configured usual speed, not to the one that he had before Begin.
    /// </summary>
    public override void End(ColliderInfoHaslow colliderInfo)
    {
        base.End(colliderInfo);
        colliderInfo.Player?.SetSpeed(_defaultSpeed);
    }
}

/// <summary>Gathers people from farther away.</summary>
public class TimeBonusRadius : TimeBonusLogic
{
    private float _defaultRadius = 8;

    public override string Type => "radius";

    public float Radius { get; private set; } = 20;

    public override void Start(ColliderInfoHaslow colliderInfo, object?[] parameters)
    {
        if (parameters.Get<float>(1) is > 0 and var wide) Radius = wide;
        if (parameters.Get<float>(2) is > 0 and var usual) _defaultRadius = usual;
        base.Start(colliderInfo, parameters);
    }

    public override void Begin(ColliderInfoHaslow colliderInfo)
    {
        base.Begin(colliderInfo);
        colliderInfo.Player?.SetRadius(Radius);
    }

    public override void End(ColliderInfoHaslow colliderInfo)
    {
        base.End(colliderInfo);
        colliderInfo.Player?.SetRadius(_defaultRadius);
    }
}

/// <summary>The same, from farther still.</summary>
public class TimeBonusMagnet : TimeBonusRadius
{
    /// <summary>
    /// Only the type differs; the wider reach comes with the parameters, as BonusMagnet sends 24 by
    /// default and BonusRadius 16.
    /// </summary>
    public override string Type => "magnet";
}

/// <summary>Nobody is taken from the group.</summary>
public class TimeBonusShield : TimeBonusLogic
{
    public override string Type => "shield";

    /// <summary>
    /// While this is set, Recruiter refuses both to steal from the group and to kill its leader.
    /// </summary>
    public override void Begin(ColliderInfoHaslow colliderInfo)
    {
        base.Begin(colliderInfo);
        colliderInfo.Player?.Shield = true;
    }

    public override void End(ColliderInfoHaslow colliderInfo)
    {
        base.End(colliderInfo);
        colliderInfo.Player?.Shield = false;
    }
}

/// <summary>Whoever joins brings a friend.</summary>
public class TimeBonusX2 : TimeBonusLogic
{
    public override string Type => "x2";

    public override void Begin(ColliderInfoHaslow colliderInfo)
    {
        base.Begin(colliderInfo);
        colliderInfo.Player?.SetCountRecruit(2);
    }

    public override void End(ColliderInfoHaslow colliderInfo)
    {
        base.End(colliderInfo);
        colliderInfo.Player?.SetCountRecruit(1);
    }
}
