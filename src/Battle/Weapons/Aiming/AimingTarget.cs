using Varnok.Engine;

namespace Varnok;

/// <summary>Knows at what one can aim.</summary>
public interface IAimer
{
    List<IAimingTarget> Targets { get; }

    void AddTarget(IAimingTarget target);

    void RemoveTarget(IAimingTarget target);
}

public class AimingTargetsContainer : StaticBehaviour, IAimer
{
    public override StaticType StaticType => StaticType.AutoAimerContainer;

    public virtual List<IAimingTarget> Targets { get; } = [];

    public virtual void AddTarget(IAimingTarget target) => Targets.Add(target);

    public virtual void RemoveTarget(IAimingTarget target) => Targets.Remove(target);
}

/// <summary>Lets the aim assist find its object.</summary>
public class AimingTarget : Component, IAimingTarget
{
    public virtual Action? OnDestroyEvent { get; set; }

    private static IAimer? Container => ExtensionsBase.Instance<IAimer>(StaticType.AutoAimerContainer);

    /// <summary>Whoever aims at it lets go: its unit is dead.</summary>
    public virtual void Send() => OnDestroyEvent?.Invoke();

    protected override void OnStart() => Container?.AddTarget(this);

    protected override void OnDestroy()
    {
        Container?.RemoveTarget(this);
        Send();
    }
}
