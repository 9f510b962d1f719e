namespace Varnok;

/// <summary>The collection of board slots, as rewards that enlarge the board see it.</summary>
public interface IBoardSlots
{
    /// <summary>Adds slots, or takes some back.</summary>
    void IncrementSlots(long delta);

    /// <summary>Adds places on the track, or takes some back.</summary>
    void IncrementSpawns(long delta);
}
