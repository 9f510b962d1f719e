using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Fills the free places of a match with bots: they join while players are awaited, and appear one after another when the
/// level is there.
/// </summary>
public class AIDispacther : AIDispatcherBase
{
    private const int SecondsBetweenBots = 3;

    /// <summary>With more seconds left to the start, players may still come.</summary>
    private const int LastSeconds = 10;

    /// <summary>Seconds from joining a room to the first look whether bots are missing.</summary>
    public int timeToInstantiation = 10;

    public int maxBots = 9;

    /// <summary>Seconds from one look to the next.</summary>
    public int instantiationDelay = 10;

    private Routine? _timerRoutine;
    private Routine? _spawnRoutine;

    /// <summary>Bots that have joined and are not in the world yet.</summary>
    public override int CurrentBots { get; set; }

    public override string Description
    {
        get => $"[AIDispacther] {Object.Name}";
        set => Object.Name = value;
    }

    private static IConnector? Room => ExtensionsBase.Instance<IConnector>(StaticType.Connector);

    private static int FreePlaces => Room is { } room ? room.MaxPlayersCount - room.PlayersCount : 0;

    public override void RemoveBot() => CurrentBots = Math.Max(0, CurrentBots - 1);

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.JoinRoom:
                _timerRoutine?.Stop();
                _timerRoutine = StartRoutine(Check());
                break;
            case Message.NetMessageReceive when parameters.Get<NetEvent>() == NetEvent.PrepareToStartBattle:
                _timerRoutine?.Stop();
                var seconds = parameters.Int();
                if (seconds <= LastSeconds) Add(seconds > 1 && FreePlaces > 3 ? FreePlaces / 3 : FreePlaces);
                break;
            case Message.LevelLoaded:
                _spawnRoutine ??= StartRoutine(Spawn());
                break;
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var sender in new[] { StaticType.NetEventsDispatcher, StaticType.UI, StaticType.SceneManager }) Listen(sender);
    }

    private void Add(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var name = $"bot_{CurrentBots}";
            Log.Info($"Bot Connected: {name}", this);
            CurrentBots++;
            ExtensionsBase.Reaction(StaticType.UI, Message.Connected, name, 8000 + CurrentBots);
            Room?.CheckOnStart();
        }
    }

    private IEnumerator Check()
    {
        yield return new WaitSeconds(timeToInstantiation);
        while (Room is { } room && CurrentBots < Math.Min(maxBots, room.MaxPlayersCount))
        {
            Add(FreePlaces / 5);
            yield return new WaitSeconds(instantiationDelay);
        }
    }

    private IEnumerator Spawn()
    {
        // The level's places begin to count in its first frames.
        yield return null;
        yield return null;
        while (CurrentBots > 0)
        {
            Room?.SpawnWithTeam(true, "");
            CurrentBots--;
            Log.Info($"Bot Instantiated: bot_{CurrentBots}", this);
            yield return new WaitSeconds(SecondsBetweenBots);
        }
    }
}
