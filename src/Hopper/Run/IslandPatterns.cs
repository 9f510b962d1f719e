namespace Varnok;

/// <summary>Groups of islands that somebody has thought up, for a change among the random ones.</summary>
internal static class IslandPatterns
{
    /// <summary>An island: its gap as a share of what the stage allows, its height over the last one, its bricks.</summary>
    internal readonly record struct Step(float Gap, float Rise, int Bricks);

    public static readonly Step[][] All =
    [
        // Stairs up, and down again
        [new(0.3f, 0.5f, 5), new(0.3f, 0.5f, 5), new(0.3f, 0.5f, 5), new(0.3f, 0.5f, 6)],
        [new(0.4f, -0.5f, 5), new(0.4f, -0.5f, 5), new(0.4f, -0.5f, 5)],
        // Stepping stones
        [new(0, 0, 3), new(0, 0, 3), new(0, 0, 3), new(0, 0, 3), new(0, 0, 3)],
        // Wide and narrow in turn
        [new(0.5f, 0, 9), new(0.9f, 0, 4), new(0.5f, 0, 9), new(0.9f, 0, 4)],
        // Up and down
        [new(0.5f, 0.7f, 4), new(0.5f, -0.7f, 4), new(0.5f, 0.7f, 4), new(0.5f, -0.7f, 5)],
        // One long leap, and a meadow to rest on
        [new(0.1f, 0, 6), new(1, 0, 9), new(0.2f, 0, 5)]
    ];
}
