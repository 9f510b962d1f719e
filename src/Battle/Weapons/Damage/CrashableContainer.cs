using Varnok.Engine;

namespace Varnok;

/// <summary>Knows the breakable things of a level for a game on one device: makes them whole again when the player leaves.</summary>
public class CrashableContainerSingle : StaticBehaviour, ICrashableContainer
{
    private readonly Dictionary<int, ICrashable> _objects = [];

    public override StaticType StaticType => StaticType.CrashableContainer;

    public virtual void AddCrashableObject(ICrashable obj)
    {
        if (obj.Id == -1) Log.Error($"Crashable object '{obj.Name}' has '-1' id!!! Recalculate id!", this);
        else _objects[obj.Id] = obj;
    }

    public virtual bool DestroyRequest(int id) => false;

    public virtual void DestroyReceive(int id) => Find(id)?.Death();

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.DestroyObjectReceive:
                DestroyReceive(parameters.Int());
                break;
            case Message.ToHangar:
                foreach (var thing in _objects.Values.ToArray())
                    if (thing is not Component { IsDestroyed: true }) thing.Restore();
                break;
            case Message.LevelLoaded when parameters.Get<IMapEntity>() is { MapType: MapType.Hangar }:
                _objects.Clear();
                break;
        }
    }

    protected ICrashable? Find(int id)
    {
        if (_objects.TryGetValue(id, out var thing) && thing is not Component { IsDestroyed: true }) return thing;
        Log.Warning($"Crashable Container does not contain crashable object id '{id}'", this);
        return null;
    }

    protected override void OnStart() => Listen(StaticType.UI);
}

/// <summary>The same for a match of several devices: a thing breaks when the match says so. No game uses it.</summary>
public class CrashableContainer : CrashableContainerSingle
{
    public override bool DestroyRequest(int id)
    {
        if (Find(id) == null) return false;
        Log.Info($"Crashable Container contains crashable object id '{id}'", this);
        Event(Message.DestroyObjectRequest, id);
        return true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (ExtensionsBase.Instance(StaticType.NetEventsDispatcher) is ISubscriber dispatcher) AddSubscriber(dispatcher);
        Listen(StaticType.NetEventsDispatcher);
    }
}
