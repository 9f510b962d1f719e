using Varnok.Engine;

namespace Varnok;

/// <summary>A level of the player.</summary>
public interface IRank
{
    /// <summary>Called when the experience has changed within this rank.</summary>
    Action? OnUpdate { get; set; }

    string Name { get; }

    /// <summary>The badge.</summary>
    Sprite? IconSprite { get; }

    /// <summary>The experience from which the rank is reached.</summary>
    double Cost { get; }

    /// <summary>The experience between this rank's threshold and the next one's.</summary>
    Clamper? Expa { get; set; }

    long Level { get; set; }

    /// <summary>What reaching the rank pays.</summary>
    ReferencePrices Rewards { get; }

    string Icon { get; }
    string Description { get; }

    /// <summary>How much of the way to the next rank is done, 0 to 1; behind the last one there is nothing to fill.</summary>
    float Done => Expa is { } way && way.max > way.min ? Math.Clamp(way.Percent, 0, 1) : 1;
}
