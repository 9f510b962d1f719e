using Varnok.Engine;

namespace Varnok;

/// <summary>Makes impacts from loosely typed parameters. The one that was created last does the work.</summary>
public class ImpactFactory : VelmoreBase
{
    private static readonly PerWorld<ImpactFactory> Instance = new();

    /// <summary>An impact of the first <see cref="ImpactType"/> among the parameters.</summary>
    public static IImpact? CreateImpact(params object?[] parameters)
    {
        if (Instance.Value is { IsDestroyed: false } factory) return factory.Create(parameters);
        Log.Info("Instance of impact factory is null!");
        return null;
    }

    public virtual IImpact? Create(params object?[] parameters)
    {
        var delta = parameters.Get<Settings>();
        return parameters.Get<ImpactType>() switch
        {
            ImpactType.Timer => new TimerChanger(delta, parameters.Get<float>()),
            ImpactType.Periodic => new PeriodicChanger(delta, parameters.Get<float>(), parameters.Get<int>()),
            ImpactType.Permanent => new PermanentChanger(delta),
            _ => null,
        };
    }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        Instance.Value = this;
    }
}
