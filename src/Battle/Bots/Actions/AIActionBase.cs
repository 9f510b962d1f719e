using Varnok.Engine;

namespace Varnok;

/// <summary>Something that a bot does until it ends. Its brain calls <see cref="Process"/> in every tick.</summary>
public abstract class AIActionBase(AI? owner = null)
{
    /// <summary>Its place in the behaviour, lowest first.</summary>
    public int priority;

    protected readonly AI? owner = owner;
    private double startTime;
    private bool hasBegun;

    public virtual AIAction ActionType => AIAction.None;

    public bool Ended { get; set; }

    /// <summary>Seconds since the first tick.</summary>
    protected double Age => World.Current.Time.Now - startTime;

    public virtual void Begin()
    {
        hasBegun = true;
        startTime = World.Current.Time.Now;
    }

    public virtual void Process()
    {
        if (!hasBegun) Begin();
    }

    public virtual void End()
    {
        owner?.EndAction(this);
        Ended = true;
    }
}
