namespace Varnok;

/// <summary>Decides whether a copy of the player's data from a server is better than the local one.</summary>
public abstract class ServerProgressComparerBase
{
    private static readonly Dictionary<ProjectName, Func<ServerProgressComparerBase>> Makers = [];

    /// <summary>True when the server's copy is to be preferred.</summary>
    public abstract bool Compare(JsonMap serverData);

    /// <summary>A game names its own comparer here when it starts.</summary>
    public static void Register(ProjectName name, Func<ServerProgressComparerBase> maker) => Makers[name] = maker;

    public static ServerProgressComparerBase? Create(ProjectName name) => Makers.TryGetValue(name, out var maker) ? maker() : null;
}
