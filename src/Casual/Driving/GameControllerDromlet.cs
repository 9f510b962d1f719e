/*
 * Carries the driving game from one run to the next. A loaded profile starts the `Load` routine,
 * which builds the level if it is a new one, puts the car on its road and tells the UI. A press
 * then opens the game page, and that page's own message, not the press, calls `StartGame`. When
 * the car reports its end, the result or fail page opens; the later `ToHangar` message leads
 * through `Return` back to loading. `_begin` guards this circle: while it is unfinished, neither a
 * run nor a second load starts.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>
/// The driving game: loads the level, puts the player's car at its start, lets it run while the game page shows, and says
/// how the run ended.
/// </summary>
public class GameControllerDromlet : StaticBehaviour
{
    private const string Vehicles = "Prefabs/Vehicles/vehicles.logic";

    /// <summary>Up to this level no advertisement comes between two runs.</summary>
    private const long LevelsWithoutAds = 10;

    public InterstitialAdsHelper interstialAdsHelper = new();
    public Template[] buildings = [];
    public Template[] passengers = [];

    /// <summary>The land below the road.</summary>
    public StageBody? levelMaterial;

    public List<DayTime> levelTextures = [];

    /// <summary>The fog for each of them.</summary>
    public List<Color> levelColors = [];

    public RateUsHelperPindrel rateUsHelper = new();

    /// <summary>Is always where the car is.</summary>
    public Transform? follower;

    public DirectionalLight? sun;
    public Fog? fog;

    private LevelDromlet? _currentLevel;
    private DataLevel? _currentDataLevel;
    private DataLevels? _dataLevels;
    private CameraSystemDromlet? _cameraSystem;
    private Routine? _begin;
    /// <summary>
    /// Hangs below `follower` and not below the level, so destroying the level leaves it standing;
    /// `Build` has to remove it itself.
    /// </summary>
    private SceneObject? _weather;

    /// <summary>The player holds already, but the road was still being laid, or an advertisement lay over it.</summary>
    private bool _isHeldEarly;

    public override StaticType StaticType => StaticType.GameManager;

    /// <summary>
    /// Null until the first load gets as far as creating it; later levels reuse the same car.
    /// </summary>
    public VehicleDromlet? Vehicle { get; private set; }

    public LevelDromlet? CurrentLevel => _currentLevel;

    private bool IsLoading => _begin is { IsDone: false };

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.ProfileLoaded:
                PrepareToStartGame();
                break;
            case Message.ToBattle when Vehicle != null && _currentLevel != null && !IsLoading && _dataLevels?.CurrentLevel != null:
                Pages.Open(Page.GameMode);
                break;
            // Reached only when the guard above fails. The press is remembered, and `OnFrame`
            // tries again for as long as it is held.
            case Message.ToBattle:
                _isHeldEarly = true;
                break;
            case Message.SetPage when parameters.Get<Page>() == Page.GameMode:
                _isHeldEarly = false;
                StartGame(parameters.Get<bool>());
                break;
            case Message.SetPage when parameters.Get<Page>() == Page.Base:
                if (interstialAdsHelper.CheckAvailable()) AdsManager?.ShowAds("banner", null);
                else AdsManager?.StopAds("banner");
                break;
            case Message.ToHangar:
                Return(parameters.Get<bool>(), parameters.Get<BattleResult>());
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        _cameraSystem = Object.GetComponentInChildren<CameraSystemDromlet>();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Vehicle?.OnEndMove -= OnEndMove;
    }

    protected override void OnFrame()
    {
        if (Vehicle != null) follower?.Position = Vehicle.Transform.Position;
        if (Pedal.IsKeyPressed(World) && UI?.CurrentPage == Page.Base && World.Find<AdsCard>() == null) ExtensionsBase.Reaction(StaticType.UI, Message.ToBattle);
        if (World.Input.PointerPressed(0) && World.Find<AdsCard>() != null) _isHeldEarly = true;
        // Letting go forgets an early press, so a run starts late only if the player still holds
        // once the road is laid and the advertisement gone.
        if (!Pedal.IsHeld(World)) _isHeldEarly = false;
        else if (_isHeldEarly && !IsLoading && UI?.CurrentPage == Page.Base && World.Find<AdsCard>() == null) Reaction(Message.ToBattle, []);
    }

    private static void Tell(Message message, params object?[] parameters) => ExtensionsBase.Reaction(StaticType.UI, message, parameters);

    private void PrepareToStartGame()
    {
        Log.Info("PrepareToStartGame", this);
        _dataLevels ??= GetDatas<DataLevels>(ReferenceType.Scenes);
        if (_dataLevels?.CurrentLevel is not { } level) Log.Error("All levels complete!", this);
        else if (!IsLoading) _begin = StartRoutine(Load(level));
    }

    private void StartGame(bool revive)
    {
        if (IsLoading || Vehicle == null) return;
        if (revive)
        {
            // A revived run goes on: the level keeps its reward and near misses, and only the
            // crashes are cleared away.
            _currentLevel?.DeleteCrashes();
            Vehicle.Revive();
            return;
        }

        _currentLevel?.StartGame(_currentDataLevel?.Reference?.reward?.Clone());
        Vehicle.StartGame();
    }

    private void Return(bool sawAdvertisement, BattleResult result)
    {
        // With `Current` at 10 none is due, at 11 one is, unless the player has just watched one.
        // Without level data the comparison is false.
        var isDue = !sawAdvertisement && _dataLevels?.Current > LevelsWithoutAds;
        // `ShowADS` stands before the check for victory, so a due advertisement is requested after
        // lost runs too. The rating helper gets its turn only after a victory, and only if no
        // advertisement was due or the request returned true.
        if ((!isDue || interstialAdsHelper.ShowADS("common")) && result == BattleResult.Victory && Payer is { } payer) rateUsHelper.Init(payer);
        PrepareToStartGame();
    }

    private IEnumerator Load(DataLevel level)
    {
        yield return null;
        // Must be worked out before `_currentDataLevel` is set below, or each level would pass for
        // a replay. A replay keeps the built level and only resets its spawns.
        var isReplay = level == _currentDataLevel;
        if (!isReplay)
        {
            var row = level.Reference;
            if (World.Templates.Find(row?.prefab ?? "") is not { } template)
            {
                Log.Error("Prefab of {0} is NULL: {1}".Format(level.ReferenceId, row?.prefab), this);
                yield break;
            }

            _currentDataLevel = level;
            _currentLevel?.Object.Destroy();
            Build(template.Create<LevelDromlet>(), row!.color);
        }

        _currentLevel!.ResetSpawns();
        _currentLevel.NearMissCount = 0;
        yield return null;
        if (Vehicle == null)
        {
            Vehicle = World.Templates.Create<VehicleDromlet>(Vehicles);
            // Subscribed only on creation, as the car outlives its level; doing it at each load
            // would report one end several times.
            Vehicle.OnEndMove += OnEndMove;
        }

        Vehicle.Camera = _cameraSystem;
        Vehicle.LevelDromlet = _currentLevel;
        Vehicle.Object.Name = "[Player]";
        var start = _currentLevel.PlayerSpawn;
        Vehicle.Transform.Rotation = start?.Transform.Rotation ?? Quaternion.Identity;
        Vehicle.Init(true);
        // A replay hands over the way's `Stop` waypoint, a new level null.
        Vehicle.SetWay(start?.Way, isReplay ? start?.Way?.GetByType(WaypointType.Stop) : null);
        Tell(Message.UnitInstantiated, Vehicle);
    }

    private void Build(LevelDromlet level, long color)
    {
        _currentLevel = level;
        level.Init();
        var land = level.GetComponent<Land>();
        _weather?.Destroy();
        _weather = follower == null ? null : land?.weather?.Create(follower.Object);
        var houses = land is { buildings.Length: > 0 } ? land.buildings : buildings;
        if (houses.Length > 0) level.CreateBuildings(houses.RandomElement()!.Create(), houses.RandomElement()!.Create());
        if (passengers.RandomElement() is { } passenger) level.CreatePassenger(passenger.Create());
        // -1 draws a look at random; other values are the index itself. It serves both lists, each
        // checked by itself: with four looks and three fogs, 3 changes the look and leaves the fog
        // as it was.
        var look = color == -1 ? World.Random.Range(0, levelTextures.Count) : (int)color;
        // Comes after the buildings are placed, since `Show` switches the lights of the renderers
        // it finds below the level.
        if (look < levelTextures.Count) Show(levelTextures[look], level);
        if (look < levelColors.Count) fog?.Color = levelColors[look];
    }

    private void Show(DayTime time, LevelDromlet level)
    {
        HouseLights.Switch(level.Object.GetComponentsInChildren<ModelRenderer>(), time.isDark);
        levelMaterial?.Color = time.ground;
        _cameraSystem?.Camera.Background = time.sky;
        // Ground, sky and house lights are set by now; without a sun only its two colours are left
        // out.
        if (sun == null) return;
        sun.Color = time.sun;
        sun.Shade = time.shade;
    }

    private void OnEndMove(VehicleDromlet vehicle, bool success)
    {
        vehicle.CanMove = false;
        if (success) Pages.Open(Page.Result, _currentDataLevel, _currentLevel);
        else Pages.Open(Page.Fail, vehicle.DistancePercent);
    }
}
