using Varnok.Engine;
using Varnok.INTERACTIVES;

namespace Varnok;

/// <summary>Knows the models of all weapons, scatters some over a level, and makes any of them something that can be picked up.</summary>
public class WeaponsLoader : GameObjectsLoader, IWeaponsLoader, IStatic, ISender
{
    private const float Reach = 1.5f;
    private const int Weight = 10;
    private const float Tumble = 500;

    /// <summary>What weapons are made of when they fall.</summary>
    public SurfaceMaterial? physicMaterial;

    public bool IsEmpty => false;

    public StaticType StaticType => StaticType.WeaponsLoader;

    public List<ISubscriber> Subscribers { get; } = [];

    public virtual Template? GetWeaponByName(string name)
    {
        if (Container.Count == 0) Load();
        return Container.Find(template => template.Name == name);
    }

    public void SaveInstance() => StaticContainer.Set(StaticType, this);

    public void DeleteInstance() => StaticContainer.Set(StaticType, null);

    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    void IWeaponsLoader.PrepareModelToSpawn(SceneObject weapon) => PrepareModelToSpawn(weapon);

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        SaveInstance();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (ExtensionsBase.Instance(StaticType) == this) DeleteInstance();
    }

    protected override void PrepareModelToSpawn(SceneObject model)
    {
        ColoredDebug.Log($"[{model.Name}] - prepare weapon to pick up!", this, RichColor.Green);
        var touch = model.GetOrAdd<SphereCollider>();
        (touch.Radius, touch.IsTrigger) = (Reach, true);
        model.GetOrAdd<PickUpWeapon>();
        var item = model.GetOrAdd<InventoryItem>();
        (item.weight, item.itemType) = (Weight, ItemShopType.ItemPrimary);
        if (ExtensionsBase.Instance<IWeaponStorage>(StaticType.WeaponStorage)?.GetSettings(model.Name) is { } data) item.id = data.Id;

        var body = model.GetOrAdd<Body>();
        body.AddTorque(World.Random.InBall() * Tumble);
        if (model.GetComponentInChildren<ModelRenderer>() is { Model: { } look } renderer)
        {
            var shell = renderer.Object.GetOrAdd<MeshCollider>();
            (shell.Model, shell.IsConvex, shell.Surface) = (look, true, physicMaterial);
        }

        model.AddComponent<InteractiveBehavior>();
        model.GetOrAdd<InteractiveReactorWeapon>().oneTime = true;
    }
}
