namespace Varnok;

/// <summary>A component that can be registered as a service and speaks to subscribers. Who derives from it says when it registers.</summary>
public abstract class StaticComponent : SenderComponent, IStatic
{
    public virtual bool IsEmpty => false;

    public virtual StaticType StaticType => StaticType.StaticPattern;

    public virtual void SaveInstance() => StaticContainer.Set(StaticType, this);

    public virtual void DeleteInstance() => StaticContainer.Set(StaticType, null);
}
