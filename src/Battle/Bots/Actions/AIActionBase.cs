using Varnok.Engine;

namespace Varnok;

/// <summary>Something that a bot does until it ends. Its brain calls <see cref="Process"/> in every tick.</summary>
public abstract class AIActionBase(AI? owner = null)
{
    /// <summary>Its place in the behaviour, lowest first.</summary>
    public int priority;

    protected readonly AI? owner = owner;
    private double _startTime;
    private bool _hasBegun;

    public virtual AIAction ActionType => AIAction.None;

    public bool Ended { get; set; }

    /// <summary>Seconds since the first tick.</summary>
    protected double Age => World.Current.Time.Now - _startTime;

    public virtual void Begin()
    {
        _hasBegun = true;
        _startTime = World.Current.Time.Now;
    }

    public virtual void Process()
    {
        if (!_hasBegun) Begin();
    }

    public virtual void End()
    {
        owner?.EndAction(this);
        Ended = true;
    }
}
