namespace Varnok;

/// <summary>Knows the maps and which one is shown.</summary>
public interface ISceneManager : IStatic, ISender, ISubscriber
{
    bool InBattle { get; }
    IMapEntity CurrentMap { get; }
    List<IMapEntity> Maps { get; }

    /// <summary>The path of a battle map that can be played, or null.</summary>
    string? GetRandomMap();

    List<IMapEntity> GetMapsByType(MapType mapType);
}
