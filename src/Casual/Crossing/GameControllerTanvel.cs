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

    /// <summary>How much quicker the traffic gets each time the player has won as many levels as there are.</summary>
    private const float PaceOfRound = 0.06f;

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
    private int _builtFor;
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

    /// <summary>The key is still down from the press that began the run or ended the pause, or belongs to a button that was chosen with the keyboard.</summary>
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

    /// <summary>How many set out next: more after a win, so that a break between two runs costs nobody.</summary>
    private static DataLong? Chain => GetData<DataLong>(ReferenceType.Longs, "longs.chain");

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
        _dataLevels ??= GetDatas<DataLevels>(ReferenceType.Scenes);
        if (_dataLevels?.CurrentLevel == null)
        {
            Log.Error("All levels complete!", this);
            return;
        }

        Follow(enclosure.GetData<DataEnclosureTanvel>(), LookAtGarden);
        if (!IsBuilding) _begin = StartRoutine(Build(_dataLevels));
    }

    /// <summary>The chain listens to the player, from the start or after a pause.</summary>
    public void StartGame(bool revive)
    {
        if (IsBuilding || _state == RunState.Ended) return;
        if (_state == RunState.Ready) Chain?.Set(FirstCount);
        foreach (var unit in _currentUnits)
        {
            if (_state == RunState.Ready) unit.StartGame();
            else unit.InputOn = CurrentLevel?.IsGoal(unit.CurrentStage) == false;
        }

        _state = RunState.Running;
        _isKeyStale = true;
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

    public void IncrementMoney(UnitTanvel finder)
    {
        money.GetData<DataResource>()?.Increment(1);
        _runMoney++;
        Play(moneyEffect, moneySound, finder);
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

    /// <summary>All followers of the tail's strip step together, as soon as the tail stands and all of them look ahead.</summary>
    protected override void OnFrame()
    {
        var input = World.Input;
        if (input.PointerPressed(0)) _isHeld = World.UI.Hit(input.PointerPosition) == null;
        else if (!input.PointerHeld(0)) _isHeld = false;
        _isKeyStale = World.UI.Focus.IsShown || (_isKeyStale && input.KeyHeld(Key.Space));
        if (_state != RunState.Running || !(_isHeld || (!_isKeyStale && input.KeyHeld(Key.Space)))) return;
        if (_currentUnits is not [.., { InputOn: true } tail] || !tail.CheckOnTargetNext() || !tail.CheckRotationPrev(tail.CurrentStage)) return;
        var stage = tail.CurrentStage;
        foreach (var unit in _currentUnits.FindAll(unit => unit.CurrentStage == stage)) unit.NextMove();
        if (stepSound >= 0) Sounds?.Play(stepSound);
    }

    private IEnumerator Build(DataLevels levels)
    {
        yield return null;
        var level = levels.CurrentLevel!;
        _counts = (int)Math.Clamp(Chain?.Value ?? 0, FirstCount, MostAtStart);
        var isNew = level != _currentDataLevel || _builtFor != _counts;
        if (isNew)
        {
            var row = level.Reference;
            if (World.Templates.Find(row?.prefab ?? "") is not { } template)
            {
                Log.Error("Prefab of {0} is NULL: {1}".Format(level.ReferenceId, row?.prefab), this);
                yield break;
            }

            (_currentDataLevel, _builtFor) = (level, _counts);
            CurrentLevel?.Object.Destroy();
            CurrentLevel = template.Create<LevelTanvel>();
            CurrentLevel.pace *= 1 + (PaceOfRound * Math.Min(levels.Current / levels.Items.Count, 5));
            CurrentLevel.Generate(_counts, DifficultPresets.GetValueOrDefault((int)(row?.difficult ?? 0))?.blocks);
            CurrentLevel.Init();
            if (CurrentLevel.GetBlock(0, _counts - 1) is { } front) garden?.Position = front.Position + gardenPlace;
            // Some levels lie in a land of their own; of the others none looks like the last one.
            _look = CurrentLevel.look ?? presets.FindAll(look => look != _look).RandomElement() ?? _look;
            _look?.Apply(Object.Find("Terrain")?.GetComponent<StageBody>(), CurrentLevel);
        }

        GetData<DataLong>(ReferenceType.Longs, "longs.level")?.Set(levels.Current + 1);
        CurrentLevel!.ResetSpawns();
        yield return null;
        CurrentLevel.SetFollowers(logicUnitPrefab, followers);
        foreach (var unit in _currentUnits) unit.Object.Destroy();
        _currentUnits.Clear();
        for (var index = _counts - 1; index >= 0; index--) AddToChain(index, CurrentLevel);
        LookAtFront();
        if (isNew) _cameraSystem?.Jump();
        _state = RunState.Ready;
        _runMoney = 0;
    }

    private void LookAtFront()
    {
        StopRoutine(_gardenLook);
        _cameraSystem?.SetTarget(_currentUnits[0].Target?.Transform);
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
            LookAtFront();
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
        InitUnit(_currentUnits.Count, follower);
        follower.StartGame();
        follower.NextUnit = _currentUnits[0];
        _currentUnits.Insert(0, follower);
        _cameraSystem?.SetTarget(follower.Target?.Transform);
        Play(joinEffect, joinSound, follower);
        SendProgress(stage / Joins);
    }

    private void Win()
    {
        _state = RunState.Ended;
        if (winSound >= 0) Sounds?.Play(winSound);
        if (CurrentLevel?.Homes is { Length: > 1 } homes) _cameraSystem?.SetTarget(homes[^1].Transform);
        SendProgress(1);
        Pages.Open(Page.Result, _currentDataLevel, _runMoney);
        Tell(Message.ShowWarning, "TopInformer", "caption_tanvel".Translate().Format(followers.Count, (_dataLevels?.GetLevel(_dataLevels.Current + 1)?.Reference?.Name).Translate()), 5L);
        Chain?.Set(Math.Min(_counts, MostAtStart));
        _dataLevels?.EndLevel(false, 0);
    }

    /// <summary>The next chain is short again, and the points count for the best ones only.</summary>
    private void Lose()
    {
        _state = RunState.Ended;
        _counts = FirstCount;
        if (points.GetData<DataResource>() is not { } now || bestPoints.GetData<DataResource>() is not { } best) return;
        if (best.Value < now.Value) best.Set(now.Value);
        now.Set(0);
    }

    private static void SendProgress(float share)
    {
        GetData<DataLong>(ReferenceType.Longs, "longs.progress")?.Set((long)MathF.Round(share * 100));
        Tell(Message.GameProgress, share);
    }

    private static void Play(int effect, int sound, UnitTanvel unit)
    {
        if (effect >= 0) Effects?.Play(effect, unit.Transform.Position + Vector3.UnitY, Quaternion.Identity);
        if (sound >= 0) Sounds?.Play(sound);
    }

    private static void Tell(Message message, params object?[] parameters) => ExtensionsBase.Reaction(StaticType.UI, message, parameters);
}
