/*
 * Runs a match as a chain of phases driven by network events and countdowns. On the master, enough
 * loaded players lead to OnStartWaiting, whose countdown calls OnStartGame, whose countdown calls
 * OnEndGame. Incoming events arrive in Reaction, which updates the players and passes news to the
 * UI. The Result phase starts the last countdown on whichever device receives it, and that one
 * ends in a disconnect. Start has to come first, since it subscribes to the events; OnDestroy
 * undoes this and resets the match.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The course of a match: waiting for players, a countdown, the game, the result, the way out. Each phase is announced to
/// all who take part, this device included, and begins when the announcement comes back.
/// </summary>
public class GameRulesBase : ISubscriber
{
    private const string Icon = "/Textures/BattleIcons/AssaultRifle01_Icon";

    /// <summary>Seconds before the game, and again between its result and the way out.</summary>
    public int waitTime = 60;

    /// <summary>Seconds to read the result, when these are others.</summary>
    public int resultTime;

    public int gameTime = 60;
    public int minPlayers = 2;

    /// <summary>
    /// Keyed by the ViewID of the player's Sync, or -1 without one; OnPlayerExit finds players by
    /// the same number.
    /// </summary>
    private readonly Dictionary<int, INetPlayer> _players = [];

    public Dictionary<int, TeamNet> Teams { get; } = [];

    public GamePhase Phase { get; private set; }

    public string Description
    {
        get => "[GameRulesBase]";
        set { }
    }

    private static INetEventsDispatcher? Dispatcher => ExtensionsBase.Instance<INetEventsDispatcher>(StaticType.NetEventsDispatcher);

    public virtual void Start() => ExtensionsBase.AddSubscriber(StaticType.NetEventsDispatcher, this);

    public virtual void OnDestroy()
    {
        ExtensionsBase.RemoveSubscriber(StaticType.NetEventsDispatcher, this);
        Reset();
    }

    /// <summary>The match was left: the next one begins from the start.</summary>
    public virtual void Reset()
    {
        // A countdown left running would still call its next step, and so push the cleared match
        // into another phase.
        VelmoreBase.Coroutines?.StopStaticCoroutine(this);
        _players.Clear();
        Teams.Clear();
        Phase = GamePhase.WaitingForPlayers;
    }

    public TeamNet GetTeam(int id)
    {
        // A team is made when first asked for, so callers get one for any number.
        if (!Teams.TryGetValue(id, out var team)) Teams[id] = team = new TeamNet();
        return team;
    }

    public virtual void OnStartWaiting()
    {
        Announce(GamePhase.WaitingForStart);
        Count(waitTime, OnStartGame);
    }

    public virtual void OnStartGame()
    {
        Announce(GamePhase.Game);
        Count(gameTime, OnEndGame);
    }

    /// <summary>
    /// Starts no countdown itself: the one to the way out begins in Enter, when the Result phase
    /// arrives.
    /// </summary>
    public virtual void OnEndGame() => Announce(GamePhase.Result);

    public virtual void OnStartExit()
    {
        Log.Info(nameof(OnStartExit));
        ExtensionsBase.Reaction(StaticType.Connector, Message.Disconnect);
    }

    public virtual void OnPlayerLoaded(INetPlayer? player)
    {
        if (player == null) return;
        // The same ViewID loaded again replaces its entry, so it does not count twice towards
        // minPlayers.
        _players[player.Sync?.ViewID ?? -1] = player;
        Log.Info($"OnPlayerLoaded: {player.NickName}; {_players.Count}/{minPlayers}");
        Tell(player.NickName, "", "label_connected", player.TeamID);
        var isMaster = ExtensionsBase.Instance<IConnector>(StaticType.Connector)?.IsMaster ?? false;
        // The phase check keeps the start single: with minPlayers at 2 the second player starts
        // the countdown, and a third finds WaitingForStart and starts nothing.
        if (isMaster && _players.Count >= minPlayers && Phase == GamePhase.WaitingForPlayers) OnStartWaiting();
    }

    public virtual void OnPlayerDeath(INetPlayer? player, INetPlayer? performer)
    {
        if (player == null || performer == null) Log.Info($"{(player == null ? "Player" : "Performer")} is null!");
        else Tell(performer.NickName, player.NickName, "label_kill", performer.TeamID);
    }

    public virtual void OnPlayerExit(int viewID)
    {
        // An unknown number, or a second exit of the same player, ends here without a message.
        if (!_players.Remove(viewID, out var player)) return;
        Tell(player.NickName, "", "label_disconnected", player.TeamID);
        if (Teams.TryGetValue(player.TeamID, out var team)) team.Players.Remove(player);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.NetMessageReceive) return;
        switch (parameters.Get<NetEvent>())
        {
            case NetEvent.GamePhase:
                Enter((GamePhase)parameters.Int());
                break;
            case NetEvent.PlayerDead:
                OnPlayerDeath(parameters.Get<INetPlayer>(), parameters.Get<INetPlayer>(1));
                break;
            case NetEvent.PlayerInstatiated:
                OnPlayerLoaded(parameters.Get<INetPlayer>());
                break;
            case NetEvent.PlayerExit:
                OnPlayerExit(parameters.Int());
                break;
            case NetEvent.Timer:
                // The phase goes along because the seconds alone don't tell which countdown they
                // belong to.
                Show(Message.Timer, parameters.Int(), Phase);
                break;
        }
    }

    protected static void Show(Message message, params object?[] parameters) => ExtensionsBase.Reaction(StaticType.UI, message, parameters);

    private static void Tell(string who, string whom, string what, int team) => Show(Message.BattleMessageRequest, who, whom, what, Icon, team);

    private void Announce(GamePhase phase)
    {
        Log.Info($"Phase: {phase}");
        // Set at once, not only when the event returns, so that a player who loads in between
        // can't start a second countdown.
        Phase = phase;
        Dispatcher?.RaiseEventAll(NetEvent.GamePhase, (int)phase);
    }

    private void Enter(GamePhase phase)
    {
        // Devices that did not announce the phase learn of it here; for the announcer it sets the
        // same value again.
        Phase = phase;
        Show(Message.Annoncement, $"label_{phase}");
        if (phase == GamePhase.Game) Show(Message.Result, false);
        if (phase != GamePhase.Result) return;
        Show(Message.Result, ResultContext.CalculatedResult, true);
        // With resultTime at 0 the wait is waitTime, 60 seconds unless set otherwise.
        Count(resultTime > 0 ? resultTime : waitTime, OnStartExit);
    }

    /// <summary>
    /// The coroutine runs under this object as its owner, which is how Reset finds and stops it.
    /// </summary>
    private void Count(int seconds, Action then) => VelmoreBase.Coroutines?.StartStaticCoroutine(this, Countdown(seconds, then));

    /// <summary>
    /// From 3 it sends 2, 1 and 0, one after each second, and calls the next step right after the
    /// 0. The starting number itself is not sent, and with 0 or less the next step comes without
    /// any wait.
    /// </summary>
    private static IEnumerator Countdown(int seconds, Action then)
    {
        while (seconds > 0)
        {
            yield return new WaitSeconds(1);
            Dispatcher?.RaiseEventAll(NetEvent.Timer, --seconds);
        }

        then();
    }
}
