using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Base of the impacts: a table of shares that are added to the values of another.</summary>
public abstract class Impact(Settings? delta) : IImpact
{
    protected Settings? Delta { get; } = delta;

    /// <summary>The live table that is changed.</summary>
    protected Settings? Target { get; private set; }

    /// <summary>Puts values back into the target.</summary>
    public virtual void Replace(Settings values) => Target?.Replace(values);

    public virtual void Apply()
    {
        if (Delta != null) Target?.AdditionByPercent(Delta);
    }

    public virtual void SetTarget(Settings? target) => Target = target;

    public virtual void Begin(params object?[] parameters)
    {
        SetTarget(parameters.Get<Settings>());
        Apply();
        End();
    }

    public virtual void End() { }

    /// <summary>Lets a routine live as long as the component among the parameters.</summary>
    protected static void Run(IEnumerator steps, object?[] parameters)
    {
        if (parameters.Get<Component>() is { } host) host.StartRoutine(steps);
        else Log.Error("An impact over time needs a component that hosts it");
    }

    protected void LogCreated() => Log.Info($"Created impact: [{this}]");
}
