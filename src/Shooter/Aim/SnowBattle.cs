using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A level or storm: lets its snowmen come, a few at a time, counts hearts, and says who has won.</summary>
public class SnowBattle : StaticBehaviour
{
    private const int FullHearts = 3;
    private const float Pause = 0.7f;
    private const float ResultAfter = 1.1f;

    /// <summary>Among so many of the farthest places a snowman chooses his.</summary>
    private const int Choice = 2;

    /// <summary>On his way to his place a snowman keeps so far from all others, if he can.</summary>
    private const float Berth = 2.8f;

    /// <summary>For so long after a hit nobody laughs: other balls of the same shot may go past.</summary>
    private const float Respect = 0.5f;

    /// <summary>By so much everybody is slower after each lost try at a level, and at most by so much.</summary>
    private const float RestOfALoss = 0.12f;
    private const float LongestRest = 0.4f;

    /// <summary>By so much everybody is faster after each round of a storm. One more comes at a time, too.</summary>
    private const float Gust = 0.2f;

    public PlayerControllerKelbrin? player;
    public SnowCamera? view;
    public Sky? sky;

    /// <summary>Where snowballs hit the player.</summary>
    public Transform? face;

    /// <summary>What is left of him when all hearts are gone.</summary>
    public SceneObject? heap;

    /// <summary>What the player wears on his head.</summary>
    public ModelRenderer? hat;

    /// <summary>Its children are chicks, who come as gifts.</summary>
    public SceneObject? friends;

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
    private bool _isSaved;
    private float _wait;
    private double _hurtAt;
    private int _round;
    private int _record;
    private int _misses;
    private int _blocked;
    private int _hits;

    /// <summary>Whose snowball hit the player last.</summary>
    private ReferenceUnitKelbrin? _thrower;

    /// <summary>Somebody was hit, or a level begins.</summary>
    public event Action? Changed;

    public override StaticType StaticType => StaticType.GameManager;

    /// <summary>The press that began the level is no shot yet.</summary>
    public bool IsRunning => _isBegun && World.Time.Frame > _begunInFrame;

    public int Hearts { get; private set; } = FullHearts;

    /// <summary>From gifts: when all hearts are gone, one of these comes to help, once in each level.</summary>
    public long SpareHearts => (long)(Spare?.Value ?? 0);

    /// <summary>Those who stand there and those who are still to come.</summary>
    public int Left => _snowmen.Count + _next.Count;

    /// <summary>The level that is played, if it is a storm.</summary>
    public ReferenceStormKelbrin? Storm => _level as ReferenceStormKelbrin;

    /// <summary>The hat that this storm has brought.</summary>
    public ReferenceHatKelbrin? NewHat { get; private set; }

    /// <summary>So many have fallen in this try, and so many of them by the head.</summary>
    public int Falls { get; private set; }

    public int HeadFalls { get; private set; }

    /// <summary>By so many heads the third star is won.</summary>
    public int HeadsForStar => (Falls + Left + 1) / 2;

    public IReadOnlyList<Snowman> Snowmen => _snowmen;

    /// <summary>The boss, while he is there.</summary>
    public Snowman? Boss => _snowmen.Find(static snowman => snowman.Row.isBoss);

    /// <summary>Words and buttons at the top take this part of the picture's height.</summary>
    public float Headline { get; set; }

    /// <summary>Buttons at the bottom take this part of the picture's height.</summary>
    public float Footline { get; set; }

    /// <summary>How fast everybody moves and throws.</summary>
    public float Haste { get; private set; } = 1;

    /// <summary>In his very first level nobody throws before the player has tried a shot.</summary>
    public bool IsPatient => Campaign.Won == 0 && _misses + Falls == 0;

    private static DataResource? Spare => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.hearts");

    /// <summary>What would have helped most in this try: about the ice, the level or whoever has hit the player, and only then about patience. Each lost try hears another one.</summary>
    private string Advice
    {
        get
        {
            string[] all = [_blocked > Math.Max(2, _misses) ? "aim_lost_ice" : "", _level?.description ?? "", _thrower?.description ?? "", _misses * 2 > Falls ? "aim_lost_missed" : "", "aim_lost_hint"];
            var fitting = all.Where(static advice => advice.Length > 0).Distinct().ToList();
            return fitting[(Math.Max(1, _level?.Record?.Losses ?? 1) - 1) % fitting.Count];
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
        if (message == Message.ProfileLoaded)
        {
            Campaign.Recall();
            Hats.Recall();
            Prepare();
        }

        if (message != Message.SetPage) return;
        switch (parameters.Get<Page>())
        {
            case Page.Base when !World.IsLoading:
                // A gift may have brought somebody.
                if (_isFresh) ShowFriends();
                else Prepare();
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
        foreach (var snowman in _snowmen) snowman.Object.Destroy();
        _snowmen.Clear();
        _next.Clear();
        // Who has given up stays away, also after a pause of days.
        var (losses, beaten) = (level.Record?.Losses ?? 0, level.Record?.Beaten ?? 0);
        foreach (var id in level.enemyIDList.Skip(beaten)) _next.Enqueue(id);
        if (level.bossID.Length > 0) _next.Enqueue(level.bossID);
        (Footline, _isOver) = (0, false);
        (_level, _isBegun, _isFresh, Hearts, Falls, HeadFalls, _wait, _nextPlace, _round) = (level, false, true, FullHearts, 0, 0, 0, 0, 0);
        (_misses, _blocked, _hits, _thrower, _isSaved, NewHat, _record) = (0, 0, 0, null, false, null, level.Record?.Best ?? 0);
        Haste = 1 - Math.Min(LongestRest, RestOfALoss * losses);
        Dress();
        heap?.SetActive(false);
        ShowFriends();
        _formation = places?.Children.FirstOrDefault(child => child.Name == level.formation) ?? places?.Children.FirstOrDefault();
        // The first one keeps its place for the boss.
        places?.Children.Skip(1).ToList().ForEach(formation => formation.SetActive(formation == _formation));
        if (level is ReferenceStormKelbrin storm) sky?.ShowStorm(storm.mood);
        else sky?.Show(Campaign.Level, Campaign.LevelCount);
        Arm();
        Changed?.Invoke();
    }

    private void ShowFriends()
    {
        if (friends == null) return;
        var count = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.friends")?.Value ?? 0;
        foreach (var (i, friend) in friends.Children.Index()) friend.SetActive(i < count);
    }

    /// <summary>Puts the chosen hat on the player's head.</summary>
    public void Dress() => hat?.Skin = Hats.Worn?.skin ?? "";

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
        _wait = Pause;
        // A ball that was still flying when the player was snowed in changes nothing any more.
        if (_isBegun)
        {
            Falls++;
            if (isHead) HeadFalls++;
            if (Storm is { } storm) Count(storm);
            else if (Left == 0) _end = StartRoutine(Win());
        }

        Changed?.Invoke();
        if (!snowman.IsLeader) return;
        foreach (var other in _snowmen.ToList()) other.Follow();
    }

    /// <summary>A shot went past everybody: they laugh, and the weapon turns back to where it was fired.</summary>
    public void Miss()
    {
        if (!IsRunning || _snowmen.Count == 0 || World.Time.Now - _hurtAt < Respect) return;
        _misses++;
        player?.TurnBack();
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
        _hits++;
        if (Hearts == 0 && !_isSaved && Spare is { Value: > 0 } spare)
        {
            spare.Set(spare.Value - 1);
            (Hearts, _isSaved) = (1, true);
        }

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
        if (_next.Count == 0 && _isBegun && Storm is { } storm) Refill(storm);
        _wait -= World.Time.Delta;
        if (_wait > 0 || _isOver || _level == null || _next.Count == 0 || _snowmen.Count >= Math.Max(1, _level.settings[SettingName.Count].current + _round)) return;
        var row = ExtensionsBase.GetRef<ReferenceUnitKelbrin>(ReferenceType.Units, _next.Peek());
        // The boss comes when all others are gone.
        if (row is { isBoss: true } && _snowmen.Count > 0) return;
        _next.Dequeue();
        if (row != null) Call(row);
    }

    /// <summary>The next round of a storm: all come once more, with the next boss, and quicker.</summary>
    private void Refill(ReferenceStormKelbrin storm)
    {
        Haste += Gust;
        foreach (var id in storm.enemyIDList) _next.Enqueue(id);
        var bosses = Campaign.Bosses;
        _next.Enqueue(bosses[(bosses.IndexOf(storm.bossID) + ++_round) % bosses.Count]);
    }

    /// <summary>Somebody has fallen in a storm. The one who makes up its goal brings the hat and a heart; the storm goes on.</summary>
    private void Count(ReferenceStormKelbrin storm)
    {
        if (Hats.Win(() => storm.Record?.Count(Falls, storm.goal)) is not [var hat, ..]) return;
        NewHat = hat;
        Hearts = Math.Min(FullHearts, Hearts + 1);
        // Whoever goes home now finds the next one there, and after the last one the stars that he lacks.
        Campaign.Choose(Campaign.Furthest);
        if (Campaign.Storm == storm) Campaign.ChooseMissing(0);
        if (winSound >= 0) Sounds?.Play(winSound);
    }

    private void Call(ReferenceUnitKelbrin row)
    {
        if (FreePlace(row) is not { } place || World.Templates.Create<Snowman>(row.prefab) is not { } snowman) return;
        snowman.Begin(this, row, place, FreeWay(place.Position));
        _snowmen.Add(snowman);
        _wait = Pause;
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

    /// <summary>One star for the level, one for an unhurt player, one for hits in the head.</summary>
    private IEnumerator Win()
    {
        (_isBegun, _isOver) = (false, true);
        var result = Campaign.Win(_hits == 0, HeadFalls * 2 >= Falls);
        if (winSound >= 0) Sounds?.Play(winSound);
        yield return new WaitSeconds(ResultAfter);
        Pages.Open(Page.Result, result);
    }

    private IEnumerator Lose()
    {
        (_isBegun, _isOver) = (false, true);
        heap?.SetActive(true);
        Laugh();
        if (loseSound >= 0) Sounds?.Play(loseSound);
        var others = Storm != null ? 0 : Retreat();
        // Whoever has won a storm gets no help with his record.
        if (Storm is { Record: { IsWon: false } record }) record.Lose(0);
        yield return new WaitSeconds(ResultAfter);
        if (Storm is not { } storm)
        {
            Pages.Open(Page.Fail, Advice, others);
            yield break;
        }

        foreach (var snowman in _snowmen) snowman.Vanish();
        Pages.Open(Page.Stat, new StormResult(storm, Falls, _record > 0 && Falls > _record, NewHat), Advice);
    }

    /// <summary>Two of five who have fallen stay away from the next try. Who comes together stays away together, so that each try gets easier.</summary>
    /// <returns>How many come then, if these are fewer.</returns>
    private int Retreat()
    {
        if (_level is not { Record: { } record } level) return 0;
        var group = Math.Max(1, (int)level.settings[SettingName.Count].current);
        var beaten = Falls < group ? 0 : Math.Max(1, Falls * 2 / 5 / group) * group;
        record.Lose(beaten);
        return beaten == 0 ? 0 : Math.Max(0, level.enemyIDList.Count - record.Beaten) + (level.bossID.Length > 0 ? 1 : 0);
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
