using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>
/// The road-crossing game: builds the level and the chain, lets the chain step while the player holds the field, and ends
/// the run when somebody is hit or the last one is home.
/// </summary>
public class GameControllerTanvel : StaticBehaviour
{
    private const int FirstCount = 5;
    private const int MostAtStart = 9;
    private const float StartDistance = 5;
    private const float Joins = 6;
    private const long LevelsWithoutAds = 5;
    private const float GardenTime = 2.5f;

    /// <summary>Who has seen all levels meets them again, quicker each time.</summary>
    private const float PaceOfRound = 0.06f;

    /// <summary>Coins for a chain that crosses a road without a rest.</summary>
    private const int Flow = 3;

    public InterstitialAdsHelper interstialAdsHelper = new();
    public string logicUnitPrefab = "Prefabs/Units/units.logic";
    public DifficultPreset[] diffculties = [];

    /// <summary>The looks of followers.</summary>
    public List<Template> followers = [];

    public List<LevelPreset> presets = [];

    /// <summary>The pen beside the start.</summary>
    public Transform? garden;

    /// <summary>Where it stands, seen from the front of the waiting chain: in the picture, however long the chain is.</summary>
    public Vector3 gardenPlace = new(-10, 0, -4);

    /// <summary>Between the pen and the chain: what one sees before a run.</summary>
    public Transform? menuView;

    /// <summary>Between the pen and its meadow: where something new is shown.</summary>
    public Transform? gardenView;

    public ReferenceGetter enclosure = new(ReferenceType.Lorrish, "enclosures.garden");
    public ReferenceGetter points = new(ReferenceType.Resources, "resources.points");
    public ReferenceGetter money = new(ReferenceType.Resources, "resources.money");
    public ReferenceGetter bestPoints = new(ReferenceType.Resources, "resources.points.best");

    [EffectSelector]
    public int joinEffect = -1;

    [EffectSelector]
    public int moneyEffect = -1;

    [EffectSelector]
    public int crashEffect = -1;

    [ContentKey("sound")]
    public int stepSound = -1;

    [ContentKey("sound")]
    public int joinSound = -1;

    [ContentKey("sound")]
    public int moneySound = -1;

    [ContentKey("sound")]
    public int crashSound = -1;

    [ContentKey("sound")]
    public int winSound = -1;

    private readonly List<UnitTanvel> _currentUnits = [];
    private int _counts = FirstCount;
    private (int Chain, long Roads) _builtFor;
    private LevelPreset? _look;
    private DataLevel? _currentDataLevel;
    private DataLevels? _dataLevels;
    private CameraSystemTanvel? _cameraSystem;
    private Routine? _begin;
    private Routine? _gardenLook;
    private Dictionary<int, DifficultPreset>? _difficultPresets;
    private RunState _state;
    private long _runMoney;
    private bool _isHeld;
    private bool _startsWhenReady;

    /// <summary>Nobody has waited since the first one of the strip stepped onto the road.</summary>
    private bool _isFlowing;

    /// <summary>On ice the chain goes on for one step after the player has let go.</summary>
    private bool _isSliding;

    /// <summary>The key is still down from the press that began the run or ended the pause.</summary>
    private bool _isKeyStale;

    private enum RunState
    {
        /// <summary>The chain is new and waits for the player.</summary>
        Ready,
        Running,
        Ended,
    }

    public override StaticType StaticType => StaticType.GameManager;

    public LevelTanvel? CurrentLevel { get; private set; }

    /// <summary>The chain, from the front to the tail.</summary>
    public IReadOnlyList<UnitTanvel> CurrentUnits => _currentUnits;

    /// <summary>Who walks on after the run has ended earns nothing more: the sum is told already.</summary>
    public bool IsRunning => _state == RunState.Running;

    /// <summary>What the level has to say about the road before the chain.</summary>
    public string? Hint => _currentUnits is [.., var tail] ? CurrentLevel?.hints.ElementAtOrDefault(tail.CurrentStage) : null;

    private static DataLong? Chain => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.chain");

    /// <summary>Roads of the level that are behind the chain: whoever is hit goes on from there.</summary>
    private static DataLong? RoadsBehind => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.roads");

    private bool IsBuilding => _begin is { IsDone: false };

    private Dictionary<int, DifficultPreset> DifficultPresets
    {
        get
        {
            if (_difficultPresets != null) return _difficultPresets;
            _difficultPresets = [];
            foreach (var preset in diffculties) _difficultPresets[preset.difficult] = preset;
            return _difficultPresets;
        }
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.SetPage when parameters.Get<Page>() == Page.GameMode:
                StartGame(parameters.Get<bool>());
                break;
            case Message.SetPage:
                _startsWhenReady = false;
                StopAll();
                if (parameters.Get<Page>() == Page.Base) PrepareToStartGame();
                break;
            case Message.ToHangar:
                if (!parameters.Get<bool>() && _dataLevels?.Current > LevelsWithoutAds) interstialAdsHelper.ShowADS("common");
                break;
            case Message.ToBattle:
                if (CurrentLevel == null || IsBuilding || _currentUnits.Count < _counts) return;
                LookAtFront();
                SendProgress(0);
                Pages.Open(Page.GameMode);
                break;
        }
    }

    public void PrepareToStartGame()
    {
        Log.Info("PrepareToStartGame", this);
        // Whoever leaves a run has lost it.
        if (IsRunning) Lose();
        if (_dataLevels == null)
        {
            _dataLevels = ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes);
            _counts = (int)(Chain?.Value ?? FirstCount);
        }

        if (_dataLevels?.CurrentLevel == null)
        {
            Log.Error("All levels complete!", this);
            return;
        }

        foreach (var pen in enclosure.GetDatas<DataEnclosuresTanvel>()?.Items ?? []) Follow(pen, LookAtGarden);
        if (!IsBuilding) _begin = StartRoutine(Build(_dataLevels));
    }

    /// <summary>The chain listens to the player, from the start or after a pause.</summary>
    public void StartGame(bool revive)
    {
        if (IsBuilding || _state == RunState.Ended) return;
        foreach (var unit in _currentUnits)
        {
            if (_state == RunState.Ready) unit.StartGame();
            else unit.InputOn = CurrentLevel?.IsGoal(unit.CurrentStage) == false;
        }

        _state = RunState.Running;
        _isKeyStale = true;
    }

    /// <summary>Begins the next run as soon as its chain is there, without a stay in the menu.</summary>
    public void Restart()
    {
        _startsWhenReady = true;
        PrepareToStartGame();
    }

    /// <summary>Takes a unit into the chain.</summary>
    public void InitUnit(int index, UnitTanvel unit)
    {
        unit.Level = CurrentLevel;
        unit.Object.Name = $"[Player] {index}";
        unit.Init(true);
        unit.Index = unit.CurrentIndex = index;
        unit.OnEndMove += OnEndMove;
        unit.GameController = this;
        Tell(Message.UnitInstantiated, unit);
    }

    public void StopAll()
    {
        foreach (var unit in _currentUnits) unit.InputOn = false;
    }

    /// <summary>Who reaches the far kerb after the run has ended no longer counts.</summary>
    public void IncrementPoints()
    {
        if (IsRunning) points.GetData<DataResource>()?.Increment(1);
    }

    public void IncrementMoney(int count, UnitTanvel finder)
    {
        Earn(count);
        Play(moneyEffect, moneySound, finder);
        if (count > 1) Tell(Message.ShowWarning, "TopInformer", "crossing_daring".Translate().Format(count), 2L);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        _cameraSystem = Object.GetComponentInChildren<CameraSystemTanvel>();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        foreach (var unit in _currentUnits) unit.OnEndMove -= OnEndMove;
    }

    /// <summary>All followers of the tail's strip step together, as soon as all of them stand and look ahead.</summary>
    protected override void OnFrame()
    {
        if (_startsWhenReady && !IsBuilding && _state == RunState.Ready)
        {
            _startsWhenReady = false;
            ExtensionsBase.Event(StaticType.UI, Message.ToBattle);
        }

        var input = World.Input;
        if (input.PointerPressed(0)) _isHeld = World.UI.Hit(input.PointerPosition) == null;
        else if (!input.PointerHeld(0)) _isHeld = false;
        if (!input.KeyHeld(Key.Space)) _isKeyStale = false;
        if (_state != RunState.Running || _currentUnits is not [.., { InputOn: true } tail] || !tail.CheckOnTargetNext() || !tail.CheckRotationPrev(tail.CurrentStage)) return;
        // Somebody slow may still be on the way when the tail stands.
        var strip = _currentUnits.FindAll(unit => unit.CurrentStage == tail.CurrentStage);
        if (strip.Exists(static unit => !unit.OnTarget)) return;
        var isHeld = _isHeld || (!_isKeyStale && input.KeyHeld(Key.Space));
        if (!isHeld && !_isSliding)
        {
            _isFlowing = false;
            return;
        }

        _isSliding = isHeld && CurrentLevel!.isIcy;
        _isFlowing |= strip.Count == _currentUnits.Count;
        foreach (var unit in strip) unit.NextMove();
        ShowWay(tail);
        if (stepSound >= 0) Sounds?.Play(stepSound);
    }

    private IEnumerator Build(DataLevels levels)
    {
        yield return null;
        var level = levels.CurrentLevel!;
        _counts = Math.Min(_counts, MostAtStart);
        var roads = RoadsBehind?.Value ?? 0;
        var isNew = level != _currentDataLevel || _builtFor != (_counts, roads);
        if (isNew)
        {
            var row = level.Reference;
            if (World.Templates.Find(row?.prefab ?? "") is not { } template)
            {
                Log.Error("Prefab of {0} is NULL: {1}".Format(level.ReferenceId, row?.prefab), this);
                yield break;
            }

            (_currentDataLevel, _builtFor) = (level, (_counts, roads));
            CurrentLevel?.Object.Destroy();
            CurrentLevel = template.Create<LevelTanvel>();
            CurrentLevel.pace *= 1 + (PaceOfRound * Math.Min(levels.Current / levels.Items.Count, 5));
            CurrentLevel.Generate(_counts, DifficultPresets.GetValueOrDefault((int)(row?.difficult ?? 0))?.blocks, (int)roads);
            CurrentLevel.Init();
            if (CurrentLevel.GetBlock(0, _counts - 1) is { } front) garden?.Position = front.Position + gardenPlace;
            // Some levels lie in a land of their own; of the others none looks like the last one.
            _look = CurrentLevel.look ?? presets.FindAll(look => look != _look).RandomElement() ?? _look;
            _look?.Apply(Object.Find("Terrain")?.GetComponent<StageBody>(), CurrentLevel);
        }

        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.level")?.Set(levels.Current + 1);
        CurrentLevel!.ResetSpawns();
        yield return null;
        CurrentLevel.SetFollowers(logicUnitPrefab, followers);
        foreach (var unit in _currentUnits) unit.Object.Destroy();
        _currentUnits.Clear();
        for (var index = _counts - 1; index >= 0; index--) AddToChain(index, CurrentLevel);
        if (_startsWhenReady) LookAtFront();
        else LookAtMenu();
        if (isNew) _cameraSystem?.Jump();
        _state = RunState.Ready;
        _runMoney = 0;
        _isSliding = false;
    }

    private void LookAtFront()
    {
        StopRoutine(_gardenLook);
        _cameraSystem?.SetTarget(_currentUnits[0].Target?.Transform);
    }

    private void LookAtMenu()
    {
        StopRoutine(_gardenLook);
        _cameraSystem?.SetTarget(menuView);
    }

    /// <summary>Shows what has just been built there.</summary>
    private void LookAtGarden()
    {
        if (_state != RunState.Ready || IsBuilding) return;
        StopRoutine(_gardenLook);
        _gardenLook = StartRoutine(Look());

        IEnumerator Look()
        {
            _cameraSystem?.SetTarget(gardenView);
            yield return new WaitSeconds(GardenTime);
            LookAtMenu();
        }
    }

    private void AddToChain(int index, LevelTanvel level)
    {
        if (level.GetBlock(0, index) is not { } block) return;
        var unit = World.Templates.Create<UnitTanvel>(logicUnitPrefab);
        InitUnit(index, unit);
        unit.SetPosition(block.Position - (StartDistance * unit.Transform.Forward));
        unit.SetModel(followers.RandomElement()?.Create());
        unit.Transform.Rotation = block.Rotation;
        unit.Target = block.Object.GetComponent<TargetPointTanvel>();
        unit.CanMove = true;
        if (_currentUnits.Count > 0) _currentUnits[^1].NextUnit = unit;
        _currentUnits.Add(unit);
    }

    private void OnEndMove(UnitTanvel unit, bool success)
    {
        if (_state == RunState.Ended) return;
        if (!success)
        {
            var traffic = unit.HitOn;
            Play(crashEffect, traffic?.crashSound is { } sound and >= 0 ? sound : crashSound, unit);
            Pages.Open(Page.Fail, 0f, false, _runMoney, traffic?.crashWord);
            StopAll();
            Lose();
            return;
        }

        if (CurrentLevel!.IsGoal(unit.CurrentStage))
        {
            unit.InputOn = false;
            if (CurrentLevel.Homes is { Length: > 1 } homes) unit.GoHome(homes[1 + (unit.Index % (homes.Length - 1))].Transform);
            if (unit.Index == 0) Win();
        }
        else if (unit.CurrentIndex == 0 && unit.CurrentStage > 0)
        {
            Join(unit.CurrentStage);
        }
    }

    /// <summary>The one who waits at the end of the strip becomes the front.</summary>
    private void Join(int stage)
    {
        if (CurrentLevel?.GetFollower() is not { } follower) return;
        _counts++;
        // Who closes the program in mid-run goes on with them, behind the roads that are done.
        Chain?.Set(Math.Min(_counts, MostAtStart));
        // The bank is dry: nobody slides onto the next road.
        _isSliding = false;
        // Each road behind the chain is worth a coin, however the run ends, and is not walked again.
        RoadsBehind?.Set(_builtFor.Roads + stage);
        Earn(1);
        if (_isFlowing)
        {
            Earn(Flow);
            Play(moneyEffect, moneySound, follower);
            Tell(Message.ShowWarning, "TopInformer", "crossing_flow".Translate().Format(Flow), 2L);
        }

        InitUnit(_currentUnits.Count, follower);
        follower.StartGame();
        follower.NextUnit = _currentUnits[0];
        _currentUnits.Insert(0, follower);
        _cameraSystem?.SetTarget(follower.Target?.Transform);
        Play(joinEffect, joinSound, follower);
        SendProgress((_builtFor.Roads + stage) / Joins);
    }

    private void Win()
    {
        _state = RunState.Ended;
        if (winSound >= 0) Sounds?.Play(winSound);
        if (CurrentLevel?.Homes is { Length: > 1 } homes) _cameraSystem?.SetTarget(homes[^1].Transform);
        SendProgress(1);
        Earn(1);
        RoadsBehind?.Set(0);
        Chain?.Set(Math.Min(_counts, MostAtStart));
        Pages.Open(Page.Result, _currentDataLevel, _runMoney);
        _dataLevels?.EndLevel(false, 0);
        interstialAdsHelper.enabled = true;
        Tell(Message.ShowWarning, "TopInformer", "caption_tanvel".Translate().Format(followers.Count, (_dataLevels?.CurrentLevel?.Reference?.Name).Translate()), 5L);
    }

    /// <summary>The next chain is short again, and the points count for the best ones only.</summary>
    private void Lose()
    {
        _state = RunState.Ended;
        _counts = FirstCount;
        Chain?.Set(FirstCount);
        CountPoints();
        // Being hit is bad enough: advertisements only come after a level that was won.
        interstialAdsHelper.enabled = false;
    }

    private void CountPoints()
    {
        if (points.GetData<DataResource>() is not { } now || bestPoints.GetData<DataResource>() is not { } best) return;
        if (best.Value < now.Value) best.Set(now.Value);
        now.Set(0);
    }

    private void Earn(int count)
    {
        money.GetData<DataResource>()?.Increment(count);
        _runMoney += count;
    }

    /// <summary>With each step, so that nobody who is nearly home reads that half of the way is left: the last strip leads to the end.</summary>
    private void ShowWay(UnitTanvel tail)
    {
        if (CurrentLevel is not { } level || level.IsGoal(tail.CurrentStage)) return;
        var strip = tail.CurrentIndex / (float)level.GetNeutralCount(tail.CurrentStage);
        var roads = _builtFor.Roads + tail.CurrentStage;
        SendProgress((roads + (strip * (level.IsGoal(tail.CurrentStage + 1) ? Joins - roads : 1))) / Joins);
    }

    private static void SendProgress(float share)
    {
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.progress")?.Set((long)MathF.Round(share * 100));
        Tell(Message.GameProgress, share);
    }

    private static void Play(int effect, int sound, UnitTanvel unit)
    {
        if (effect >= 0) Effects?.Play(effect, unit.Transform.Position + Vector3.UnitY, Quaternion.Identity);
        if (sound >= 0) Sounds?.Play(sound);
    }

    private static void Tell(Message message, params object?[] parameters) => ExtensionsBase.Reaction(StaticType.UI, message, parameters);
}
