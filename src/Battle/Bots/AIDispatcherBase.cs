namespace Varnok;

/// <summary>Leads no bots yet: a base for those who do. It hears the connection.</summary>
public abstract class AIDispatcherBase : StaticBehaviour, IAIDispacther
{
    public override StaticType StaticType => StaticType.AIDispatcher;

    public virtual int CurrentBots { get; set; }

    public virtual List<string> Nicks { get; set; } = [];

    public virtual void SetBot(IColliderInfo bot, int team, Data? data) { }

    public virtual void SpawnBots(System.Numerics.Vector3 position, int count) { }

    public virtual void RemoveBot() { }

    public virtual void SetOwner(int oldTeam, int newTeam, IAI bot) { }

    protected override void OnStart() => Listen(StaticType.Connector);
}
