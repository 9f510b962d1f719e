using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>How the teams stand: while its key is held, while the player is out, and at the end, with what he has earned.</summary>
public class WindowResult : Window
{
    /// <summary>Seconds for which the player sees how it happened.</summary>
    private const float Fall = 1.1f;

    /// <summary>Seconds from one line of what was earned to the next.</summary>
    private const float Pause = 0.22f;

    [ContentKey("sound")]
    public int pay = -1;

    public Text? titleText;
    public Text? battleTimer;

    /// <summary>What is left until the player is back.</summary>
    public Text? timer;

    public Slider? timeRemain;

    /// <summary>With what the player was beaten, and from how far.</summary>
    public Text? means;

    /// <summary>Closes the table; the player comes back by himself.</summary>
    public Button? respawnButton;

    /// <summary>Leaves the battle that is over.</summary>
    public Button? continueButton;

    /// <summary>How high the table is while it shows only how the teams stand.</summary>
    public float scoreHeight;

    /// <summary>How high it is while the player waits to come back.</summary>
    public float outHeight;

    /// <summary>Seconds for which one sees who has won before the last table comes.</summary>
    public float celebration = 3.5f;

    public SceneObject? earnings;
    public ItemResult[] stats = [];

    // A place for each team.
    public Transform[] teamRoots = [];
    public Text[] teamScores = [];

    private readonly List<IUIItem> _instantiated = [];
    private ResultContext _context = ResultContext.None;
    private Routine? _timerRoutine;
    private float _fullHeight;
    private bool _isOut;
    private string _victor = "";
    private string _means = "";
    private string _title = "";

    private static bool IsOver => Rules?.Processor?.Phase == GamePhase.Result;

    private static string? OwnName => GameManager?.CurrentTransform?.Object.GetComponent<INetPlayer>()?.NickName;

    private static GameRules? Rules => ExtensionsBase.Instance<GameRules>(StaticType.GameRules);

    public override void Init()
    {
        base.Init();
        _fullHeight = Rect.Size.Y;
        respawnButton.OnPress(Hide);
        continueButton.OnPress(Leave);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.SetPage when parameters.Get<Page>() is not (Page.Battle or Page.Result):
                Show(false);
                break;
            case Message.CancelPage when IsOver && OnScreen:
                Leave();
                break;
            case Message.CancelPage when IsOver:
                Open(ResultContext.CalculatedResult);
                break;
            case Message.BattleMessageRequest when _isOut && _victor.Length == 0 && parameters.Get<string>(1) == OwnName:
                _victor = parameters.Str() ?? "";
                _means = MeansOf(_victor);
                break;
            // The one that opened the table counts only after it.
            case Message.SetTeamScore or Message.BattleMessageRequest when OnScreen:
                InitPlayers(Rules?.Teams);
                break;
            case Message.TranslateAll when _title.Length > 0:
                TellTitle();
                break;
            case Message.BattleTime:
                battleTimer?.Value = parameters.Str() ?? "";
                break;
            case Message.Result when parameters.Get<List<StatisticItem>>() is { } items:
                if (parameters.Get<bool>()) InitStats(parameters.Get<BattleResult>(), items);
                break;
            case Message.Result when parameters.Get<bool>() && parameters.Get<ResultContext>() == ResultContext.PlayerDead && !IsOver:
                (_isOut, _victor, _means) = (true, "", "");
                Coroutines?.StartStaticCoroutine(this, OpenAfterFall());
                break;
            case Message.Result when parameters.Get<bool>() && parameters.Get<ResultContext>() == ResultContext.CalculatedResult:
                Celebrate();
                break;
            case Message.Result when parameters.Get<bool>() && !IsOver:
                Open(parameters.Get<ResultContext>());
                break;
            case Message.Result when !IsOver && (OnScreen && _context == ResultContext.TabPressed || parameters.Get<ResultContext>() != ResultContext.TabPressed):
                _isOut &= parameters.Get<ResultContext>() == ResultContext.TabPressed;
                Hide();
                break;
        }
    }

    /// <summary>The rows of all who play, team by team.</summary>
    public void InitPlayers(IReadOnlyDictionary<int, TeamNet>? teams)
    {
        foreach (var row in _instantiated) row.DestroySelf();
        _instantiated.Clear();
        foreach (var (id, team) in teams ?? new Dictionary<int, TeamNet>())
        {
            if (id < 0 || id >= teamRoots.Length) continue;
            for (var i = 0; i < team.Players.Count; i++)
                if (UIItemType.ItemTeamPlayer.Create(teamRoots[id], i, team.Players[i]) is { } row) _instantiated.Add(row);
            if (id < teamScores.Length) teamScores[id].Value = DeviceText.Whole(team.Score);
        }
    }

    public void InitStats(BattleResult result, List<StatisticItem> items)
    {
        _title = $"result_{result}".ToLowerInvariant();
        var awards = ExtensionsBase.Instance<Awards>(StaticType.Awards);
        foreach (var row in stats)
        {
            var amount = items.Find(item => item.Parameter == row.Parameter)?.Value ?? 0;
            row.Set(amount, awards?.For(row.Parameter, amount) ?? default);
        }

        TellTitle();
    }

    /// <summary>Nothing of the battle stands before the winner, and no pause leads away from what is over.</summary>
    private void Celebrate()
    {
        Show(false);
        Pages.Open(Page.Result);
        DelayedAction(celebration, () =>
        {
            if (this.Exists() && IsOver) Open(ResultContext.CalculatedResult);
        });
    }

    private static void Leave() => ExtensionsBase.Reaction(StaticType.UI, Message.Disconnect);

    private void Open(ResultContext wanted)
    {
        // The table of the end stays, and no key shuts another one.
        if (OnScreen && (wanted == ResultContext.TabPressed || _context == ResultContext.CalculatedResult)) return;
        _context = wanted;
        var isOut = _context == ResultContext.PlayerDead;
        respawnButton?.Object.SetActive(isOut);
        timeRemain?.Object.SetActive(isOut);
        means?.Object.SetActive(isOut);
        means?.Value = _means;
        continueButton?.Object.SetActive(_context == ResultContext.CalculatedResult);
        earnings?.SetActive(_context == ResultContext.CalculatedResult);
        Rect.Size = Rect.Size with { Y = _context switch { ResultContext.TabPressed => scoreHeight, ResultContext.PlayerDead => outHeight, _ => _fullHeight } };
        if (_context != ResultContext.CalculatedResult) _title = !isOut ? "result_score" : _victor.Length > 0 && _victor != OwnName ? "result_out_by" : "result_playerdead";
        TellTitle();
        InitPlayers(Rules?.Teams);
        Show(true);
        if (_context != ResultContext.TabPressed) Event(Message.LockCursor, false);
        StopRoutine(_timerRoutine);
        if (isOut) _timerRoutine = StartRoutine(CountDown());
        else if (_context == ResultContext.CalculatedResult) StartRoutine(CountUp());
    }

    private void TellTitle() => titleText?.Value = string.Format(DeviceText.Culture, _title.Translate(), _victor);

    private string MeansOf(string victor)
    {
        if (victor == OwnName) return "result_own".Translate();
        var (unit, own) = (World.FindAll<LocalSync>().Find(unit => unit.NickName == victor), GameManager?.CurrentTransform);
        if (unit == null || own == null || unit.GetComponent<IUnitController>()?.WeaponSwitcher?.CurrentWeapon?.WeaponData is not { } weapon) return "";
        return "result_means".Translate().Format(weapon.Name.Translate(), DeviceText.Whole(MathF.Round(Vector3.Distance(unit.Transform.Position, own.Position))));
    }

    /// <summary>The fall waits with the battle while the player is in a menu.</summary>
    private IEnumerator OpenAfterFall()
    {
        yield return new WaitSeconds(Fall);
        if (this.Exists() && _isOut && !IsOver) Open(ResultContext.PlayerDead);
    }

    private void Hide()
    {
        if (!OnScreen) return;
        Show(false);
        Event(Message.LockCursor, true);
    }

    /// <summary>What was earned comes line by line, the sum last.</summary>
    private IEnumerator CountUp()
    {
        foreach (var row in stats) row.Transform.LocalScale = Vector3.Zero;
        foreach (var row in stats)
        {
            if (!row.Object.ActiveInHierarchy) continue;
            yield return new WaitSeconds(Pause);
            if (pay >= 0) Sounds?.Play(pay);
            World.Tweens.Scale(row.Transform, Vector3.One, Pause).Ease = Easing.OutBack;
        }
    }

    private IEnumerator CountDown()
    {
        var whole = HitPointsSystem.RespawnSeconds - Fall;
        for (var left = whole; left > 0; left -= World.Time.Delta)
        {
            timer?.Value = DeviceText.Whole(MathF.Ceiling(left));
            timeRemain?.Value = left / whole;
            yield return null;
        }
    }
}
