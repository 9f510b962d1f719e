using Varnok.Engine;

namespace Varnok;

/// <summary>Lets the bar over a unit follow its hit points.</summary>
public class NamePlate(IHitPointsSystem unit) : IDamageHandler, ISender
{
    public string Name => unit.Name;
    public ITeam? TeamController => unit.TeamController;
    public List<ISubscriber> Subscribers { get; } = [];

    public string Description
    {
        get => unit.Name;
        set { }
    }

    public void Show(float hitPoints) => Event(Message.Hit, new Clamper(0, hitPoints, unit.HitPoints.max));

    public void Process(int performerId, Collider? collider, Settings parameters, System.Numerics.Vector3 point, int team) =>
        unit.Process(performerId, collider, parameters, point, team);

    public void Damage(IDamageInfo info) => unit.Damage(info.SourceId, info.ColliderType, info.Damage);

    public void Die() => unit.Damage(-1, ColliderType.None, unit.HitPoints.current);

    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);
}
