using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Shows the player's unit on a stand in the lobby. When the battle begins the same unit becomes the one that he controls,
/// goes over to the level, and is put at its start.
/// </summary>
public abstract class UnitsLoaderBase : GameObjectsLoader, IUnitsLoader, IStatic, ISender
{
    public AnimatorController? baseController;

    /// <summary>The object in the lobby below which the unit stands.</summary>
    public string unitPointBase = "UnitPoint";

    /// <summary>The camera that follows the player's unit.</summary>
    public Template? cameraPrefab;

    protected SceneObject? currentUnit;
    protected int currentIndex = -1;

    private SceneObject? _stand;
    private SceneObject? _camera;

    /// <summary>The unit was made ready: the battle is announced several times.</summary>
    private bool _isPrepared;

    public bool IsEmpty => false;

    public StaticType StaticType => StaticType.UnitsLoader;

    public List<ISubscriber> Subscribers { get; } = [];

    protected bool IsOnStand => currentUnit.Exists() && !_isPrepared;

    /// <summary>Kept, as a hidden object isn't found again.</summary>
    private SceneObject? Stand => _stand.Exists() ? _stand : _stand = World.FindByName(unitPointBase);

    private Transform? StartPoint => World.FindByName("_StartPoints")?.Children.FirstOrDefault()?.Children.FirstOrDefault()?.Transform;

    public void SaveInstance() => StaticContainer.Set(StaticType, this);

    public void DeleteInstance() => StaticContainer.Set(StaticType, null);

    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.SetPage when parameters.Get<Page>() == Page.Base:
                Show();
                break;
            case Message.LevelLoaded:
                SetStartPoint();
                break;
            case Message.ToBattle:
                Select();
                break;
        }
    }

    public virtual SceneObject? Create(int unitId, bool isMine, bool ai, string weapon = "") => null;

    /// <summary>Puts the unit that was chosen last on its stand, if the player has none in the world.</summary>
    public void Show()
    {
        if (!currentUnit.Exists()) ShowOnStand(SaveKey.Unit.Get(0));
    }

    public void RemoveUnit()
    {
        currentUnit?.Destroy();
        _camera?.Destroy();
        (currentUnit, _camera) = (null, null);
    }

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

    /// <summary>Equips the unit that the player is about to control.</summary>
    protected abstract void PrepareOwn(SceneObject model);

    protected virtual SceneObject? InstantiateUnit(int index, SceneObject? parent, bool isMine)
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

        Log.Info($"Instantiated asset '{Container[index]}'", this);
        return Container[index].Create(parent);
    }

    protected void ShowOnStand(int index)
    {
        if (Container.Count == 0 || Stand is not { } place) return;
        place.SetActive(true);
        if (index < 0 || index >= Container.Count) index = 0;
        if (InstantiateUnit(index, place, isMine: true) is not { } model) return;
        currentUnit?.Destroy();
        (currentUnit, currentIndex, _isPrepared) = (model, index, false);
        SaveKey.Unit.Set(index);
        if (baseController != null) model.GetComponentInChildren<Animator>()?.Controller = baseController;
    }

    protected void SetMine(SceneObject model)
    {
        _camera?.Destroy();
        _camera = cameraPrefab?.Create();
        _camera?.SurviveScenes();
        StartRoutine(Announce(model.Transform));
        model.SetLayer(World.Layers.Index("Player"));
        var buffs = model.GetOrAdd<BuffInteractor>();
        buffs.type = BuffInteractorType.Unit;
        // A bonus may heal: the display must hear of it.
        buffs.AddSubscriber(model.GetComponent<HitPointsSystem>());
    }

    protected static void SetAI(SceneObject model, AI brain)
    {
        model.SetLayer(model.World.Layers.Index("Unit_Enemy"));
        model.GetComponent<IUnitController>()!.AI = brain;
        model.GetOrAdd<AISettings>().SetRandomWay();
    }

    private void Select()
    {
        Stand?.SetActive(false);
        if (!currentUnit.Exists()) return;
        if (!_isPrepared)
        {
            _isPrepared = true;
            // The battle replaces the lobby, and the unit goes over.
            currentUnit.SetParent(null);
            currentUnit.SurviveScenes();
            PrepareOwn(currentUnit);
            SetMine(currentUnit);
            currentUnit.GetOrAdd<Body>().IsKinematic = true;
        }

        SetStartPoint();
    }

    /// <summary>Until then there may be no ground below the unit.</summary>
    private void SetStartPoint()
    {
        if (!_isPrepared || !currentUnit.Exists() || StartPoint is not { } point) return;
        currentUnit.Transform.Position = point.Position;
        var body = currentUnit.GetOrAdd<Body>();
        body.IsKinematic = false;
        body.Velocity = Vector3.Zero;
        currentUnit.GetComponent<HitPointsSystem>()?.Reaction(Message.ImpactApplied, []);
    }

    private IEnumerator Announce(Transform unit)
    {
        yield return EndOfFrame.Wait;
        Event(Message.UnitInstantiated, unit);
    }
}
