using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A level: lets its snowmen come, a few at a time, counts hearts, and says who has won.</summary>
public class SnowBattle : StaticBehaviour
{
    private const int FullHearts = 3;
    private const float Gap = 0.7f;
    private const float ResultAfter = 1.1f;

    /// <summary>Among so many of the farthest places a snowman chooses his.</summary>
    private const int Choice = 2;

    /// <summary>On his way to his place a snowman keeps so far from all others, if he can.</summary>
    private const float Berth = 2.8f;

    /// <summary>For so long after a hit nobody laughs: other balls of the same shot may go past.</summary>
    private const float Respect = 0.5f;

    public PlayerControllerKelbrin? player;
    public SnowCamera? view;
    public Sky? sky;

    /// <summary>Where snowballs hit the player.</summary>
    public Transform? face;

    /// <summary>What is left of him when all hearts are gone.</summary>
    public SceneObject? heap;

    /// <summary>Its children are the formations, and theirs the places where clouds stop. Bosses take the very first place.</summary>
    public SceneObject? places;

    [EffectSelector]
    public int bodyEffect = -1;

    [EffectSelector]
    public int headEffect = -1;

    [EffectSelector]
    public int playerEffect = -1;

    [ContentKey("sound")]
    public int bodySound = -1;

    [ContentKey("sound")]
    public int headSound = -1;

    [ContentKey("sound")]
    public int throwSound = -1;

    [ContentKey("sound")]
    public int playerSound = -1;

    [ContentKey("sound")]
    public int laughSound = -1;

    [ContentKey("sound")]
    public int bossSound = -1;

    [ContentKey("sound")]
    public int winSound = -1;

    [ContentKey("sound")]
    public int loseSound = -1;

    /// <summary>Whence clouds come, the usual way first: not from above, where words and buttons are.</summary>
    private static readonly Vector3[] Ways = [new(10, 0, 0), new(10, -4, 0), new(0, -8, 0), new(5, 6, 0), new(0, 9, 0), new(-5, 8, 0)];

    private readonly List<Snowman> _snowmen = [];
    private readonly Queue<string> _next = new();
    private ReferenceLevelKelbrin? _level;
    private SceneObject? _formation;
    private int _nextPlace;
    private Routine? _end;
    private bool _isBegun;
    private bool _isOver;
    private long _begunInFrame;
    private bool _isFresh;
    private float _wait;
    private double _hurtAt;
    private int _falls;
    private int _misses;
    private int _blocked;

    /// <summary>So many tries at the level were lost in a row.</summary>
    private int _losses;

    /// <summary>Whose snowball hit the player last.</summary>
    private ReferenceUnitKelbrin? _thrower;

    /// <summary>Somebody was hit, or a level begins.</summary>
    public event Action? Changed;

    public override StaticType StaticType => StaticType.GameManager;

    /// <summary>The press that began the level is no shot yet.</summary>
    public bool IsRunning => _isBegun && World.Time.Frame > _begunInFrame;

    /// <summary>Everything stands still until the player goes on.</summary>
    public bool IsPaused { get; private set; }

    public int Hearts { get; private set; } = FullHearts;

    /// <summary>Those who stand there and those who are still to come.</summary>
    public int Left => _snowmen.Count + _next.Count;

    public IReadOnlyList<Snowman> Snowmen => _snowmen;

    /// <summary>The boss, while he is there.</summary>
    public Snowman? Boss => _snowmen.Find(static snowman => snowman.Row.isBoss);

    /// <summary>Words and buttons at the top take this part of the picture's height.</summary>
    public float Headline { get; set; }

    /// <summary>Buttons at the bottom take this part of the picture's height.</summary>
    public float Footline { get; set; }

    /// <summary>In his very first level nobody throws before the player has tried a shot.</summary>
    public bool IsPatient => Campaign.Won == 0 && _misses + _falls == 0;

    /// <summary>What would have helped most in this try: about the ice, the level or whoever has hit the player, and only then about patience. Each lost try hears another one.</summary>
    private string Advice
    {
        get
        {
            string[] all = [_blocked > Math.Max(2, _misses) ? "aim_lost_ice" : "", _level?.description ?? "", _thrower?.description ?? "", _misses * 2 > _falls ? "aim_lost_missed" : "", "aim_lost_hint"];
            var fitting = all.Where(static advice => advice.Length > 0).Distinct().ToList();
            return fitting[Math.Max(0, _losses - 1) % fitting.Count];
        }
    }

    public Vector3 Face => face?.Position ?? default;

    /// <summary>How far to the right and how high there is room below the words and buttons.</summary>
    public Vector2 Room => view == null ? new Vector2(float.MaxValue) : view.Corner - new Vector2(0, view.Height * Headline);

    /// <summary>The height of the picture's upper edge, and how low there is room above the buttons.</summary>
    public float Top => view?.Corner.Y ?? float.MaxValue;

    public float Ground => view == null ? float.MinValue : view.Corner.Y - (view.Height * (1 - Footline));

    public bool Sees(Vector3 place) => view?.Sees(place) != false;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ProfileLoaded) Prepare();
        if (message != Message.SetPage) return;
        switch (parameters.Get<Page>())
        {
            case Page.Base when !_isFresh && !World.IsLoading:
                Prepare();
                break;
            case Page.ExitMenu:
                Pause(true);
                break;
            case Page.GameMode when IsPaused:
                Pause(false);
                break;
            case Page.GameMode:
                if (!_isFresh || _level != Campaign.CurrentLevel) Prepare();
                (_isBegun, _begunInFrame, _isFresh) = (true, World.Time.Frame, false);
                break;
        }
    }

    /// <summary>Takes the player's weapon in hand, and lets the first ones of the next level come. They wait until it begins.</summary>
    public void Prepare()
    {
        if (Campaign.CurrentLevel is not { } level) return;
        StopRoutine(_end);
        Pause(false);
        foreach (var snowman in _snowmen) snowman.Object.Destroy();
        foreach (var bullet in World.FindAll<BulletKelbrin>()) bullet.Object.Destroy();
        _snowmen.Clear();
        _next.Clear();
        foreach (var id in level.enemyIDList) _next.Enqueue(id);
        if (level.bossID.Length > 0) _next.Enqueue(level.bossID);
        if (level != _level) _losses = 0;
        (_level, _isBegun, _isOver, _isFresh, Hearts, Footline) = (level, false, false, true, FullHearts, 0);
        (_wait, _nextPlace, _falls, _misses, _blocked, _thrower) = (0, 0, 0, 0, 0, null);
        heap?.SetActive(false);
        _formation = places?.Children.FirstOrDefault(child => child.Name == level.formation) ?? places?.Children.FirstOrDefault();
        // The first one keeps its place for the boss.
        places?.Children.Skip(1).ToList().ForEach(formation => formation.SetActive(formation == _formation));
        sky?.Show(Campaign.Level, Campaign.LevelCount);
        Arm();
        Changed?.Invoke();
    }

    /// <summary>Gives the player the weapon that he has chosen.</summary>
    public void Arm()
    {
        if (Campaign.Weapon is { } weapon) player?.Take(weapon.ReferenceId);
    }

    /// <summary>Somebody was hit, perhaps for the last time.</summary>
    public void Hurt(Snowman snowman, bool isHead)
    {
        Play(isHead ? headEffect : bodyEffect, isHead ? headSound : bodySound, snowman.Transform.Position + new Vector3(0, isHead ? 1.6f : 0.8f, -1));
        view?.Shake(isHead ? 0.45f : 0.3f);
        _hurtAt = World.Time.Now;
        if (snowman.IsAlive)
        {
            Changed?.Invoke();
            return;
        }

        _snowmen.Remove(snowman);
        _wait = Gap;
        // A ball that was still flying when the player was snowed in changes nothing any more.
        if (_isBegun)
        {
            _falls++;
            if (Left == 0) _end = StartRoutine(Win());
        }

        Changed?.Invoke();
        if (!snowman.IsLeader) return;
        foreach (var other in _snowmen.ToList()) other.Follow();
    }

    /// <summary>A shot went past everybody: they laugh.</summary>
    public void Miss()
    {
        if (!IsRunning || _snowmen.Count == 0 || World.Time.Now - _hurtAt < Respect) return;
        _misses++;
        Laugh();
        if (laughSound >= 0) Sounds?.Play(laughSound);
    }

    /// <summary>A wall of ice has stopped a shot.</summary>
    public void Block() => _blocked++;

    public void Thrown()
    {
        if (throwSound >= 0) Sounds?.Play(throwSound);
    }

    public void HitPlayer(ReferenceUnitKelbrin? thrower = null)
    {
        if (!IsRunning) return;
        Hearts--;
        _thrower = thrower;
        Play(playerEffect, playerSound, Face);
        view?.Shake(0.7f);
        player?.Stagger();
        VibrationSystem?.Vibrate(60);
        Changed?.Invoke();
        if (Hearts == 0) _end = StartRoutine(Lose());
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Listen(StaticType.ProfileCommon);
    }

    protected override void OnFrame()
    {
        if (IsPaused) return;
        _wait -= World.Time.Delta;
        if (_wait > 0 || _isOver || _level == null || _next.Count == 0 || _snowmen.Count >= Math.Max(1, _level.settings[SettingName.Count].current)) return;
        var row = GetRef<ReferenceUnitKelbrin>(ReferenceType.Units, _next.Peek());
        // The boss comes when all others are gone.
        if (row is { isBoss: true } && _snowmen.Count > 0) return;
        _next.Dequeue();
        if (row != null) Call(row);
    }

    private void Pause(bool isPaused)
    {
        IsPaused = isPaused;
        // Formations that turn stand still, too.
        _formation?.SetActive(!isPaused);
    }

    private void Call(ReferenceUnitKelbrin row)
    {
        if (FreePlace(row) is not { } place || World.Templates.Create<Snowman>(row.prefab) is not { } snowman) return;
        snowman.Begin(this, row, place, FreeWay(place.Position));
        _snowmen.Add(snowman);
        _wait = Gap;
        if (!row.isBoss) return;
        if (bossSound >= 0) Sounds?.Play(bossSound);
        // Whoever has got so far meets him with a heart more.
        Hearts = Math.Min(FullHearts, Hearts + 1);
        Changed?.Invoke();
    }

    /// <summary>The formation's next free place, one after the other; without one, a place far from everybody who is there.</summary>
    private Transform? FreePlace(ReferenceUnitKelbrin row)
    {
        if (places?.Children is not [var usual, ..] || _formation == null) return null;
        if (row.isBoss) return usual.Children[0].Transform;
        var all = _formation.Children.Select(static place => place.Transform).ToList();
        if (_formation != usual)
        {
            var index = Enumerable.Range(_nextPlace, all.Count).Select(number => number % all.Count).FirstOrDefault(number => _snowmen.TrueForAll(other => other.Home != all[number]), -1);
            _nextPlace = index + 1;
            return all.ElementAtOrDefault(index);
        }

        var free = all.OrderByDescending(place => _snowmen.Select(other => Apart(other.Transform.Position - place.Position)).DefaultIfEmpty(0).Min()).ToList();
        // Who comes alone may stand in many places; others keep out of each other's way.
        var choice = _snowmen.Count == 0 ? free.Count / 2 : Choice;
        return free[World.Random.Range(0, Math.Clamp(choice, 1, free.Count))];

        // Who drifts keeps his height.
        static float Apart(Vector3 way) => new Vector2(way.X / 2, way.Y).Length();
    }

    /// <summary>Nobody flies through somebody else's cloud.</summary>
    private Vector3 FreeWay(Vector3 place)
    {
        return Array.Find(Ways, way => Room(way) > Berth) is var free && free != default ? free : Ways.MaxBy(Room);

        float Room(Vector3 way) => _snowmen.Select(other => Distance(other.Transform.Position - place, way)).DefaultIfEmpty(float.MaxValue).Min();

        static float Distance(Vector3 point, Vector3 way) => Vector3.Distance(point, way * Math.Clamp(Vector3.Dot(point, way) / way.LengthSquared(), 0, 1));
    }

    private IEnumerator Win()
    {
        (_isBegun, _isOver, _losses) = (false, true, 0);
        var result = Campaign.Win();
        if (winSound >= 0) Sounds?.Play(winSound);
        yield return new WaitSeconds(ResultAfter);
        Pages.Open(Page.Result, result);
    }

    private IEnumerator Lose()
    {
        (_isBegun, _isOver, _losses) = (false, true, _losses + 1);
        heap?.SetActive(true);
        Laugh();
        if (loseSound >= 0) Sounds?.Play(loseSound);
        yield return new WaitSeconds(ResultAfter);
        Pages.Open(Page.Fail, Advice);
    }

    /// <summary>Nobody's words cover somebody else, nor his words.</summary>
    private void Laugh()
    {
        var heard = new List<Snowman>();
        foreach (var snowman in _snowmen)
        {
            var isHeard = _snowmen.TrueForAll(other => other == snowman || !snowman.Covers(other)) && !heard.Exists(snowman.Interrupts);
            snowman.Laugh(isHeard);
            if (isHeard) heard.Add(snowman);
        }
    }

    private static void Play(int effect, int sound, Vector3 place)
    {
        if (effect >= 0) Effects?.Play(effect, place, Quaternion.Identity);
        if (sound >= 0) Sounds?.Play(sound);
    }
}
