namespace Varnok;

/// <summary>Delivers boxes to the board.</summary>
public interface ICaseGenerator
{
    /// <summary>Hears every frame how long the next box takes and how many wait.</summary>
    Action<Clamper, Clamper>? OnTimer { get; set; }

    Action<bool>? OnEnableTimer { get; set; }

    /// <summary>Places one usual box at once.</summary>
    void Generate();

    /// <summary>Queues a box: 1 is a golden one, 0 a usual one, which is taken only when nothing waits.</summary>
    void AddToQueue(int kind);
}
