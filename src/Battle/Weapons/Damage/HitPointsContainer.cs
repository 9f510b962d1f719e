/*
 * Finds a unit's HitPointsSystem by its view id and carries damage and returns between the devices
 * in a match. On the way out, a system calls Damage or Respawn, which only raise a net event and
 * change no unit here. On the way in, Reaction unpacks the event and hands it to the system's
 * DamageReceive or RespawnReceive, which do not send the same event again, so nothing echoes. A
 * unit must be registered before messages can reach it.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Knows the hit points of all units by their number in the match, and keeps the others who take part informed.</summary>
public interface IHitPointsContainer
{
    void Register(HitPointsSystem hpSystem);

    void UnRegister(HitPointsSystem hpSystem);

    /// <summary>Tells the others that a unit was hurt.</summary>
    void Damage(int viewId, float damage, int performerId, ColliderType colliderType);

    /// <summary>Tells the others that a unit has come back.</summary>
    void Respawn(int viewId, Vector3 position, Quaternion rotation);
}

public class HitPointsContainer : StaticBehaviour, IHitPointsContainer
{
    private readonly Dictionary<int, HitPointsSystem> _dictionary = [];

    public override StaticType StaticType => StaticType.HitPointsContainer;

    public Dictionary<int, HitPointsSystem>.ValueCollection All => _dictionary.Values;

    private static INetEventsDispatcher? Dispatcher => ExtensionsBase.Instance<INetEventsDispatcher>(StaticType.NetEventsDispatcher);

    /// <summary>
    /// The key is read at this moment, so the unit's number must be known by now. A later unit with
    /// the same number takes the earlier one's place.
    /// </summary>
    public virtual void Register(HitPointsSystem hpSystem) => _dictionary[hpSystem.ViewID] = hpSystem;

    public virtual void UnRegister(HitPointsSystem hpSystem) => _dictionary.Remove(hpSystem.ViewID);

    public virtual void Damage(int viewId, float damage, int performerId, ColliderType colliderType) =>
        Dispatcher?.RaiseEvent(NetEvent.Damage, viewId, damage, performerId, (int)colliderType);

    public virtual void Respawn(int viewId, Vector3 position, Quaternion rotation) =>
        Dispatcher?.RaiseEvent(NetEvent.Respawn, viewId, position, rotation);

    public void DamageReceive(int viewId, float damage, int performerId, ColliderType colliderType) =>
        Find(viewId)?.DamageReceive(performerId, colliderType, damage);

    public void RespawnReceive(int viewId, Vector3 position, Quaternion rotation) => Find(viewId)?.RespawnReceive(position, rotation);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.NetMessageReceive) return;
        var happened = parameters.Get<NetEvent>();
        if (happened is not (NetEvent.Respawn or NetEvent.PlayerDead or NetEvent.Damage)) return;
        Log.Info($"{happened} receive!{parameters.ToStringDebug()}", this);
        if (happened == NetEvent.Respawn) RespawnReceive(parameters.Int(), parameters.Get<Vector3>(), parameters.Get<Quaternion>());
        // The reading must match what Damage raises: view id, performer and collider type are its
        // first, second and third whole numbers, and the float between them is fetched by its own
        // type.
        if (happened == NetEvent.Damage) DamageReceive(parameters.Int(), parameters.Get<float>(), parameters.Get<int>(1), (ColliderType)parameters.Get<int>(2));
    }

    protected override void OnStart() => Listen(StaticType.NetEventsDispatcher);

    private HitPointsSystem? Find(int viewId)
    {
        // An unknown number is logged and yields null, so the callers drop the message.
        if (_dictionary.TryGetValue(viewId, out var system)) return system;
        Log.Error($"Hp system '{viewId}' is not found", this);
        return null;
    }
}
