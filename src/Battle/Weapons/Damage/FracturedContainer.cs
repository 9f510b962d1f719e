using System.Numerics;
using Varnok.Engine;

namespace Varnok;

public interface IFracturedContainer
{
    void AddFracturedObject(IFractured obj);

    /// <summary>True when there is such an object; it bursts when the match says so.</summary>
    bool ExplosionRequest(int id, Vector3 point, float force, float radius);

    void ExplosionReceive(int id, Vector3 position, float force, float radius);
}

/// <summary>Knows what falls into pieces, by id.</summary>
public class FracturedContainer : StaticBehaviour, IFracturedContainer
{
    private readonly Dictionary<int, IFractured> _objects = [];

    public override StaticType StaticType => StaticType.FracturedContainer;

    public virtual void AddFracturedObject(IFractured obj)
    {
        if (obj.Id == -1) Log.Error($"Fractured object '{obj.Name}' has '-1' id!!! Recalculate id!", this);
        else _objects[obj.Id] = obj;
    }

    public virtual bool ExplosionRequest(int id, Vector3 point, float force, float radius)
    {
        if (Find(id) == null) return false;
        Log.Info($"Fractured Container contains Fractured object id '{id}'", this);
        Event(Message.FracturedRequest, id, point, force, radius);
        return true;
    }

    public virtual void ExplosionReceive(int id, Vector3 position, float force, float radius) =>
        Find(id)?.Explode(position, force, radius, sound: false, explosionPrefabs: true, alsoFree: false, checkStructure: true);

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.FracturedReceive) ExplosionReceive(parameters.Int(), parameters.Get<Vector3>(), parameters.Get<float>(), parameters.Get<float>(1));
        if (message == Message.LevelLoaded && parameters.Get<IMapEntity>() is { MapType: MapType.Hangar }) _objects.Clear();
    }

    protected override void OnStart()
    {
        if (ExtensionsBase.Instance(StaticType.NetEventsDispatcher) is not { } dispatcher) return;
        AddSubscriber(dispatcher as ISubscriber);
        (dispatcher as ISender)?.AddSubscriber(this);
    }

    private IFractured? Find(int id)
    {
        if (_objects.TryGetValue(id, out var thing) && thing is not Component { IsDestroyed: true }) return thing;
        Log.Warning($"Fractured Container does not contain Fractured object id '{id}'", this);
        return null;
    }
}
