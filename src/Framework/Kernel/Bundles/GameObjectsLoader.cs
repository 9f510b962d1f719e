using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Puts random models of a bundle at the spawn points of a level.</summary>
public class GameObjectsLoader : VelmoreBase, ISubscriber
{
    private static readonly StaticType[] Senders = [StaticType.UI, StaticType.UnitsContainer, StaticType.SceneManager];

    /// <summary>The spawn points that have their models: the messages of a level come several times.</summary>
    private SceneObject? _filled;

    /// <summary>Name of the object whose children are the spawn points.</summary>
    public string spawnsParentName = "";

    public AssetBundleType assetBundleType;

    /// <summary>Chance that a spawn point receives a model.</summary>
    public float probability = 0.5f;

    /// <summary>The messages after which models appear, one frame later.</summary>
    public List<Message> spawnMessages = [Message.LevelLoaded, Message.VennicChase];

    /// <summary>The templates of the bundle.</summary>
    public List<Template> Container { get; protected set; } = [];

    protected List<SceneObject> Spawners { get; private set; } = [];

    protected override void OnStart()
    {
        foreach (var sender in Senders) Listen(sender);
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        // A loader that belongs to a scene hears of the next one while it goes, and once more when it is gone.
        if (this.Exists() && Object.ActiveInHierarchy && spawnMessages.Contains(message) && IsOfLevel(message, parameters)) StartRoutine(SpawnLater());

        // The bundles may not be open at the first visit.
        if (message == Message.SetPage && Container.Count == 0 && parameters.Get<Page>() == Page.Base) Load();
    }

    /// <summary>The lobby sends the same message with the number of the unit that was chosen.</summary>
    private static bool IsOfLevel(Message message, object?[] parameters) => message != Message.VennicChase || parameters.Get<Transform>() != null;

    private IEnumerator SpawnLater()
    {
        yield return null;
        var level = World.FindByName(spawnsParentName);
        if (level == _filled || Container.Count == 0) yield break;
        _filled = level;
        Spawn();
    }

    public virtual void Load() =>
        Container = [.. ExtensionsBase.Instance<IAssetBundlesLoader>(StaticType.AssetBundlesLoader)?.GetAll<Template>(assetBundleType) ?? []];

    /// <summary>The next message of a level fills its spawn points again.</summary>
    protected void Forget() => _filled = null;

    public virtual SceneObject? GetRandomSpawn()
    {
        FindSpawns();
        return Spawners.RandomElement();
    }

    /// <summary>Collects the children of the spawn parent that are switched on.</summary>
    public virtual void FindSpawns() =>
        Spawners = [.. World.FindByName(spawnsParentName)?.Children.Where(static child => child.ActiveSelf) ?? []];

    public virtual void Spawn()
    {
        FindSpawns();
        if (Container.Count == 0) return;
        foreach (var point in Spawners)
        {
            if (World.Random.Value > probability) continue;
            if (InstantiateModel(Container.RandomElement()!, point.Transform) is { } model) PrepareModelToSpawn(model);
        }
    }

    /// <summary>For what a kind of model needs before it can be used.</summary>
    protected virtual void PrepareModelToSpawn(SceneObject model) { }

    /// <summary>Makes a template by its place in a list; one beyond the end gives the first.</summary>
    public virtual SceneObject? InstantiateModel(int index, Transform parent, List<Template> container)
    {
        if (index < 0 || container.Count == 0)
        {
            Log.Error($"Try to choose incorrect unit model '{index}'", this);
            return null;
        }

        if (index >= container.Count)
        {
            Log.Error($"Try to choose incorrect unit model '{index}/{container.Count}'", this);
            index = 0;
        }

        return InstantiateModel(container[index], parent);
    }

    /// <summary>Makes a template where another object stands, but not below it.</summary>
    public virtual SceneObject? InstantiateModel(Template resource, Transform parent)
    {
        var model = resource.Create();
        model.Transform.Position = parent.Position;
        model.Transform.Rotation = parent.Rotation;
        model.Transform.LocalScale = parent.LocalScale;
        Log.Info($"[{resource}] instantiated asset".FormatString("color:yellow"), this);
        return model;
    }
}
