namespace Varnok;

/// <summary>A level of the player.</summary>
public interface IRank
{
    Action? OnUpdate { get; set; }
    string Name { get; }

    /// <summary>The experience from which the rank is reached.</summary>
    double Cost { get; }

    long Level { get; set; }
    string Icon { get; }
    string Description { get; }
}
