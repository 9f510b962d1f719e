using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The run from island to island. It begins with <see cref="Message.ToBattle"/>, ends with <see cref="Message.ToHangar"/>,
/// and goes on only while the page of the battle is open: menus and notices never cost a life.
/// </summary>
public partial class HopperRun : VelmoreBase, ISubscriber
{
    private const float DeathTime = 0.8f;
    private const float SafeAfterRespawn = 2;
    private const int IslandsBeforeContinue = 5;

    /// <summary>How far behind the middle of his island a boss waits for a hero with a new life.</summary>
    private const float BossHome = 1.5f;

    /// <summary>So far into a run whoever has no best score yet sees where a hop will lead.</summary>
    private const int IslandsWithHelp = 3;

    public Hero? hero;
    public HopArc? arc;
    public HopperCamera? view;
    public Backdrop? backdrop;
    public TowerPicture? tower;

    public Template? islandTemplate;
    public Template? enemyTemplate;
    public Template? chestTemplate;
    public Template? coinTemplate;
    public Template? bossIslandTemplate;

    /// <summary>The advertisement that buys a second life: without one, none is offered.</summary>
    public string continuePlacement = "reward";

    private DataUnitsVennic? _units;
    private DataStagesVennic? _stages;
    private ReferenceGameSettingsVennic? _rules;
    private DataLong? _score;
    private DataLong? _best;
    private DataResource? _gold;
    private DataTowerVennic? _tower;
    private DataUnitVennic? _rented;
    private DataUnitVennic? _chosen;

    /// <summary>What leads the run on to its next page; a run that is left takes it along.</summary>
    private Routine? _next;
    private Island _at = null!;
    private bool _isRunning;
    private bool _isPaused;
    private bool _isBlocked;
    private bool _hasContinued;
    private bool _isDead;
    private bool _isPressed;
    private bool _isKeyStale;

    /// <summary>The hero has a new life and stands where he got it.</summary>
    private bool _isBack;
    private float _safe;
    private float _pace = 1;

    public override string Description
    {
        get => "[HopperRun]";
        set => Object.Name = value;
    }

    /// <summary>The island on which the hero stands, or stood last.</summary>
    public Island At => _at;

    /// <summary>Who has ended the run; nobody if the hero missed an island.</summary>
    public ReferenceEnemyVennic? LostTo { get; private set; }

    /// <summary>Islands of the present stage that lie behind the hero.</summary>
    public long StageSteps => _stages?.Current?.Reference is { } row ? _firstStep + _at.Number - (_stages.NextBossStep - row.stepsToBoss) : 0;

    public bool IsPlaying => _isRunning && !_isPaused && UI?.CurrentPage == Page.Battle;

    private ReferenceGameSettingsVennic Rules => _rules!;

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ProfileLoaded:
                Prepare();
                break;
            case Message.ToBattle when _rules != null && (!_isRunning || _isDead):
                if (_isRunning) Leave();
                _isRunning = true;
                _next = StartRoutine(Begin());
                break;
            case Message.ToHangar:
                ExtensionsBase.Reaction(StaticType.UI, Message.LastPage, Page.Base);
                Pages.Open(Page.Base);
                Leave();
                break;
            case Message.PauseGame:
                _isPaused = parameters.Get<bool>();
                break;
            case Message.BlockMovement:
                _isBlocked = parameters.Get<bool>();
                break;
            case Message.RespawnRequest when _isDead:
                Respawn();
                break;
            case Message.RentSkin:
                _rented = parameters.Get<DataUnitVennic>();
                Dress();
                break;
            case Message.Annoncement when parameters.Get<bool>():
                tower?.Grow();
                break;
            case Message.BossDie:
                StartRoutine(TakeReward(parameters.Get<Vector3>()));
                break;
            case Message.Reward:
                FinishStage(parameters.Get<ReferenceLootBox>(), parameters.Get<Vector3>());
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        World.FocusChanged += OnFocus;
        WhenDestroyed(() => World.FocusChanged -= OnFocus);
    }

    protected override void OnFrame()
    {
        var input = World.Input;
        if (input.PointerPressed(0)) _isPressed = World.UI.Hit(input.PointerPosition) == null;
        // Whoever is at a button does not hop, whether he has chosen it by Tab or presses it while the other hand holds the space bar.
        var isAtButton = World.UI.Focus.IsShown || (input.PointerPressed(0) && !_isPressed);
        if (!input.PointerHeld(0)) _isPressed = false;
        _isKeyStale = isAtButton || (_isKeyStale && input.KeyHeld(Key.Space));
        if (!IsPlaying || isAtButton) hero?.Relax();
        // Whom nobody can harm is half seen through.
        hero?.Figure.Color = Color.White.WithAlpha(_safe > 0 && !_isDead ? 0.7f + (0.3f * MathF.Sin((float)World.Time.Now * 14)) : 1);
        arc?.Show(IsPlaying && !_hadBest && _at.Number < IslandsWithHelp && hero is { IsCharging: true } ? hero : null);
    }

    protected override void OnPhysics()
    {
        if (!IsPlaying) return;
        var time = World.Time.Delta;
        if (_isBack) _at.Enemy?.Stun(SafeAfterRespawn);
        else _safe -= time;
        _pace = 1 + (_at.Number / 60f);
        StepIslands(time);
        StepHero(time);
        StepWeapon(time);
    }

    /// <summary>A window that loses the keyboard lets go of everything: the player has not.</summary>
    private void OnFocus(bool focused)
    {
        _isPressed = false;
        hero?.Relax();
    }

    /// <summary>The player's records are there: the hero can stand before his tower.</summary>
    private void Prepare()
    {
        if (_rules != null || GetRefs<ReferenceGameSettingsVennic>(ReferenceType.Settings) is not { } rules) return;
        if (GetDatas<DataUnitsVennic>(ReferenceType.Units) is not { Current: not null } units) return;
        _units = units;
        _stages = GetDatas<DataStagesVennic>(ReferenceType.Stages);
        _score = GetData<DataLong>(ReferenceType.Longs, "longs.score");
        _best = GetData<DataLong>(ReferenceType.Longs, "longs.score.best");
        _gold = GetData<DataResource>(ReferenceType.Resources, "resources.gold");
        _tower = GetData<DataTowerVennic>(ReferenceType.Towers, "towers.main");
        _rules = rules;
        _chosen = units.Current;
        Follow(units, ChooseHero);
        tower?.Show(_tower);
        Reset();
    }

    private void Dress() => hero?.Wear(_rented ?? _units?.Current);

    /// <summary>Whoever chooses another hero gives the borrowed one back.</summary>
    private void ChooseHero()
    {
        // On the way from one to the other nobody is chosen.
        if (_units?.Current is not { } unit) return;
        if (unit != _chosen) _rented = null;
        _chosen = unit;
        Dress();
    }

    /// <summary>The start island, with the way that leads on from it.</summary>
    private void Reset()
    {
        Clear();
        (_hasContinued, _isDead, _isPaused, _isBlocked, _isBack, _safe) = (false, false, false, false, false, 0);
        (_travelled, _bonus, _combo, _wasTop) = (0, 0, 0, false);
        (_weapon, _target, LostTo) = (null, null, null);
        arrow?.SetActive(false);
        weaponPicture?.Object.SetActive(false);
        Dress();
        _at = AddStart();
        hero!.Stand(_at, 0);
        view!.SetTarget(hero.Transform);
        Extend(rises: false);
        Look();
        view.Jump();
        backdrop?.SetHour((int)(_stages?.ChanceStage?.order ?? 0), atOnce: true);
    }

    /// <summary>One frame later, when everybody has heard that it begins.</summary>
    private IEnumerator Begin()
    {
        yield return null;
        _score?.Set(0);
        _hadBest = _best?.Value > 0;
        ExtensionsBase.Reaction(StaticType.UI, Message.LastPage, Page.Battle);
        Pages.Open(Page.Battle);
        // Otherwise the space bar presses the button that began the run.
        World.UI.Focus.Set(null);
        // The press that began the run is no hop.
        _isKeyStale = true;
    }

    /// <summary>Back to the start island.</summary>
    private void Leave()
    {
        StopRoutine(_next);
        _isRunning = false;
        _rented = null;
        if (_rules != null) Reset();
    }

    private void Die()
    {
        if (_isDead) return;
        _isDead = true;
        VibrationSystem?.Vibrate(100);
        _next = StartRoutine(EndRun());
    }

    private IEnumerator EndRun()
    {
        // A pause may come between the fall and its end.
        for (var left = DeathTime; left > 0; left -= IsPlaying ? World.Time.Delta : 0) yield return null;
        var canContinue = !_hasContinued && _at.Number >= IslandsBeforeContinue && AdsManager?.AdAvailable(continuePlacement) == true;
        _hasContinued |= canContinue;
        Pages.Open(canContinue ? Page.BattleContinue : Page.Result);
    }

    /// <summary>
    /// The hero is back on his last island, which is whole again. Nobody harms him until he has hopped once and looked around; a boss
    /// goes back to where it waited.
    /// </summary>
    private void Respawn()
    {
        _isDead = false;
        LostTo = null;
        (_isBack, _safe) = (true, SafeAfterRespawn);
        _combo = 0;
        _at.Rebuild();
        _at.IsVisited = false;
        if (_at.Boss == null)
        {
            _at.Enemy?.Object.Destroy();
            _at.Enemy = null;
        }
        else
        {
            _at.Enemy?.Push(_at.Middle + BossHome - _at.Enemy.Place.X);
        }

        Dress();
        hero!.Stand(_at, _at.Boss == null ? _at.Middle : _at.Start + 1);
        Pages.Open(Page.Battle);
    }
}
