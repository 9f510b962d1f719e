using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Who decides what a unit does.</summary>
public enum UnitControlType
{
    None = 0,
    Local = 1,
    Remote = 2,
    AI = 3,
}

/// <summary>
/// Shows the player's unit on a stand in the lobby and turns it into a fighter when a battle begins. Bots are made of the
/// same models.
/// </summary>
public class UnitsLoader : GameObjectsLoader, IUnitsLoader, IStatic, ISender
{
    public AnimatorController? baseController;
    public AnimatorController? battleController;

    /// <summary>Where the unit stands in the lobby.</summary>
    public string unitPointBase = "UnitPoint";

    public Template? cameraPrefab;

    /// <summary>For whoever has chosen no weapon.</summary>
    public string defaultWeapon = "Weapon_Pistol_Name";

    private List<UnitSkin> skinsContainer = [];
    private SceneObject? currentUnit;
    private SceneObject? camera;
    private int currentIndex = -1;

    /// <summary>The present unit was made a fighter: the battle is announced several times.</summary>
    private bool isPrepared;

    public bool IsEmpty => false;

    public StaticType StaticType => StaticType.UnitsLoader;

    public override string Description
    {
        get => $"[UnitsLoader] {Object.Name}";
        set => Object.Name = value;
    }

    public List<ISubscriber> Subscribers { get; } = [];

    private SceneObject? Stand => World.FindByName(unitPointBase);

    private static Transform? StartPoint => World.Current.FindByName("_StartPoints")?.Children.FirstOrDefault()?.Children.FirstOrDefault()?.Transform;

    public void SaveInstance() => StaticContainer.Set(StaticType, this);

    public void DeleteInstance() => StaticContainer.Set(StaticType, null);

    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Remove(subscriber);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.SetPage when parameters.Get<Page>() == Page.Base && !currentUnit.Exists():
                ShowOnStand(SaveKey.Unit.Get(0));
                break;
            case Message.VennicChase when parameters.Get<int?>() is { } index && index != currentIndex && currentUnit.Exists() && !isPrepared:
                ShowOnStand(index);
                break;
            case Message.LevelLoaded:
                SetStartPoint();
                break;
            case Message.ToBattle:
                Select();
                break;
        }
    }

    public override void Load()
    {
        base.Load();
        if (Container.Count == 0) return;
        skinsContainer = [.. ExtensionsBase.Instance<IAssetBundlesLoader>(StaticType.AssetBundlesLoader)?.GetAll<UnitSkin>(AssetBundleType.SkinsUnits) ?? []];
    }

    /// <summary>A number beyond the list counts on from its beginning.</summary>
    public SceneObject? Create(int unitId, bool isMine, bool ai, string weapon = "")
    {
        if (Container.Count == 0) Load();
        if (InstantiateUnit(Container.Count > 0 ? unitId % Container.Count : unitId, null, isMine) is not { } model) return null;
        PrepareUnitModelToControl(model, isMine && !ai, inMatch: true, weapon);
        if (isMine || ai) SetControlType(model, ai ? UnitControlType.AI : UnitControlType.Local);
        return model;
    }

    public void SetControlType(SceneObject model, UnitControlType type)
    {
        if (type == UnitControlType.AI) SetAI(model);
        else if (type == UnitControlType.Local) SetMine(model);
    }

    public void RemoveUnit()
    {
        currentUnit?.Destroy();
        camera?.Destroy();
        currentUnit = null;
    }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        SaveInstance();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        DeleteInstance();
    }

    protected override void PrepareModelToSpawn(SceneObject model) => PrepareUnitModelToControl(model, isMine: false, inMatch: false);

    private SceneObject? InstantiateUnit(int index, SceneObject? parent, bool isMine)
    {
        if (index < 0 || Container.Count == 0)
        {
            Log.Error($"Try to choose incorrect unit model '{index}'", this);
            return null;
        }

        if (index >= Container.Count)
        {
            Log.Error($"Try to choose incorrect unit model '{index}/{Container.Count}'", this);
            index = 0;
        }

        var model = Container[index].Create(parent);
        Log.Info($"Instantiated asset '{Container[index]}'", this);
        model.GetOrAdd<CustomizationParts>().SetValues(skinsContainer, isMine);
        return model;
    }

    private void ShowOnStand(int index)
    {
        if (Container.Count == 0 || Stand is not { } stand) return;
        stand.SetActive(true);
        if (index < 0 || index >= Container.Count) index = 0;
        if (InstantiateUnit(index, stand, isMine: true) is not { } model) return;
        currentUnit?.Destroy();
        (currentUnit, currentIndex, isPrepared) = (model, index, false);
        SaveKey.Unit.Set(index);
        if (model.GetComponentInChildren<Animator>() is { } animator && baseController != null) animator.Controller = baseController;
    }

    private void Select()
    {
        Stand?.SetActive(false);
        if (!currentUnit.Exists()) return;
        if (!isPrepared)
        {
            isPrepared = true;
            // The battle replaces the lobby, and the unit goes over.
            currentUnit.SetParent(null);
            currentUnit.SurviveScenes();
            PrepareUnitModelToControl(currentUnit, isMine: true, inMatch: true, ChosenWeapon());
            SetMine(currentUnit);
            currentUnit.GetOrAdd<Body>().IsKinematic = true;
        }

        SetStartPoint();
    }

    /// <summary>Until then there may be no ground below the unit.</summary>
    private void SetStartPoint()
    {
        if (!isPrepared || !currentUnit.Exists() || StartPoint is not { } point) return;
        currentUnit.Transform.Position = point.Position;
        var body = currentUnit.GetOrAdd<Body>();
        body.IsKinematic = false;
        body.Velocity = Vector3.Zero;
    }

    /// <summary>The weapon that is switched on, else the first in line.</summary>
    private static string ChosenWeapon()
    {
        if (ExtensionsBase.GetDatas<DataWeapons>(ReferenceType.Weapons)?.Current is { } inUse) return inUse.prefab;
        if (ExtensionsBase.Instance<IStackController>(StaticType.StackController)?.NormaliseStack() is not [var first, ..]) return "";
        return (ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.GetWeaponByID(first.WeaponID) as IPrefabEntity)?.PrefabBattle ?? "";
    }

    private void PrepareUnitModelToControl(SceneObject model, bool isMine, bool inMatch, string weapon = "")
    {
        if (model.GetComponentInChildren<Animator>() is { } animator && battleController != null) animator.Controller = battleController;
        model.GetOrAdd<AnimatorHandler>();
        model.GetOrAdd<AnimatorSystemBase>().LogicType = AnimatorLogicType.SquadSoldiers;

        var body = model.GetOrAdd<Body>();
        (body.Freeze, body.Mass, body.Friction) = (Freeze.Rotation, 75, 0);
        var capsule = model.GetOrAdd<CapsuleCollider>();
        (capsule.Center, capsule.Height, capsule.Radius) = (new Vector3(0, 0.95f, 0), 1.9f, 0.35f);
        if (model.Transform.FindRecursively("Head") is { } head)
        {
            var sphere = head.Object.GetOrAdd<SphereCollider>();
            (sphere.Radius, sphere.IsTrigger) = (0.25f, true);
        }

        var settings = model.GetOrAdd<SettingsContainer>();
        settings.SetSetting(SettingName.Speed, new Clamper(1, 4.2f, 6));
        settings.SetSetting(SettingName.HP, new Clamper(0, 100, 100));

        if (inMatch) ExtensionsBase.Instance<IConnector>(StaticType.Connector)?.Join(model, isMine);
        model.GetOrAdd<SimpleNetPlayer>();
        var controller = model.GetOrAdd<SimpleController>();
        controller.IsMine = isMine;
        controller.Team = model.GetComponent<INetPlayer>()!.TeamID;
        GameManager?.AddController(controller);
        model.GetOrAdd<HitPointsSystem>().Init();
        model.GetOrAdd<ColliderInfo>();
        model.GetOrAdd<Inventory>().Init();
        GiveWeapon(model, controller, weapon.Length > 0 ? weapon : defaultWeapon);
    }

    private void GiveWeapon(SceneObject model, SimpleController controller, string name)
    {
        var point = model.GetOrAdd<WEAPONS.WeaponSwitcher>().WeaponPoint;
        if (point == null || ExtensionsBase.Instance<IWeaponsLoader>(StaticType.WeaponsLoader) is not { } weapons) return;
        if ((weapons.GetWeaponByName(name) ?? weapons.GetWeaponByName(defaultWeapon)) is not { } template) return;
        var weapon = InstantiateModel(template, point)!;
        weapons.PrepareModelToSpawn(weapon);
        weapon.GetComponent<IPickUpItem>()?.Interact(controller);
    }

    private void SetMine(SceneObject model)
    {
        camera?.Destroy();
        camera = cameraPrefab?.Create();
        camera?.SurviveScenes();
        StartRoutine(Announce(model.Transform));
        model.SetLayer(World.Layers.Index("Player"));
        var buffs = model.GetOrAdd<BuffInteractor>();
        buffs.type = BuffInteractorType.Unit;
        // A bonus may heal: the display must hear of it.
        buffs.AddSubscriber(model.GetComponent<HitPointsSystem>());
    }

    private IEnumerator Announce(Transform unit)
    {
        yield return EndOfFrame.Wait;
        Event(Message.UnitInstantiated, unit);
    }

    private void SetAI(SceneObject model)
    {
        model.SetLayer(World.Layers.Index("Unit_Enemy"));
        model.GetComponent<IUnitController>()!.AI = new AI(model);
        model.GetOrAdd<AISettings>().SetRandomWay();
    }
}
